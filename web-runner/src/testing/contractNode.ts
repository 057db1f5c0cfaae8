import { TypeRegistry } from '@polkadot/types';
import { u8aConcat, u8aToHex } from '@polkadot/util';
import type { NodeRpc } from '../substrate/askContract';

const registry = new TypeRegistry();

/** A value in the way that chains write it. */
export const encode = (type: string, value: unknown): Uint8Array => registry.createType(type, value).toU8a();

/** A method's selector and its arguments. */
export const question = (selector: string, ...args: Uint8Array[]) => u8aToHex(u8aConcat(selector, ...args));

/** What contracts return, by their address and then by the question. They refuse all others. */
export type Contracts = Record<string, Record<string, Uint8Array>>;

/** A node that runs contracts. It reads and writes with the types that chains publish. */
export function createContractNode(contracts: Contracts) {
  const asked: string[] = [];

  function call(request: unknown): string {
    const type = '(AccountId, AccountId, u128, Option<WeightV2>, Option<u128>, Bytes)';
    const [, contract = '', , , , input = ''] = registry.createType(type, request).toJSON() as string[];
    asked.push(input);
    const returned = contracts[contract]?.[input];
    const report = {
      gasConsumed: { refTime: 5_000_000_000, proofSize: '18446744073709551615' },
      gasRequired: { refTime: 7, proofSize: 70_000 },
      storageDeposit: { Charge: 1 },
      debugMessage: 'for developers',
      result: { Ok: returned ? { flags: 0, data: [0, ...returned] } : { flags: 1, data: [0, 1, 4] } },
    };
    return registry.createType('ContractExecResult', report).toHex();
  }

  return {
    asked,
    async send<Result>(method: string, [name, request]: unknown[]): Promise<Result> {
      if (method !== 'state_call' || name !== 'ContractsApi_call') throw new Error('Method not found');
      return call(request) as Result;
    },
  } satisfies NodeRpc & { asked: string[] };
}
