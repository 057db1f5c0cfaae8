import type { NominationPoolInfo } from '@/core/messages/records/earning';
import type { Order, Transactions } from '../transactions/transactions';
import type { Earning } from './earning';
import { createEarningActions } from './earningActions';

test('a stake is the same one also when the figures of its pool have changed', async () => {
  const orders: Order[] = [];
  const handler = { chain: 'polkadot', nativeToken: {}, validateYieldJoin: async () => [] };
  const handleYieldJoin = async (data: object) => ({ data, transferNativeAmount: '5' });
  const earning = { use: async () => ({ ...handler, handleYieldJoin }) } as unknown as Earning;
  const submit = async (_id: string, order: Order) => {
    orders.push(order);
    return { id: '1', errors: [], warnings: [] };
  };
  const { join } = createEarningActions(() => earning, { submit } as unknown as Transactions);
  const stake = (amount: string, memberCounter: number) =>
    join('1', { slug: 'pool', address: 'me', amount, selectedPool: { id: 7, memberCounter } as NominationPoolInfo });
  for (const [amount, members] of [
    ['5', 10],
    ['5', 11],
    ['6', 11],
  ] as const)
    await stake(amount, members);
  const [first, again, other] = orders.map(({ sameAs }) => JSON.stringify(sameAs));
  expect(again).toBe(first);
  expect(other).not.toBe(first);
});
