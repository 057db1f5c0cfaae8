import { kvStore } from '@/core/kvStore';
import { setUserEmail, setUserHalvernAddress, updateAccountsContext } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { reportBitcoinAccount, reportEvmAccount, reportHalvernAccount } from './reportNewAccount';
import { updateReferralCode } from './updateReferralCode';
import { type AddressReport, isNewest, sendMissingReports } from './userReports';

const FIRST = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';

const sent: string[] = [];
let isAway = false;
/** The service knows these Halvern accounts. */
const known = new Set<string>();

/** Lets all requests and their answers go through. */
async function settle() {
  for (let turn = 0; turn < 100; turn++) await new Promise((resolve) => setImmediate(resolve));
}

beforeEach(() => {
  sent.length = 0;
  known.clear();
  isAway = false;
  kvStore.clearAll();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method, body } = {}) => {
    const path = (url as string).split('/api')[1] ?? '';
    sent.push(`${method} ${path} ${body as string}`);
    if (isAway) throw new TypeError('Failed to fetch');
    if (path === '/user') known.add(JSON.parse(body as string).ss58Address);
    const isKnown = method !== 'PUT' || known.has(path.split('/')[2] ?? '');
    return isKnown
      ? Response.json({ success: true, data: { referralCode: 'ORV1' } })
      : Response.json({ success: false, message: 'User not found' }, { status: 404 });
  });
  dispatch(setUserEmail(''));
  dispatch(setUserHalvernAddress(''));
});

test('without a sign-in nothing is sent, but the Halvern address is kept', async () => {
  reportEvmAccount('0xA');
  reportHalvernAccount('5New');
  reportEvmAccount('0xA');
  await settle();
  expect(store.getState().accountState.userHalvernAddress).toBe('5New');
  expect(sent).toEqual([]);
});

test('a signed-in user gets a referral code, and the service all addresses', async () => {
  dispatch(setUserEmail('a@b.c'));
  reportHalvernAccount('5New');
  // Home asks as well, as soon as it knows the address.
  void updateReferralCode('a@b.c');
  await settle();
  expect(store.getState().accountState.userReferralCode).toBe('ORV1');

  reportEvmAccount('0xAb');
  reportEvmAccount(undefined);
  reportBitcoinAccount({ btc_taproot: 'bc1p', btc_legacy: '1A', btc_segwit: '' });
  await settle();
  expect(sent).toEqual([
    'POST /user {"email":"a@b.c","ss58Address":"5New"}',
    'POST /user/referral-code {"email":"a@b.c"}',
    'PUT /user/5New {"evmAddress":"0xab"}',
    'PUT /user/5New {"bitcoinAddress":["1A","bc1p"]}',
  ]);
});

test('what got lost is sent again, and the order in which it arrived is known', async () => {
  dispatch(setUserEmail('a@b.c'));
  dispatch(updateAccountsContext({ accounts: [{ address: FIRST, type: 'ethereum' }], hierarchy: [] }));
  isAway = true;
  reportHalvernAccount('5Old');
  reportEvmAccount(FIRST);
  reportHalvernAccount('5New');
  reportEvmAccount(FIRST);
  await settle();
  isAway = false;
  // The lost report of the Halvern account is sent first.
  reportEvmAccount('0xb');
  await settle();
  const [first, second] = [FIRST, '0xb'].map((address): AddressReport => ({
    kind: 'evm',
    email: 'a@b.c',
    halvernAddress: '5New',
    addresses: [address],
  })) as [AddressReport, AddressReport];
  expect([isNewest(first), isNewest(second)]).toEqual([false, true]);

  sent.length = 0;
  sendMissingReports();
  sendMissingReports();
  await settle();
  expect(sent).toEqual([`PUT /user/5New {"evmAddress":"${FIRST}"}`]);
  expect([isNewest(first), isNewest(second)]).toEqual([true, false]);
});
