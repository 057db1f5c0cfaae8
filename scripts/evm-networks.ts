// Lists the public EVM networks for the engine, by chain id:
//   npx node scripts/evm-networks.ts && npx oxfmt web-runner/src/evm
import { writeFile } from 'node:fs/promises';
import * as chains from 'viem/chains';

const rows = Object.values(chains).flatMap((chain) =>
  'nativeCurrency' in chain
    ? [[chain.id, [chain.name, chain.nativeCurrency.symbol, chain.nativeCurrency.decimals] as const] as const]
    : [],
);
await writeFile('web-runner/src/evm/evmNetworks.json', `${JSON.stringify(Object.fromEntries(rows))}\n`);
