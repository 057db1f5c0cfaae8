/*
 * Launches the local chains and passes each newcomer's address to those that fund it. The EVM,
 * Substrate and Bitcoin chains start at once, while the others wait behind their ports for a first
 * call. Gifts hang on the start promises, so a newcomer may be welcomed before a chain is up.
 */
import { hydradxChain, kusamaChain, localWorld, stakingChain } from '../settings.ts';
import type { AddressKind } from '../userService.ts';
import { startBitcoinChain } from './bitcoinChain.ts';
import { fundEvmAccount, startAnvil, startEvmChain } from './evmChain.ts';
import { BEHIND, startOnFirstCall, startProgramOnFirstCall } from './startOnFirstCall.ts';
import { startProgram } from './startProgram.ts';

/**
 * Starts the local chains without waiting for them: the wallet is there meanwhile. A chain that does not start is
 * reported and missed, as a dead network is.
 */
export function startChains() {
  const report = (error: Error) => console.error(`A chain of the local world is missing: ${error.message}`);
  const evm = startEvmChain();
  const substrate = startProgram('node', ['dev/world/chains/runSubstrateChains.ts']);
  const bitcoin = startBitcoinChain();
  // The given port belongs to the forwarding server; anvil itself listens 2000 above it.
  for (const [port, chainId] of [
    [localWorld.unlistedEvmPort, 31337],
    [localWorld.mainEvmPort, 1],
  ] as const)
    startOnFirstCall(port, () => startAnvil(port + BEHIND, chainId)).catch(report);
  const others = [
    startProgramOnFirstCall('dev/world/chains/runStakingChain.ts', [stakingChain.port, stakingChain.controlPort]),
    startProgramOnFirstCall('dev/world/codec-chains/runKusama.ts', [kusamaChain.port, kusamaChain.controlPort]),
    startProgramOnFirstCall('dev/world/codec-chains/runHydradx.ts', [hydradxChain.port]),
  ];
  for (const { listening } of others) listening.catch(report);
  const chains = [evm, substrate.ready, bitcoin];
  for (const chain of chains) chain.catch(report);
  const gifts = {
    halvern(address: string) {
      // Not awaited: each keeps the address until somebody calls its program, which may never
      // happen.
      for (const { welcome } of others) welcome(address);
      return substrate.ready.then(() => substrate.tell(address));
    },
    evm: (address: string) => evm.then(() => fundEvmAccount(address as `0x${string}`)),
    bitcoin: (address: string) => bitcoin.then((chain) => chain.fund(address, 150_000n)),
  };
  // `settled` covers only the three chains started at once, and fulfils even if one of them fails.
  return {
    welcome: (kind: AddressKind, address: string) => void gifts[kind](address).catch(report),
    settled: Promise.allSettled(chains),
  };
}
