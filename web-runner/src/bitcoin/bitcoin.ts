/** What the Bitcoin script offers to the others. Import it with `import()`: it is loaded on first use. */
export { bitcoinAddresses, isBitcoinAddress } from './addresses';
