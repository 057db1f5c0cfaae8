/*
 * Checks what the buy screen offers, against one small table of tokens: who can receive, which
 * tokens are listed in what order, and which services are open. The fixtures hold just the fields
 * that these choices read, hence the casts.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainAsset, ChainInfo, ChainState } from '@/chain-registry/types';
import type { BuyableToken } from '@/core/messages/records/chains';
import { getBuyAccounts, getBuyTokens, getServiceItems } from './buyChoices';

const evm = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' } as WalletAccount;
const substrate = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY' } as WalletAccount;
/**
 * Its hash is that of `aleph` in the chain map below, so only the token of that network fits,
 * though the address is the same as above.
 */
const bound = { ...substrate, originGenesisHash: '0x01' };

/**
 * The network is the slug up to its first hyphen: `base-ETH` lies on `base`.
 */
const token = (
  slug: string,
  symbol: string,
  support: BuyableToken['support'],
  services = ['coinbase'],
): BuyableToken => ({
  slug,
  symbol,
  support,
  services,
  network: slug.split('-')[0]!,
});
const tokens = Object.fromEntries(
  [
    token('polkadot-DOT', 'DOT', 'SUBSTRATE'),
    token('aleph-AZERO', 'AZERO', 'SUBSTRATE', ['transak']),
    token('ethereum-ETH', 'ETH', 'ETHEREUM'),
    token('base-ETH', 'ETH', 'ETHEREUM'),
    token('moonbeam-DOT', 'DOT', 'ETHEREUM'),
    token('gone-X', 'X', 'ETHEREUM'),
  ].map((each) => [each.slug, each]),
);

// `DOT` belongs to a Substrate token and to an Ethereum one, so both accounts can receive it.
// `nothing` matches no token, which leaves the accounts without an Ethereum address. The entry
// `ALL` is expected in no case.
test.each([
  ['', [evm, substrate]],
  ['ETH', [evm]],
  ['polkadot-DOT', [substrate]],
  ['DOT', [evm, substrate]],
  ['nothing', [substrate]],
])('accounts for "%s"', (symbol, expected) => {
  expect(getBuyAccounts([{ address: 'ALL' }, evm, substrate], tokens, symbol)).toEqual(expected);
});

// Only `base` is switched on, so `base-ETH` leads and the others keep the order of the table.
// `gone-X` has no asset and must not turn up.
test.each([
  ['of switched-on chains first', evm, '', ['base-ETH', 'ethereum-ETH', 'moonbeam-DOT']],
  ['that the route names', evm, 'ETH', ['base-ETH', 'ethereum-ETH']],
  ['of the account’s kind', substrate, '', ['polkadot-DOT', 'aleph-AZERO']],
  ['of the one chain of an account', bound, '', ['aleph-AZERO']],
  ['without an account', null, '', []],
])('tokens %s', (_case, account, symbol, expected) => {
  const known = Object.keys(tokens).filter((slug) => slug !== 'gone-X');
  const assetRegistry = Object.fromEntries(
    known.map((slug) => [slug, { slug, assetType: 'NATIVE', name: slug } as ChainAsset]),
  );
  const chainInfoMap = { aleph: { slug: 'aleph', substrateInfo: { genesisHash: '0x01' } } as ChainInfo };
  const chainStateMap = { base: { active: true } as ChainState };
  const items = getBuyTokens({ tokens, assetRegistry, chainInfoMap, chainStateMap }, account, symbol);
  expect(items.map(({ slug }) => slug)).toEqual(expected);
});

test('a service that does not sell the token can’t be chosen', () => {
  // Without a slug the list is empty, not full of disabled services.
  const isOpen = (slug?: string) => getServiceItems(tokens, slug).map(({ disabled }) => !disabled);
  expect([isOpen('ethereum-ETH'), isOpen('aleph-AZERO'), isOpen()]).toEqual([[true], [false], []]);
});
