/*
 * Checks three lookups over one small chain map: which chains fit an account or address, which
 * token is native to a chain, and how chains are joined with their state. The four chains cover
 * the distinctions these make: Substrate alone, Substrate with an EVM part, EVM alone and neither.
 * The expected lists follow the order of the map's keys.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { AssetRegistry, ChainAsset, ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { getChainInfoWithState } from './getChainInfoWithState';
import { getChainSlugs } from './getChainSlugs';
import { getNativeTokenSlug } from './getNativeTokenSlug';

const chain = (slug: string, parts: object, chainStatus = 'ACTIVE') =>
  ({ slug, chainStatus, evmInfo: null, substrateInfo: null, ...parts }) as ChainInfo;
/**
 * ethereum is the one out of operation. bitcoin has neither part and therefore counts among the
 * non-EVM chains.
 */
const chains: ChainInfoMap = {
  polkadot: chain('polkadot', { substrateInfo: { genesisHash: '0x91b1', symbol: 'DOT', decimals: 10 } }),
  moonbeam: chain('moonbeam', { substrateInfo: { genesisHash: '0xfe58' }, evmInfo: {} }),
  ethereum: chain('ethereum', { evmInfo: { symbol: 'ETH', decimals: 18 } }, 'STOPPED'),
  bitcoin: chain('bitcoin', {}),
};

const evm = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', type: 'ethereum' } as const;
/**
 * The hash is moonbeam's, which ties this account to that chain alone.
 */
const bound = { address: '5GrwvaEF', type: 'sr25519', originGenesisHash: '0xfe58' } as const;
const all = ['polkadot', 'moonbeam', 'ethereum', 'bitcoin'];

// A given address wins over the current account: with the bound account current, the EVM address
// still gets both EVM chains. An address that no account has is judged by its form.
test.each<[string, WalletAccount | null, string | undefined, string[]]>([
  ['no account', null, undefined, all],
  ['the entry for all accounts', { address: 'ALL' }, undefined, all],
  ['a current EVM account', evm, undefined, ['moonbeam', 'ethereum']],
  ['a current Substrate account', { address: '5x', type: 'ed25519' }, undefined, ['polkadot', 'bitcoin']],
  ['a current account bound to one chain', bound, undefined, ['moonbeam']],
  ['an account bound to one chain', evm, bound.address, ['moonbeam']],
  ['an EVM address', bound, evm.address, ['moonbeam', 'ethereum']],
  ['an address of nobody', evm, '5xyz', ['polkadot', 'bitcoin']],
  ['the address "ALL"', evm, 'ALL', all],
])('the chains of %s', (_, currentAccount, address, expected) => {
  expect(getChainSlugs(chains, [evm, bound], currentAccount, address)).toEqual(expected);
});

test('native tokens, also of chains that do not name theirs', () => {
  const asset = (slug: string, assetType: string) => [slug, { slug, originChain: 'bitcoin', assetType } as ChainAsset];
  // RUNE comes first, so a lookup that ignored the asset's type would give the wrong slug.
  const assets: AssetRegistry = Object.fromEntries([
    asset('bitcoin-LOCAL-RUNE', 'LOCAL'),
    asset('bitcoin-NATIVE-BTC', 'NATIVE'),
  ]);
  const slugOf = (slug: string, registry = assets) => getNativeTokenSlug(chains[slug] as ChainInfo, registry);
  expect([slugOf('polkadot'), slugOf('bitcoin'), slugOf('bitcoin', {})]).toEqual([
    'polkadot-NATIVE-DOT',
    'bitcoin-NATIVE-BTC',
    '',
  ]);
});

test('chains with their state; those out of operation only on request', () => {
  // moonbeam and bitcoin have no state here and are listed all the same.
  const states = { polkadot: { slug: 'polkadot', active: true, currentProvider: 'A' } };
  const listed = getChainInfoWithState(chains, states, true);
  expect(Object.keys(listed)).toEqual(['polkadot', 'moonbeam', 'bitcoin']);
  expect(listed['polkadot']).toMatchObject({ active: true, chainStatus: 'ACTIVE' });
  expect(Object.keys(getChainInfoWithState(chains, states, false))).toEqual(all);
});
