import type { ApiPromise } from '@polkadot/api';
import type { ContractExecResult } from '@polkadot/types/interfaces';
import { compactStripLength, u8aConcat, u8aToBigInt, u8aToString } from '@polkadot/util';
import { blake2AsU8a, decodeAddress } from '@polkadot/util-crypto';

/** Reads token contracts that run on a Substrate chain itself. */

export interface InkFacts {
  name: string;
  symbol: string;
  decimals: number;
}

/** A method goes by the first bytes of its name's hash. */
const selector = (method: string) => blake2AsU8a(method).subarray(0, 4);
/** Before each answer stands whether the contract understood the question: 0 for yes. */
const UNDERSTOOD = 0;

/** Asks without a transaction; throws when there is no such contract or it has no such method. */
async function ask(
  api: ApiPromise,
  contract: string,
  method: string,
  args: Uint8Array = new Uint8Array(),
): Promise<Uint8Array> {
  const call = api.call.contractsApi?.call;
  if (!call) throw new Error('This network has no contracts');
  const input = u8aConcat(selector(method), args);
  const { result } = await call<ContractExecResult>(contract, contract, 0, null, null, input);
  const data = result.isOk && result.asOk.flags.toNumber() === 0 ? result.asOk.data.toU8a(true) : new Uint8Array();
  if (data[0] !== UNDERSTOOD) throw new Error('This is no contract of that kind');
  return data.subarray(1);
}

export const readInkBalance = async (api: ApiPromise, contract: string, address: string): Promise<bigint> =>
  u8aToBigInt((await ask(api, contract, 'PSP22::balance_of', decodeAddress(address))).subarray(0, 16), { isLe: true });

/** An optional text: whether it is there, its length, its letters. */
function readText(data: Uint8Array): string {
  if (data[0] !== 1) return '';
  const [, letters] = compactStripLength(data.subarray(1));
  return u8aToString(letters);
}

/** What a token contract tells of itself. Collections have no names of their own. */
export async function readInkContract(api: ApiPromise, contract: string, type: 'PSP22' | 'PSP34'): Promise<InkFacts> {
  if (type === 'PSP34') {
    await ask(api, contract, 'PSP34::collection_id');
    return { name: '', symbol: '', decimals: 0 };
  }
  const [name, symbol, decimals] = await Promise.all([
    ask(api, contract, 'PSP22Metadata::token_name'),
    ask(api, contract, 'PSP22Metadata::token_symbol'),
    ask(api, contract, 'PSP22Metadata::token_decimals'),
  ]);
  return { name: readText(name), symbol: readText(symbol), decimals: decimals[0] ?? 0 };
}
