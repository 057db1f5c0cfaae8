import { setUserEmail, setUserHalvernAddress } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { reportBitcoinAccount, reportEvmAccount, reportHalvernAccount } from './reportNewAccount';
import { updateReferralCode } from './updateReferralCode';

const sent: string[] = [];

beforeEach(() => {
  sent.length = 0;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method, body } = {}) => {
    sent.push(`${method} ${(url as string).split('/api')[1]} ${body as string}`);
    return Response.json({ success: true, data: { referralCode: 'ORV1' } });
  });
  dispatch(setUserEmail(''));
  dispatch(setUserHalvernAddress(''));
});

test('without a sign-in nothing is sent, but the Halvern address is kept', () => {
  reportEvmAccount('0xA');
  reportHalvernAccount('5New');
  reportEvmAccount('0xA');
  expect(store.getState().accountState.userHalvernAddress).toBe('5New');
  expect(sent).toEqual([]);
});

test('a signed-in user gets a referral code, and the service all addresses', async () => {
  dispatch(setUserEmail('a@b.c'));
  reportHalvernAccount('5New');
  // Home asks as well, as soon as it knows the address.
  void updateReferralCode('a@b.c');
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.getState().accountState.userReferralCode).toBe('ORV1');

  reportEvmAccount('0xAb');
  reportEvmAccount(undefined);
  reportBitcoinAccount({ btc_taproot: 'bc1p', btc_legacy: '1A', btc_segwit: '' });
  expect(sent).toEqual([
    'POST /user {"email":"a@b.c","ss58Address":"5New"}',
    'POST /user/referral-code {"email":"a@b.c"}',
    'PUT /user/5New {"evmAddress":"0xab"}',
    'PUT /user/5New {"bitcoinAddress":["1A","bc1p"]}',
  ]);
});
