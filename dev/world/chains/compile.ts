/*
 * Compiles the local Solidity source in memory through solc's JSON interface and returns each
 * contract's creation code, ready for a deploying transaction.
 */
import { readFile } from 'node:fs/promises';
import solc from 'solc';

interface Compiled {
  contracts?: Record<string, Record<string, { evm: { bytecode: { object: string } } }>>;
  errors?: { severity: string; formattedMessage: string }[];
}

/** The creation code of the local chain's contracts, by name. */
export async function compileContracts(): Promise<Record<string, `0x${string}`>> {
  const content = await readFile('dev/world/contracts/local.sol', 'utf8');
  const input = {
    language: 'Solidity',
    sources: { 'local.sol': { content } },
    settings: { optimizer: { enabled: true }, outputSelection: { '*': { '*': ['evm.bytecode.object'] } } },
  };
  const { contracts, errors = [] } = JSON.parse(solc.compile(JSON.stringify(input))) as Compiled;
  // The compiler reports a broken source in its output instead of throwing, and warnings share
  // that list, so they must not stop the start.
  const failed = errors.find(({ severity }) => severity === 'error');
  if (failed) throw new Error(failed.formattedMessage);
  const byName = Object.entries(contracts?.['local.sol'] ?? {});
  // The compiler's hex has no prefix: "6080" becomes "0x6080".
  return Object.fromEntries(byName.map(([name, { evm }]) => [name, `0x${evm.bytecode.object}` as const]));
}
