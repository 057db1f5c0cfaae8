/** What the EVM script offers to the others. Import it with `import()`: it is loaded on first use. */
export { encodeCall } from './encodeCall';
export { readEvmBalance, watchEvmBalances } from './evmBalances';
export { readPieces } from './nfts';
export { openEvm, openEvmThrough } from './openEvm';
export { createEvmSide } from './evmTransactions';
export { readCall } from './readCall';
export { readEvmContract } from './readContract';
export {
  checkEvmSignature,
  joinEvmSignature,
  qrEvmPayload,
  readEvmMessage,
  signEvmMessage,
  signEvmTransaction,
  signForOther,
} from '../signing/evmSigning';
