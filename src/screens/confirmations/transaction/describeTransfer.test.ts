/*
 * Checks how transfers are described: which payments count as deposits through the bridge, which
 * rows appear, in which units, and when a fee is marked as too high. Most cases go through the
 * `describe` helper, which reduces the result to labels, amounts and note titles.
 */
import { BRAND_TOKEN_ADDRESS, BRIDGE_ADDRESS } from '@/base/settings';
import type { InternalTransaction } from '@/core/messages/records/transactions';
import { describeTransfer, isBridgeDeposit } from './describeTransfer';
import type { KnownRecords, TransactionOf } from './details';

const friend = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
/**
 * The ABI is left empty because the deposit check reads just the method name and the first
 * argument.
 */
const call = (method: string, ...args: string[]) => ({ method, args, abi: [] });

// The lower-case address shows that letter case doesn't matter. In the last case the bridge is
// only the second argument of `approve`, so the spender is somebody else and it is no deposit.
test.each([
  ['the bridge', { to: BRIDGE_ADDRESS.toLowerCase() }, true],
  ['the contract of a token, where tokens are lost', { to: BRAND_TOKEN_ADDRESS }, false],
  [
    'a token that the bridge may take',
    { to: BRAND_TOKEN_ADDRESS, customContract: call('approve', BRIDGE_ADDRESS, '5') },
    true,
  ],
  [
    'a token that somebody else may take',
    { to: BRAND_TOKEN_ADDRESS, customContract: call('approve', friend, BRIDGE_ADDRESS) },
    false,
  ],
])('a payment to %s', (_, data, isDeposit) => {
  expect(isBridgeDeposit(data, 'sepolia_ethereum')).toBe(isDeposit);
});

const coin = {
  slug: 'btc_test-NATIVE-tBTC',
  originChain: 'btc_test',
  assetType: 'NATIVE',
  symbol: 'tBTC',
  decimals: 8,
};
/**
 * Same symbol and decimals as the coin but another asset type, so a comparison by symbol alone
 * would fail the test below.
 */
const token = { ...coin, slug: 'btc_test-LOCAL-tBTC', assetType: 'LOCAL' };
const records = {
  chainInfoMap: {
    btc_test: { slug: 'btc_test', name: 'Bitcoin' },
    polkadot: { slug: 'polkadot', name: 'Polkadot', substrateInfo: { symbol: 'DOT', decimals: 10 } },
  },
  assetRegistry: { [coin.slug]: coin, [token.slug]: token },
} as unknown as KnownRecords;
/**
 * The fixed fields can be overridden by `fields`, which is spread last.
 */
const describe = (fields: Partial<InternalTransaction>) => {
  const { blocks, notes = [] } = describeTransfer(
    { extrinsicType: 'transfer.balance', address: friend, ...fields } as TransactionOf<'transfer.balance'>,
    records,
  );
  return {
    labels: blocks.flat().map(({ label }) => label),
    amounts: blocks.flat().flatMap((row) => ('unit' in row ? [[row.value, row.unit.decimals, row.unit.symbol]] : [])),
    notes: notes.map((note) => (typeof note === 'string' ? note : note.title)),
  };
};

test('Bitcoin: the fee has the unit of the coin, which only the assets name', () => {
  const data = { from: 'tb1a', to: 'tb1b', value: '420000', tokenSlug: 'btc_test-NATIVE-tBTC' };
  const estimateFee = { value: '310', decimals: 8, symbol: 'tBTC' };
  expect(describe({ chain: 'btc_test', data, estimateFee })).toEqual({
    labels: ['Send from', 'Send to', 'Network', 'Amount', 'Estimated fee (incl. relay fee)'],
    amounts: [
      ['420000', 8, 'tBTC'],
      ['310', 8, 'tBTC'],
    ],
    notes: ['Bitcoin Network Fee'],
  });
});

// Only a fee above an amount in the same coin is marked, and an amount of 0 is not compared.
// 9007199254740993 is 2^53 + 1; as a number it would round to 9007199254740992 and look equal, so
// the comparison has to be made on exact values.
test.each([
  ['higher than the amount', '310', '309', coin, true],
  ['as high as the amount', '310', '310', coin, false],
  ['higher by less than a number can tell', '9007199254740993', '9007199254740992', coin, true],
  ['in another coin than the amount', '310', '1', token, false],
  ['for a call that sends nothing', '310', '0', coin, false],
])('a fee %s', (_, value, amount, { slug }, isMarked) => {
  const data = { from: 'tb1a', to: 'tb1b', value: amount, tokenSlug: slug };
  const { notes } = describe({ chain: 'btc_test', data, estimateFee: { value, decimals: 8, symbol: 'tBTC' } });
  expect(notes.includes('Pay attention!')).toBe(isMarked);
});

// The token isn't in the registry, so there is no amount to compare with. The first notice comes
// from `tooHigh`, the second from the transfer between chains.
test('to another chain, while gas is dear', () => {
  const data = { from: 'a', to: 'b', value: '1', tokenSlug: 'polkadot-NATIVE-DOT', destinationNetworkKey: 'statemint' };
  const transfer = { extrinsicType: 'transfer.xcm', data, estimateFee: { value: '1', tooHigh: true } } as const;
  expect(describe({ ...transfer, chain: 'polkadot' } as unknown as InternalTransaction)).toMatchObject({
    labels: ['Send from', 'Sender network', 'Send to', 'Destination network', 'Amount', 'Estimated fee'],
    notes: ['Pay attention!', 'Pay attention!'],
  });
});

// 'constructor' exists on every plain object by inheritance. A lookup without `ownValue` would
// find that function and treat it as a chain or token.
test('a chain and a token that are gone, no recipient and no fee', () => {
  const data = { from: 'a', to: '', value: '5', tokenSlug: 'constructor' };
  expect(describe({ chain: 'constructor', data })).toEqual({
    labels: ['Send from', 'Amount', 'Estimated fee'],
    amounts: [
      ['5', 0, ''],
      ['0', 0, ''],
    ],
    notes: [],
  });
});
