import * as assets from './assets';
import {
  _generateCustomProviderKey,
  _getOriginChainOfAsset,
  _isCustomAsset,
  _isCustomProvider,
  _isNativeTokenBySlug,
} from './keys';
import type { ChainAsset } from './types';

const token: ChainAsset = {
  originChain: 'polkadot',
  slug: 'polkadot-NATIVE-DOT',
  name: 'Polkadot',
  symbol: 'DOT',
  decimals: 10,
  priceId: 'polkadot',
  minAmount: null,
  assetType: 'NATIVE',
  metadata: null,
  multiChainAsset: null,
  hasValue: true,
  icon: '',
};
const checksummed = '0x02A6DeC99B2Ca768D638fcD87A96F6069F91287c';
const contract = (contractAddress: string, more: Partial<ChainAsset> = {}): ChainAsset => ({
  ...token,
  assetType: 'ERC20',
  metadata: { contractAddress },
  ...more,
});

test.each([
  ['polkadot-NATIVE-DOT', 'polkadot'],
  ['moonbeam-ERC20-stDOT-0xbc7E02c4178a7dF7d3E564323a5c359dc96C4db4', 'moonbeam'],
  ['polkadot', 'polkadot'],
  ['custom-ethereum-ERC20-ABC-0x02A6', 'ethereum'],
  ['custom-custom-EVM-Local-1-NATIVE-ETH', 'custom-EVM-Local-1'],
  ['custom-custom-EVM-Local-1-ERC20-ABC-0x02A6', 'custom-EVM-Local-1'],
  ['custom-custom-EVM-Local-rest', 'custom-EVM-Local'],
  ['', ''],
])('the chain of "%s" is "%s"', (slug, chain) => {
  expect(_getOriginChainOfAsset(slug)).toBe(chain);
});

test.each([
  ['an empty asset slug is custom', _isCustomAsset(''), true],
  ['an empty provider key is not', _isCustomProvider(''), false],
  ['a new provider key is', _isCustomProvider(_generateCustomProviderKey(0)), true],
  ['NATIVE inside a symbol counts', _isNativeTokenBySlug('astar-LOCAL-xNATIVEx'), true],
  ['letter case counts', _isNativeTokenBySlug('astar-native-ASTR'), false],
  ['decimals of an NFT collection', assets._getAssetDecimals({ ...token, decimals: null }), 0],
  ['decimals of a missing token', assets._getAssetDecimals(undefined), 0],
  ['no least amount', assets._getTokenMinAmount(token), '0'],
  ['no asset id', assets._getTokenOnChainAssetId(token), '-1'],
  ['an unknown type counts as fungible', assets._isAssetFungibleToken({ ...token, assetType: 'NEW' as 'LOCAL' }), true],
  ['type UNKNOWN does not', assets._isAssetFungibleToken({ ...token, assetType: 'UNKNOWN' }), false],
  ['shielded asset', assets._isMantaZkAsset({ ...token, originChain: 'calamari', symbol: 'zkKMA' }), true],
  ['zk symbol elsewhere', assets._isMantaZkAsset({ ...token, symbol: 'zkKMA' }), false],
  ['native tokens move by EVM', assets._isTokenTransferredByEvm(token), true],
  [
    'unless they must not',
    assets._isTokenTransferredByEvm({ ...token, metadata: { disableEvmTransfer: true } }),
    false,
  ],
  ['local tokens do not', assets._isTokenTransferredByEvm({ ...token, assetType: 'LOCAL' }), false],
  ['unless they have a contract', assets._isTokenTransferredByEvm(contract(checksummed, { assetType: 'LOCAL' })), true],
])('%s', (_, answer, expected) => {
  expect(answer).toBe(expected);
});

test.each([
  ['letter case of Ethereum addresses', contract(checksummed), contract(checksummed.toLowerCase()), true],
  ['letter case of other addresses', contract('5Abc'), contract('5abc'), false],
  ['two tokens without a contract', token, token, false],
  ['one contract on two chains', contract(checksummed), contract(checksummed, { originChain: 'astar' }), false],
  ['one contract as two types', contract(checksummed), contract(checksummed, { assetType: 'ERC721' }), false],
])('same contract token: %s', (_, one, other, expected) => {
  expect(assets._isEqualSmartContractAsset(one, other)).toBe(expected);
});
