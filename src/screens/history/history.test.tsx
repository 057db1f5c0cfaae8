/*
 * Tests the history screen's logic without rendering: how entries become rows, how repeated ones
 * are merged or dropped, and how filters, dates, chains and explorer links are chosen. `item`
 * builds a complete entry from a few changed fields, and `show` runs entries through
 * `toShownItems` with the accounts below.
 */
import { ExtrinsicStatus } from '@/base/enums/transaction';
import type { WalletAccount } from '@/base/records/accounts';
import { BRAND_TOKEN_ADDRESS, BRIDGE_ADDRESS } from '@/base/settings';
import type { ChainInfo } from '@/chain-registry/types';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { chooseChain, getChainOptions } from './chainChoice';
import { getEntryLink } from './detail/getEntryLink';
import { filterHistory } from './filters';
import { formatHistoryDate } from './formatHistoryDate';
import { getCounterpart } from './HistoryItem';
import { filterDuplicateItems, toShownItems } from './shownItems';
import { createTitles } from './titles';

const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The same account as `ada`, written with Polkadot's address prefix. Rows must still find the name
 * 'Ada' for it.
 */
const adaOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/**
 * The second account has no name, so its rows show the address itself.
 */
const accounts = [{ address: ada, name: 'Ada' }, { address: evm }] as WalletAccount[];

/**
 * By default a successful transfer received by Ada. Months count from 0, so 2 is March, and the
 * time is local, which keeps 14:07 true in whatever time zone the tests run.
 */
const item = (fields: object = {}) =>
  ({
    chain: 'polkadot',
    address: ada,
    type: 'transfer.balance',
    direction: 'received',
    status: 'success',
    from: evm,
    to: adaOnPolkadot,
    extrinsicHash: '0x1',
    time: new Date(2024, 2, 5, 14, 7).getTime(),
    ...fields,
  }) as TransactionHistoryItem;

/**
 * 'ALL' stands for no single current account, so entries of both accounts stay.
 */
const show = (items: TransactionHistoryItem[], current = 'ALL') =>
  toShownItems(items, current, accounts, createTitles(), 'en');

// Fields changed, then the title, type name and account expected. A failed or processing status
// replaces the type name and the time, whereas the unfamiliar 'new' leaves them. A missing time
// becomes '--:--', and a type without a name is called 'Transaction'. A transfer that was sent
// shows its sender, one that was received its recipient.
test.each([
  [{}, 'Receive token', 'Receive - 14:07', 'Ada'],
  [{ direction: 'send', from: ada, to: evm }, 'Send token', 'Send - 14:07', 'Ada'],
  [{ type: 'evm.execute', direction: 'send', time: undefined }, 'Send token', 'Send - --:--', evm],
  [{ status: 'fail' }, 'Receive token', 'Failed', 'Ada'],
  [{ status: 'processing' }, 'Receive token', 'Processing...', 'Ada'],
  [{ type: 'staking.pool_withdraw', status: 'new' }, 'Transaction', 'Transaction - 14:07', 'Ada'],
  [{ type: 'bridge.receive', from: '' }, 'Bridge receive transaction', 'Bridge Received - 14:07', 'Bridge'],
  [
    { chain: 'sepolia_ethereum', type: 'evm.token_approve', to: BRIDGE_ADDRESS },
    'Token approve transaction',
    'Token approve - 14:07',
    'Orvantic Account',
  ],
  // Neither a stranger who may spend, nor a contract that keeps what it is sent, is the user.
  [{ type: 'evm.token_approve', to: '0x2' }, 'Token approve transaction', 'Token approve - 14:07', '0x2'],
  [{ to: BRAND_TOKEN_ADDRESS }, 'Receive token', 'Receive - 14:07', BRAND_TOKEN_ADDRESS],
])('%j is shown as what it is', (fields, title, typeName, counterpart) => {
  const [shown] = show([item(fields)]);
  expect(shown?.displayData).toMatchObject({ title, typeName });
  expect(shown && getCounterpart(shown)).toBe(counterpart);
});

test('one event is one row, and belongs to the current account', () => {
  // The first and last share the hash '0x1' and become one row, with the status 'success' rather
  // than 'processing'. The second has its own hash and account.
  const items = [item({ status: 'processing' }), item({ extrinsicHash: '0x2', address: evm }), item()];
  expect(show(items).map(({ status, address }) => [status, address])).toEqual([
    ['success', ada],
    ['success', evm],
  ]);
  // With a current account, the entries of the other one are left out.
  expect(show(items, evm).map(({ address }) => address)).toEqual([evm]);
});

test('what an index reports of the wallet’s own transfers is dropped', () => {
  // The sender is in lower case to show that the comparison ignores the case of EVM addresses.
  const own = item({ origin: 'app', blockNumber: 12, from: evm.toLowerCase() });
  // The hash differs on purpose: the match has to come from the block and the parties.
  const copy = item({ origin: 'subscan', blockNumber: 12, extrinsicHash: '0x3' });
  expect(filterDuplicateItems([copy, own])).toEqual([own]);
  // Block 0 means not yet in a block. Two such entries prove nothing about each other, so both
  // stay.
  const waiting = { ...own, blockNumber: 0 };
  expect(filterDuplicateItems([{ ...copy, blockNumber: 0 }, waiting])).toHaveLength(2);
});

