import rows from './evmNetworks.json';

const table: Readonly<Record<string, unknown>> = rows;

/** Name and currency of a public EVM network. The list is long: import this file with `import()`. */
export function findEvmNetwork(chainId: number): { name: string; symbol: string; decimals: number } | undefined {
  const row = table[chainId] as [string, string, number] | undefined;
  return row && { name: row[0], symbol: row[1], decimals: row[2] };
}
