import { decodeFunctionData, encodeFunctionResult, type Hex, multicall3Abi } from 'viem';
import type { ChainAsset } from '@/chain-registry/types';
import type { Amounts, Holding } from '../balances/holdings';
import { watchEvmBalances } from './evmBalances';
import type { EvmLink } from './openEvm';

const address = (index: number) => `0x${index.toString(16).padStart(40, '0')}`;

const holdings: Holding[] = Array.from({ length: 50 }, (_, account) =>
  Array.from({ length: 20 }, (__, token) => ({
    account: address(account),
    addresses: [address(account)],
    asset: {
      slug: `ethereum-${token}`,
      assetType: token ? 'ERC20' : 'NATIVE',
      metadata: { contractAddress: address(1000 + token) },
    } as ChainAsset,
  })),
).flat();

/** Each account holds as many coins as its number, and has one contract that is no token. */
function answer(data: Hex): Hex {
  const { functionName, args } = decodeFunctionData({ abi: multicall3Abi, data });
  if (functionName !== 'aggregate3') throw new Error('Not asked together');
  const [calls] = args;
  const result = calls.map(({ target, callData }) => ({
    success: target !== address(1001),
    returnData: `0x${callData.slice(-64)}` as const,
  }));
  return encodeFunctionResult({ abi: multicall3Abi, functionName: 'aggregate3', result });
}

function connect(hasMulticall: boolean) {
  const methods: string[] = [];
  const client = {
    async request({ method, params }: { method: string; params: [{ to: string; data: Hex } | Hex] }) {
      methods.push(method);
      const [question] = params;
      if (typeof question === 'string') return question;
      if (question.to === address(1001)) throw new Error('execution reverted');
      if (question.data.startsWith('0x70a08231')) return `0x${question.data.slice(-64)}`;
      return hasMulticall ? answer(question.data) : '0x';
    },
  };
  let read = async () => {};
  const watch = (reader: () => Promise<void>) => ((read = reader), () => undefined);
  const link = { client, batching: client, blocks: { watch, stop: () => undefined } } as Partial<EvmLink> as EvmLink;
  return { link, methods, nextBlock: () => read() };
}

const told: Amounts[][] = [];
const tell = (news: ReadonlyMap<Holding, Amounts | null>) => void told.push([...news.values()] as Amounts[]);
beforeEach(() => (told.length = 0));

test('a thousand balances take three calls, and blocks without news are not reported', async () => {
  const { link, methods, nextBlock } = connect(true);
  watchEvmBalances(link, holdings, tell);
  await nextBlock();
  await nextBlock();
  expect(methods).toHaveLength(6);
  expect(told).toHaveLength(1);
  expect(told[0]?.slice(7 * 20, 7 * 20 + 3).map(({ free }) => free)).toEqual([7n, 0n, 7n]);
});

test('a contract that takes all the computing costs nobody else a balance', async () => {
  const { link, nextBlock } = connect(true);
  const [native, greedy, token] = holdings.slice(7 * 20, 7 * 20 + 3) as [Holding, Holding, Holding];
  const { request } = link.client;
  link.client.request = (async (question: { params: [{ data: Hex }] }) => {
    if (question.params[0].data.includes(address(1001).slice(2))) throw new Error('out of gas');
    return request(question as never);
  }) as typeof request;
  watchEvmBalances(link, [native, { ...greedy, asset: { ...greedy.asset, slug: 'custom-greedy' } }, token], tell);
  await nextBlock();
  expect(told).toEqual([[native, token].map(() => ({ free: 7n, locked: 0n }))]);
});

test('an answer to another question is an error each time, and never a balance', async () => {
  const { link, nextBlock } = connect(true);
  const empty = encodeFunctionResult({ abi: multicall3Abi, functionName: 'aggregate3', result: [] });
  link.client.request = (async () => empty) as unknown as typeof link.client.request;
  watchEvmBalances(link, holdings, tell);
  for (let block = 0; block < 2; block++) await expect(nextBlock()).rejects.toThrow('another question');
  expect(told).toEqual([]);
});

test('a chain without the gathering contract is asked singly', async () => {
  const { link, nextBlock } = connect(false);
  watchEvmBalances(link, holdings.slice(7 * 20, 7 * 20 + 3), tell);
  await nextBlock();
  expect(told[0]?.map(({ free }) => free)).toEqual([7n, 0n, 7n]);
});
