import { startBitcoinChain } from './bitcoinChain.ts';
import { fundEvmAccount, startEvmChain } from './evmChain.ts';
import { fundSubstrateAccount, startSubstrateChain } from './substrateChain.ts';

/** What the user service learns of a user's accounts. */
export interface Addresses {
  ss58Address?: string;
  evmAddress?: string;
  bitcoinAddress?: string[];
}

/**
 * Starts the local chains without waiting for them: the wallet is there meanwhile. A chain that does not start is
 * reported and missed, as a dead network is.
 */
export function startChains() {
  const report = (error: Error) => console.error(`A chain of the local world is missing: ${error.message}`);
  const evm = startEvmChain();
  const substrate = startSubstrateChain();
  const bitcoin = startBitcoinChain();
  for (const chain of [evm, substrate, bitcoin]) chain.catch(report);

  /** Newcomers get some coins on each chain. */
  async function welcome({ ss58Address, evmAddress, bitcoinAddress = [] }: Addresses) {
    if (ss58Address) await substrate.then(() => fundSubstrateAccount(ss58Address));
    if (evmAddress) await evm.then(() => fundEvmAccount(evmAddress as `0x${string}`));
    for (const address of bitcoinAddress) await bitcoin.then((chain) => chain.fund(address, 150_000n));
  }

  return { welcome: (addresses: Addresses) => void welcome(addresses).catch(report) };
}
