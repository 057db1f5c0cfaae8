import {
  type Abi,
  type Address,
  decodeFunctionResult,
  encodeFunctionData,
  type Hex,
  numberToHex,
  pad,
  parseAbi,
} from 'viem';
import { within } from '@/base/within';
import type { EvmLink } from './openEvm';

const abi: Abi = parseAbi([
  'function balanceOf(address) view returns (uint256)',
  'function ownerOf(uint256) view returns (address)',
  'function tokenURI(uint256) view returns (string)',
  'function tokenOfOwnerByIndex(address, uint256) view returns (uint256)',
]);
/** The event "Transfer(address,address,uint256)". */
const TRANSFER: Hex = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';
/** The most pieces that are read of one collection. */
const MOST_PIECES = 200;
const TIME_LIMIT = 30_000;

export interface Piece {
  id: bigint;
  /** Where its description is; "" when it has none. */
  uri: string;
}

/** The pieces of a collection that an account owns. */
export async function readPieces({ batching }: EvmLink, collection: string, owner: string): Promise<Piece[]> {
  async function ask<Result>(functionName: string, ...args: readonly unknown[]): Promise<Result> {
    const data = encodeFunctionData({ abi, functionName, args });
    const answer = await batching.request({
      method: 'eth_call',
      params: [{ to: collection as Address, data }, 'latest'],
    });
    return decodeFunctionResult({ abi, functionName, data: answer }) as Result;
  }

  /** Not every collection lists its pieces, but all of them record who received one. */
  async function findByEvents(): Promise<bigint[]> {
    const topics = [TRANSFER, null, pad(owner as Hex)];
    const filter = { address: collection as Address, topics, fromBlock: numberToHex(0), toBlock: 'latest' as const };
    const logs = await batching.request({ method: 'eth_getLogs', params: [filter] });
    const received = [...new Set(logs.map((log) => BigInt(log.topics[3]?.slice(0, 66) ?? 0)))].slice(-MOST_PIECES);
    const owners = await Promise.all(received.map((id) => ask<string>('ownerOf', id).catch(() => '')));
    return received.filter((_, index) => owners[index]?.toLowerCase() === owner.toLowerCase());
  }

  async function find(): Promise<Piece[]> {
    const count = Math.min(Number(await ask<bigint>('balanceOf', owner)), MOST_PIECES);
    const places = Array.from({ length: count }, (_, index) => index);
    const ids = await Promise.all(
      places.map((place) => ask<bigint>('tokenOfOwnerByIndex', owner, BigInt(place))),
    ).catch(findByEvents);
    return Promise.all(ids.map(async (id) => ({ id, uri: await ask<string>('tokenURI', id).catch(() => '') })));
  }
  return within(TIME_LIMIT, find());
}
