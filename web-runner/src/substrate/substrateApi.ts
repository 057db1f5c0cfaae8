import { ApiPromise } from '@polkadot/api';
import type { ProviderInterface } from '@polkadot/rpc-provider/types';

/**
 * The chain's calls and types, made of its metadata. Large, and slow on a phone: what can do without works on the bare
 * connection. Import this file with `import()`.
 */
export const openApi = (provider: ProviderInterface): Promise<ApiPromise> =>
  new ApiPromise({ provider, noInitWarn: true }).isReadyOrError;

export { readArrivalFee } from './arrivalFee';
export { writeCrossChainTransfer, rehearse } from './crossChain';
export { sendInkPiece, sendInkToken } from './inkTransfers';
export { createSubstrateSide } from './substrateTransactions';
export { makeLastTransfer, writeTransfer, readTerms } from './substrateTransfers';
