/** What the Substrate script offers to the others. Import it with `import()`: it is loaded on first use. */
export { resolveAzeroAddressToDomain, resolveAzeroDomainToAddress } from './azeroNames';
export { readInkBalance, readInkContract } from './inkContract';
export { openSocket } from './openSocket';
export { openSubstrate } from './openSubstrate';
