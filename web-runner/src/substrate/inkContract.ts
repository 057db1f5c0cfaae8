import { compactStripLength, u8aToBigInt, u8aToString } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import { askContract, type NodeRpc } from './askContract';

/** Reads token contracts that run on a Substrate chain itself. */

export interface InkFacts {
  name: string;
  symbol: string;
  decimals: number;
}

async function ask(rpc: NodeRpc, contract: string, method: string, ...args: Uint8Array[]): Promise<Uint8Array> {
  const answer = await askContract(rpc, contract, method, ...args);
  if (!answer) throw new Error('This is not a contract of that kind');
  return answer;
}

export const readInkBalance = async (rpc: NodeRpc, contract: string, address: string): Promise<bigint> =>
  u8aToBigInt((await ask(rpc, contract, 'PSP22::balance_of', decodeAddress(address))).subarray(0, 16), { isLe: true });

/** An optional text: whether it is there, its length, its letters. */
function readText(data: Uint8Array): string {
  if (data[0] !== 1) return '';
  const [, letters] = compactStripLength(data.subarray(1));
  return u8aToString(letters);
}

/** What a token contract says about itself. Collections have no names of their own. */
export async function readInkContract(rpc: NodeRpc, contract: string, type: 'PSP22' | 'PSP34'): Promise<InkFacts> {
  if (type === 'PSP34') {
    await ask(rpc, contract, 'PSP34::collection_id');
    return { name: '', symbol: '', decimals: 0 };
  }
  const [name, symbol, decimals] = await Promise.all([
    ask(rpc, contract, 'PSP22Metadata::token_name'),
    ask(rpc, contract, 'PSP22Metadata::token_symbol'),
    ask(rpc, contract, 'PSP22Metadata::token_decimals'),
  ]);
  return { name: readText(name), symbol: readText(symbol), decimals: decimals[0] ?? 0 };
}
