// Lists the public EVM networks for the engine, by chain id:
//   npx node scripts/evm-networks.ts && npx oxfmt web-runner/src/evm
import { writeFile } from 'node:fs/promises';
import * as chains from 'viem/chains';

// Some share an id, of which the last row stays: that of a main network, and among equals the one that is listed first,
// mostly under the newer name.
const all = Object.values(chains)
  .filter((chain) => 'nativeCurrency' in chain)
  .toReversed()
  .toSorted((one, other) => Number(other.testnet ?? false) - Number(one.testnet ?? false));
const rows = all.map(({ id, name, nativeCurrency: { symbol, decimals } }) => [id, [name, symbol, decimals]] as const);
await writeFile('web-runner/src/evm/evmNetworks.json', `${JSON.stringify(Object.fromEntries(rows))}\n`);
