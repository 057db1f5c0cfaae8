import { ApiPromise } from '@polkadot/api';
import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import { checkCalls } from './checkCalls';

/**
 * The chain's calls and types, made of its metadata. Large, and slow on a phone: what can do without works on the bare
 * connection. Import this file with `import()`.
 */
export function openApi(provider: ProviderInterface): Promise<ApiPromise> {
  const api = new ApiPromise({ provider, noInitWarn: true });
  api.on('decorated', () => checkCalls(api.tx, api.genesisHash.toHex())); // the calls are made anew when the chain has changed them
  return api.isReadyOrError;
}

export { readArrivalFee } from './arrivalFee';
export { writeCrossChainTransfer, rehearse } from './crossChain';
export { sendInkPiece, sendInkToken } from './inkTransfers';
export { createSubstrateSide } from './substrateTransactions';
export { makeLastTransfer, writeTransfer, readTerms } from './substrateTransfers';
