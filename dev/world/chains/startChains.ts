import type { AddressKind } from '../userService.ts';
import { startBitcoinChain } from './bitcoinChain.ts';
import { fundEvmAccount, startEvmChain } from './evmChain.ts';
import { fundSubstrateAccount, startSubstrateChains } from './substrateChains.ts';

/**
 * Starts the local chains without waiting for them: the wallet is there meanwhile. A chain that does not start is
 * reported and missed, as a dead network is.
 */
export function startChains() {
  const report = (error: Error) => console.error(`A chain of the local world is missing: ${error.message}`);
  const evm = startEvmChain();
  const substrate = startSubstrateChains();
  const bitcoin = startBitcoinChain();
  for (const chain of [evm, substrate, bitcoin]) chain.catch(report);

  const gifts = {
    halvern: (address: string) => substrate.then(() => fundSubstrateAccount(address)),
    evm: (address: string) => evm.then(() => fundEvmAccount(address as `0x${string}`)),
    bitcoin: (address: string) => bitcoin.then((chain) => chain.fund(address, 150_000n)),
  };
  return { welcome: (kind: AddressKind, address: string) => void gifts[kind](address).catch(report) };
}
