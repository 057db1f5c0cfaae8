/** What the Bitcoin script offers to the others. Import it with `import()`: it is loaded on first use. */
export { bitcoinAddresses, isAddressOn, isBitcoinRecipient } from './addresses';
export { createBitcoinSide } from './bitcoinTransactions';
