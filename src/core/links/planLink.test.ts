import { type LinkPlan, type LinkWallet, planLink } from './planLink';
import { readLink } from './readLink';

const open: LinkWallet = {
  isAppLocked: false,
  isGateOpen: true,
  isListEmpty: false,
  hasNoAccount: false,
  isAllAccount: false,
  addresses: ['ALL', '5Alice'],
  positionSlugs: ['DOT___native_staking___polkadot'],
  isChainInactive: (slug) => slug === 'polkadot',
};
const locked = { ...open, isAppLocked: true };
const busy = { ...open, isGateOpen: false };
const fresh = { ...busy, isListEmpty: true, hasNoAccount: true };

const earningList = 'quillet://home/main/earning/earning-list';
const position = 'quillet://home/main/earning/earning-position-detail?earningSlug=';
const earn = 'quillet://drawer/transaction-action/earning?slug=x';
const token = 'quillet://home/main/tokens/token-groups-detail?slug=DOT-Polkadot';
const preview = 'quillet://earning-preview?chain=polkadot';
const pools = 'quillet://earning-preview-pools?group=DOT';

const drop = { type: 'drop' };
const opens = (url: string, more: object = {}) => ({ type: 'open', url, ...more });
const polkadot = { slug: 'polkadot', tokenSlug: 'DOT-Polkadot' };

it.each<[string, string, LinkWallet, object]>([
  ['a former staking page', 'quillet://home/main/staking/staking-balances', locked, opens(earningList)],
  ['a position of the account', `${position}DOT___native_staking___polkadot`, open, { type: 'open' }],
  ['a position of another account', `${position}KSM`, open, opens(earningList, { needsAllAccounts: true })],
  [
    'the same while locked: the account stays',
    `${position}KSM`,
    locked,
    opens(earningList, { needsAllAccounts: false }),
  ],
  [
    'an unknown position in the view of all accounts',
    `${position}KSM`,
    { ...open, isAllAccount: true },
    opens(earningList, { needsAllAccounts: false }),
  ],
  ['a preview of pools while locked', pools, locked, opens(pools)],
  ['an earning transaction', earn, open, opens(earn, { isArrival: true })],
  ['an earning transaction while locked', earn, locked, drop],
  ['an earning transaction without accounts', earn, fresh, { type: 'goHome' }],
  ['a token on a chain that is off', token, open, opens(token, { inactiveChain: polkadot })],
  ['a token while locked: the chain stays off', token, locked, drop],
  ['a token while a request waits', token, busy, drop],
  ['a token on an unknown chain', 'quillet://home/main/tokens?slug=A-constructor', open, { inactiveChain: undefined }],
  ['a preview for somebody without accounts', preview, fresh, opens(preview)],
  ['a preview while locked', preview, locked, drop],
  ['a link for an own account', 'quillet://home?wc=1&address=5Alice', open, { address: '5Alice' }],
  ['a link for another account', 'quillet://home?wc=1&address=5Bob', open, { address: 'ALL' }],
  ['a link for an account while locked', 'quillet://home?wc=1&address=5Alice', locked, drop],
])('%s', (_, url, wallet, expected) => {
  expect(planLink(readLink(url), wallet)).toMatchObject<Partial<LinkPlan>>(expected);
});

it('shows public offers while locked, but not for the account that the link names', () => {
  const url = 'quillet://earning-preview-pools?wc=1&address=5Alice';
  expect(planLink(readLink(url), locked)).toEqual(opens(url));
});
