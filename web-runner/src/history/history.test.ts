import type { TransactionHistoryItem } from '@/core/messages/records/history';
import type { StoredAccount } from '../keyring/account';
import type { OwnTransaction } from '../transactions/ownTransactions';
import { mergeHistory, updateEntries } from './mergeHistory';
import { toHistory } from './toHistory';

const [ada, bo] = ['0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', '0x70997970C51812dc3A010C7d01b50e0d17dc79C8'];
const accounts = [{ address: ada }, { address: bo }] as StoredAccount[];

test.each([
  ['a transfer inside the wallet', { from: ada, to: bo.toLowerCase() }, ['send', 'received']],
  ['one that has failed', { from: ada, to: bo, status: 'fail' }, ['send']],
  ['one to a stranger', { from: ada, to: '0x1' }, ['send']],
  ['one of an account that is gone', { from: '0x2', to: bo }, ['received']],
  ['an approval, which moves nothing', { from: ada, to: bo, type: 'evm.token_approve' }, ['send']],
])('%s', (_case, { from, ...item }, directions) => {
  const transaction = {
    item: { type: 'transfer.balance', status: 'success', direction: 'send', address: from, from, ...item },
  } as OwnTransaction;
  const items = toHistory(transaction, accounts, 'testnet');
  expect(items.map(({ direction }) => direction)).toEqual(directions);
  expect(items.map(({ address }) => address)).toEqual(directions.map((each) => (each === 'send' ? from : bo)));
});

const entry = (fields: Partial<TransactionHistoryItem>) =>
  ({
    type: 'transfer.token',
    direction: 'send',
    status: 'success',
    extrinsicHash: '0xa',
    ...fields,
  }) as TransactionHistoryItem;

describe('the wallet’s own record and what an index reports', () => {
  const copy = entry({ blockNumber: 7, time: 9, fee: { value: '3', decimals: 0, symbol: 'ETH' } });
  const receipt = entry({ direction: 'received', transactionId: '0xa-1', blockNumber: 7 });
  const stranger = entry({ extrinsicHash: '0xb' });

  test.each([
    ['a swap is one event', 'swap', [stranger]],
    ['what a site has sent back is news', 'evm.execute', [receipt, stranger]],
  ] as const)('%s', (_case, type, others) => {
    const own = entry({ type, transactionId: 'id', status: 'processing', time: 1 });
    const { blockNumber, time, fee } = copy;
    expect(mergeHistory([own], [copy, receipt, stranger])).toEqual([{ ...own, blockNumber, time, fee }, ...others]);
  });

  // Who reads "Time-out" would pay again.
  test.each([
    ['a payment that the nodes have forgotten', 'transfer.token', 'timeout', 'success'],
    ['one for which nobody has looked in time', 'transfer.token', 'unknown', 'success'],
    ['a swap, whose second half it does not tell', 'swap', 'timeout', 'timeout'],
  ] as const)('the block of %s', (_case, type, known, status) => {
    expect(mergeHistory([entry({ type, status: known })], [copy])).toMatchObject([{ type, status }]);
  });
});

test('what waited for its block keeps its time, and goes when no index reports it any more', () => {
  const waiting = (extrinsicHash: string) => entry({ extrinsicHash, status: 'processing' });
  const first = updateEntries([entry({ extrinsicHash: '0x1', time: 1 })], [waiting('0x2'), waiting('0x3')], 5, 9);
  const later = updateEntries(first, [waiting('0x2')], 8, 9);
  expect(later.map(({ extrinsicHash, time }) => [extrinsicHash, time])).toEqual([
    ['0x2', 5],
    ['0x1', 1],
  ]);
  expect(updateEntries(first, [], 8, 1)).toHaveLength(1);
});
