import type { StoredAccount } from '../keyring/account';
import type { OwnTransaction } from '../transactions/ownTransactions';
import { toHistory } from './historyHandlers';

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
  const items = toHistory([transaction], accounts, 'testnet');
  expect(items.map(({ direction }) => direction)).toEqual(directions);
  expect(items.map(({ address }) => address)).toEqual(directions.map((each) => (each === 'send' ? from : bo)));
});