test('filters add up', () => {
  const sent = item({ direction: 'send' });
  const failed = item({ status: ExtrinsicStatus.FAIL });
  // `item()` was received and succeeded, so neither filter takes it. The others match one filter
  // apiece, which is enough.
  expect(filterHistory([item(), sent, failed], ['send', 'failed'])).toEqual([sent, failed]);
  expect(filterHistory([item({ type: 'evm.execute' })], ['received'])).toEqual([]);
});

// 'de' has no format of its own and falls back to the English one. Details put the time before the
// day.
test.each([
  ['en', 'list', 'Mar 05, 2024'],
  ['de', 'detail', '14:07 - Mar 05, 2024'],
  ['vi', 'list', '05/03/2024'],
  ['ru', 'detail', '14:07 - 05/03/2024'],
  ['zh', 'list', '2024年 3月 5日'],
] as const)('a day in "%s" for the %s', (language, use, text) => {
  expect(formatHistoryDate(item().time, language, use)).toBe(text);
});

test('a Chinese day of this year has no year', () => {
  // Takes the current year from the clock, so the test doesn't expire.
  const time = new Date(new Date().getFullYear(), 2, 5).getTime();
  expect(formatHistoryDate(time, 'zh', 'list')).toBe('3月 5日');
  expect(formatHistoryDate(undefined, 'zh', 'list')).toBe('');
});

describe('the chain', () => {
  // Six chains, of which three are offered in either mode: the networks of the other mode drop
  // out, and so does 'polkadot'.
  const slugs = ['halvernDevelopment', 'ethereum', 'sepolia_ethereum', 'bitcoin', 'btc_test', 'polkadot'];
  const chainInfoMap = Object.fromEntries(slugs.map((slug) => [slug, { slug, name: slug } as ChainInfo]));

  // Address, chosen chain, network mode, Ledger chain and the chain expected. A choice that isn't
  // offered gives way to one that suits the address: 'btc_test' on the main network becomes
  // 'bitcoin'. The chain of a Ledger account wins even though 'polkadot' is not among the options.
  test.each([
    ['an EVM account', evm, '', 'testnet', undefined, 'sepolia_ethereum'],
    ['a chosen chain', evm, 'halvernDevelopment', 'testnet', undefined, 'halvernDevelopment'],
    [
      'a Bitcoin account on the main network',
      'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx',
      'btc_test',
      'mainnet',
      undefined,
      'bitcoin',
    ],
    ['a chain that is not offered', ada, 'polkadot', 'testnet', undefined, 'halvernDevelopment'],
    ['an account on a Ledger device', ada, '', 'testnet', 'polkadot', 'polkadot'],
  ])('of %s', (_case, address, chain, mode, ledgerChain, expected) => {
    const modes = { eth: mode, btc: mode };
    const options = getChainOptions(chainInfoMap, modes);
    expect(options).toHaveLength(3);
    expect(chooseChain({ chain, address, ledgerChain, options, modes, chainInfoMap })).toBe(expected);
  });

  test('of a transaction elsewhere is offered to a user who comes to see it', () => {
    const modes = { eth: 'testnet', btc: 'testnet' };
    // The third argument adds its chain to the usual three, which makes four, and so the choice of
    // 'polkadot' holds.
    const options = getChainOptions(chainInfoMap, modes, 'polkadot');
    const question = { chain: 'polkadot', address: ada, ledgerChain: undefined, options, modes, chainInfoMap };
    expect([options.length, chooseChain(question)]).toEqual([4, 'polkadot']);
  });
});

describe('the explorer', () => {
  const substrate = (slug: string, blockExplorer: string) =>
    ({ slug, substrateInfo: { blockExplorer } }) as unknown as ChainInfo;
  // One explorer address ends in a slash and the others don't; the links must come out with a
  // single slash either way. The scheme of 'hostile' isn't http or https, so it gets no link.
  const chainInfoMap = {
    polkadot: substrate('polkadot', 'https://polkadot.subscan.io'),
    aventus: substrate('aventus', 'https://aventus.example/'),
    ethereum: { slug: 'ethereum', evmInfo: { blockExplorer: 'https://etherscan.io' } } as unknown as ChainInfo,
    hostile: substrate('hostile', 'intent://steal'),
  };
  const swap = {
    type: 'swap',
    additionalInfo: { provider: { id: 'CHAIN_FLIP_MAINNET' }, depositChannelId: '7-Eth-2' },
  };

  // The swap has an empty hash and still gets a link, through its channel. An origin chain that is
  // 'gone' falls back to the entry's chain, but if that one is unknown too there is no link.
  // Neither is there for a hash without '0x'.
  test.each([
    [{}, 'https://polkadot.subscan.io/extrinsic/0x1'],
    [{ chain: 'aventus' }, 'https://aventus.example/transaction/0x1'],
    [{ chain: 'ethereum' }, 'https://etherscan.io/tx/0x1'],
    [
      { type: 'transfer.xcm', chain: 'ethereum', additionalInfo: { originalChain: 'polkadot' } },
      'https://polkadot.subscan.io/extrinsic/0x1',
    ],
    [
      { type: 'transfer.xcm', chain: 'ethereum', additionalInfo: { originalChain: 'gone' } },
      'https://etherscan.io/tx/0x1',
    ],
    [{ ...swap, extrinsicHash: '' }, 'https://scan.chainflip.io/channels/7-Eth-2'],
    [{ extrinsicHash: 'ab12' }, undefined],
    [{ chain: 'hostile' }, undefined],
    [{ chain: 'gone' }, undefined],
  ])('of %j', (fields, link) => {
    expect(getEntryLink(item(fields), chainInfoMap)).toBe(link);
  });
});
