/*
 * Runs the silent creation against a mocked engine, the real store and fake timers. Each test
 * builds its creator while the store holds "5Old", so that address counts as known, and then reads
 * the user's address back from the store. The engine mock either throws, answers, or adds an
 * account before it throws.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { createSubstrateAccountSilently } from '@/core/messages/requests';
import { updateAccountsContext } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { createSilentCreation } from './createSilently';

jest.mock('@/core/messages/requests');

const engine = jest.mocked(createSubstrateAccountSilently);
const setAccounts = (...addresses: string[]) => {
  // The type must be sr25519, or the creator's search for new addresses would skip these accounts.
  const accounts = addresses.map((address): WalletAccount => ({ address, type: 'sr25519' }));
  dispatch(updateAccountsContext({ accounts, hierarchy: accounts }));
};
const halvernAddress = () => store.getState().accountState.userHalvernAddress;

beforeEach(() => {
  jest.useFakeTimers();
  engine.mockReset();
  setAccounts('5Old');
});

test('an engine that keeps failing is asked four times, and again when the user wants it', async () => {
  const create = createSilentCreation('Orvantic Account');
  const times: number[] = [];
  engine.mockImplementation(async () => {
    times.push(Date.now());
    throw new Error('Unlock the wallet first');
  });
  // The catch is attached before the clock moves, so the rejection finds a handler.
  const trouble = create().catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await trouble).toBe('Unlock the wallet first');
  // Pauses of 1000, 2000 and 4000 ms add up to these offsets.
  expect(times.map((time) => time - (times[0] ?? 0))).toEqual([0, 1000, 3000, 7000]);

  engine.mockResolvedValue({ sr25519: '5New' });
  await create();
  expect(halvernAddress()).toBe('5New');
});

test('an account whose reply got lost is not made twice', async () => {
  engine.mockImplementation(async () => {
    // "5Arrived" is not among the known addresses, so the second round returns it without asking
    // the engine again.
    setAccounts('5Old', '5Arrived');
    throw new Error('Webview is not ready');
  });
  const creation = createSilentCreation('Orvantic Account')();
  await jest.advanceTimersByTimeAsync(1000);
  await creation;
  expect(halvernAddress()).toBe('5Arrived');
  expect(engine).toHaveBeenCalledTimes(1);
});
