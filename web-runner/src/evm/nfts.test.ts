import { createClient, custom, decodeFunctionData, encodeFunctionResult, type Hex, pad, parseAbi, toHex } from 'viem';
import { readPieces } from './nfts';
import type { EvmLink } from './openEvm';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const BO = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const abi = parseAbi([
  'function balanceOf(address) view returns (uint256)',
  'function ownerOf(uint256) view returns (address)',
  'function tokenURI(uint256) view returns (string)',
  'function tokenOfOwnerByIndex(address, uint256) view returns (uint256)',
]);

/** Beyond what a number can hold: such ids are common. */
const large = 2n ** 64n + 1n;
const owners = new Map([
  [1n, ADA],
  [2n, BO],
  [large, ADA],
]);

/** A node with one collection; not all of them list their pieces. */
function open(isListed: boolean): EvmLink {
  const call = (data: Hex): Hex => {
    const { functionName, args } = decodeFunctionData({ abi, data });
    const owned = [...owners].filter(([, owner]) => owner === ADA).map(([id]) => id);
    switch (functionName) {
      case 'balanceOf':
        return encodeFunctionResult({ abi, functionName, result: BigInt(owned.length) });
      case 'ownerOf':
        return encodeFunctionResult({ abi, functionName, result: owners.get(args[0]) as Hex });
      case 'tokenURI':
        return encodeFunctionResult({ abi, functionName, result: `ipfs://piece/${args[0]}` });
      default:
        if (!isListed) throw new Error('execution reverted');
        return encodeFunctionResult({ abi, functionName, result: owned[Number(args[1])]! });
    }
  };
  const received = [1n, 2n, large, 1n].map((id) => ({ topics: ['0x', '0x', pad(ADA), pad(toHex(id))] }));
  const request = async ({ method, params }: { method: string; params: [{ data: Hex }] }): Promise<unknown> =>
    method === 'eth_getLogs' ? received : call(params[0].data);
  return { batching: createClient({ transport: custom({ request }, { retryCount: 0 }) }) } as EvmLink;
}

test.each([
  ['lists its pieces', true],
  ['only records who got them', false],
])('the pieces of a collection that %s are found with their exact numbers', async (_case, isListed) => {
  expect(await readPieces(open(isListed), BO, ADA)).toEqual([
    { id: 1n, uri: 'ipfs://piece/1' },
    { id: large, uri: `ipfs://piece/${large}` },
  ]);
});
