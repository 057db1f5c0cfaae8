/*
 * Runs the recipient and amount checks against a small table of chains and fixed addresses. The
 * request for verified users is mocked to say yes before each test, so that the checks behind it
 * are reached, and one test makes it fail. Messages are compared as full texts, so a case also
 * fixes which trouble is reported when several rules could apply.
 */
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { checkVerifiedUser } from '@/core/messages/requests';
import { checkAmount } from './checkAmount';
import { checkRecipient } from './checkRecipient';

jest.mock('@/core/messages/requests', () => ({ checkVerifiedUser: jest.fn() }));

/**
 * Builds a `[slug, info]` pair for `Object.fromEntries`. The info objects tell the chains apart:
 * Substrate chains have the first, `ethereum` the second, and `bitcoin` neither.
 */
const chain = (slug: string, substrateInfo: object | null, evmInfo: object | null = null) => [
  slug,
  { slug, name: slug, substrateInfo, evmInfo } as unknown as ChainInfo,
];
const chainInfoMap: ChainInfoMap = Object.fromEntries([
  chain('polkadot', { addressPrefix: 0, genesisHash: '0x91b1' }),
  chain('halvern', { addressPrefix: 42, genesisHash: '0xaaaa' }),
  chain('ethereum', null, {}),
  chain('bitcoin', null),
]);

const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const otherEvm = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
/**
 * This and the next address are one key written with prefix 42 and with prefix 0, which lets the
 * cases test the format apart from the key.
 */
const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const aliceOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const ledger = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const bitcoin = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
/**
 * The one listed hash is that of `polkadot` in the table above, so a transfer to this account on
 * `halvern` is refused.
 */
const accounts = [{ address: ledger, isHardware: true, availableGenesisHashes: ['0x91b1'] }];

/**
 * Without a `destChain` the transfer stays on its source chain; an `undefined` in a row triggers
 * the default too.
 */
const check = (to: string, from: string, source: string, destChain = source) =>
  checkRecipient(to, { from, chain: source, destChain }, { accounts, chainInfoMap });

beforeEach(() => jest.mocked(checkVerifiedUser).mockResolvedValue(true));

// An `undefined` at the end of a row means that the recipient passes. The row with an empty sender
// and chain passes because there is no route to judge yet.
test.each([
  ['', evm, 'ethereum', undefined, 'Recipient address is required'],
  ['0xabc', evm, 'ethereum', undefined, 'Invalid recipient address'],
  // A typing error that leaves the shape of a Bitcoin address.
  [bitcoin.replace(/4$/, '5'), bitcoin, 'bitcoin', undefined, 'Invalid recipient address'],
  [otherEvm, evm, 'ethereum', undefined, undefined],
  [otherEvm, '', '', undefined, undefined],
  [evm.toLowerCase(), evm, 'ethereum', undefined, 'The recipient address can not be the same as the sender address'],
  [aliceOnPolkadot, evm, 'ethereum', undefined, 'Recipient should be a valid ethereum address'],
  [alice, ledger, 'polkadot', undefined, 'Recipient should be a valid polkadot address'],
  [bitcoin, evm, 'ethereum', undefined, 'The recipient address must be same type as the current account address'],
  [alice, alice, 'polkadot', 'halvern', undefined],
  [evm, alice, 'polkadot', 'halvern', 'The recipient address must be substrate type'],
  [aliceOnPolkadot, evm, 'ethereum', 'polkadot', undefined],
  [bitcoin, alice, 'halvern', 'ethereum', 'The recipient address must be EVM type'],
  [evm, alice, 'halvern', 'bitcoin', 'Recipient address must be a valid Bitcoin address for Bitcoin transactions'],
  [
    ledger,
    alice,
    'halvern',
    undefined,
    "'Wrong network. Your Ledger account is not supported by halvern. Please choose another receiving account and try again.'",
  ],
])('to %p from %p on %p (%p): %p', async (to, from, source, destChain, trouble) => {
  expect(await check(to, from, source, destChain)).toBe(trouble);
});

test('both ends of Halvern are for verified recipients, and no answer is a no', async () => {
  // Stands for a service that gives no answer. The last expectation passes all the same, because
  // the service isn't asked when neither end is Halvern.
  jest.mocked(checkVerifiedUser).mockRejectedValue(new Error('down'));
  const notVerified = 'Recipient address is not verified on Halvern network';
  expect(await check(alice, ledger, 'halvern')).toBe(notVerified);
  expect(await check(alice, alice, 'polkadot', 'halvern')).toBe(notVerified);
  expect(await check(otherEvm, evm, 'ethereum')).toBeUndefined();
});

test.each([
  ['__NAN__', 'Amount is invalid'],
  ['', 'Amount is required'],
  ['0', 'Amount must be greater than 0'],
  ['-100', 'Amount must be greater than 0'],
  ['251', 'Amount must be equal or less than 2.5'],
  ['250', undefined],
])('an amount of %p', (value, trouble) => expect(checkAmount(value, '250', 2)).toBe(trouble));
