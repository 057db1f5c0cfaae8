// Lists the public EVM networks for the engine, by chain id:
//   npx node scripts/evm-networks.ts && npx oxfmt web-runner/src/evm
import { writeFile } from 'node:fs/promises';
import * as chains from 'viem/chains';

// Some have taken the same id: the last one counts, and that is no test network if there is another one.
const all = Object.values(chains)
  .filter((chain) => 'nativeCurrency' in chain)
  .toReversed()
  .toSorted((one, other) => Number(other.testnet ?? false) - Number(one.testnet ?? false));
const rows = all.map(({ id, name, nativeCurrency: { symbol, decimals } }) => [id, [name, symbol, decimals]] as const);
await writeFile('web-runner/src/evm/evmNetworks.json', `${JSON.stringify(Object.fromEntries(rows))}\n`);
