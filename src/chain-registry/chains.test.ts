import * as chains from './chains';
import { _isCustomChain } from './keys';
import { ChainInfoMap } from './tables';
import type { ChainInfo } from './types';

function chain(slug: string): ChainInfo {
  const found = ChainInfoMap[slug];
  if (!found) throw new Error(`no chain ${slug}`);
  return found;
}

const polkadot = chain('polkadot');
const moonbeam = chain('moonbeam');
const astar = chain('astar');
const ethereum = chain('ethereum');
const bitcoin: ChainInfo = {
  ...polkadot,
  slug: 'bitcoin',
  substrateInfo: null,
  bitcoinInfo: { bitcoinNetwork: 'mainnet' },
};
const custom: ChainInfo = { ...ethereum, slug: 'custom-EVM-Local-1' };

test.each([
  ['prefix 0 is a prefix', chains._getChainSubstrateAddressPrefix(polkadot), 0],
  ['no prefix without a Substrate part', chains._getChainSubstrateAddressPrefix(ethereum), -1],
  ['no prefix without a chain', chains._getChainSubstrateAddressPrefix(undefined), -1],
  ['EVM chain id', chains._getEvmChainId(moonbeam), 1284],
  ['EVM chain id of a chain without an EVM part', chains._getEvmChainId(polkadot), 1],
  ['para id', chains._getSubstrateParaId(astar), 2006],
  ['para id of a relay chain', chains._getSubstrateParaId(polkadot), -1],
  ['a relay chain is no parachain', chains._isSubstrateParaChain(polkadot), false],
  ['parachain', chains._isSubstrateParaChain(astar), true],
  ['a parachain without an id does not count as one', chains._isSubstrateParaChain(chain('edgeware')), false],
  ['both sides: not purely EVM', chains._isPureEvmChain(moonbeam), false],
  ['both sides: EVM all the same', chains._isChainEvmCompatible(moonbeam), true],
  ['a Bitcoin chain has no side', chains._isSubstrateChain(bitcoin) || chains._isChainEvmCompatible(bitcoin), false],
  ['transfer type', chains._getXcmTransferType(polkadot, astar), 'RELAYCHAIN-PARACHAIN'],
  ['transfer type without a Substrate part', chains._getXcmTransferType(ethereum, astar), '-PARACHAIN'],
  ['native slug', chains._getChainNativeTokenSlug(moonbeam), 'moonbeam-NATIVE-GLMR'],
  ['native slug of a custom chain', chains._getChainNativeTokenSlug(custom), 'custom-custom-EVM-Local-1-NATIVE-ETH'],
  ['native slug of a Bitcoin chain', chains._getChainNativeTokenSlug(bitcoin), 'bitcoin-NATIVE-'],
  ['a chain not yet added counts as custom', _isCustomChain(''), true],
])('%s', (_, answer, expected) => {
  expect(answer).toBe(expected);
});

test('the native token of a chain without a record or without a side', () => {
  const none = { symbol: '', decimals: -1 };
  expect([undefined, bitcoin].map(chains._getChainNativeTokenBasicInfo)).toEqual([none, none]);
});

test('contract standards: the Wasm ones first', () => {
  const mixed: ChainInfo = { ...astar, evmInfo: ethereum.evmInfo };
  expect(chains._getNftTypesSupportedByChain(mixed)).toEqual(['PSP34', 'ERC721']);
  expect(chains._getTokenTypesSupportedByChain(mixed)).toEqual(['PSP22', 'ERC20']);
  expect(chains._getTokenTypesSupportedByChain(polkadot)).toEqual([]);
  expect(chains._checkSmartContractSupportByChain(mixed, 'ERC20')).toBe(false);
});

describe('block explorer', () => {
  const withExplorers = (substrate: string | null, evm: string | null): ChainInfo => ({
    ...moonbeam,
    substrateInfo: moonbeam.substrateInfo && { ...moonbeam.substrateInfo, blockExplorer: substrate },
    evmInfo: moonbeam.evmInfo && { ...moonbeam.evmInfo, blockExplorer: evm },
  });

  test.each([
    ['gets a slash', withExplorers('https://a.example', null), 'https://a.example/'],
    ['keeps its slash', withExplorers('https://a.example/', null), 'https://a.example/'],
    ['of the EVM side does not count beside a Substrate side', withExplorers(null, 'https://b.example'), undefined],
    [
      'of the EVM side alone',
      { ...withExplorers(null, 'https://b.example'), substrateInfo: null },
      'https://b.example/',
    ],
    ['of a missing chain', null, undefined],
  ])('%s', (_, record, expected) => {
    expect(chains._getBlockExplorerFromChain(record)).toBe(expected);
  });
});

describe('searches', () => {
  const map = { first: { ...ethereum, slug: 'first' }, polkadot, second: { ...ethereum, slug: 'second' } };
  const half = polkadot.substrateInfo?.genesisHash.slice(2, 34) ?? '';

  test('by EVM chain id: the first in map order, and nothing for 0', () => {
    expect(chains.findChainInfoByChainId(map, 1)?.slug).toBe('first');
    expect(chains.findChainInfoByChainId({ zero: { ...ethereum, evmInfo: null } }, 0)).toBeNull();
    expect(chains.findChainInfoByChainId(map, 999)).toBeNull();
  });

  test('by half a genesis hash, in any letter case', () => {
    expect(chains.findChainInfoByHalfGenesisHash(map, half.toUpperCase())?.slug).toBe('polkadot');
    expect(chains.findChainInfoByHalfGenesisHash(map, half.slice(1))).toBeNull();
    // A chain without a genesis hash must not match an empty text.
    expect(chains.findChainInfoByHalfGenesisHash(map, '')).toBeNull();
  });

  test('by a part of a genesis hash; among several chains the flag for EVM decides', () => {
    const evm = { ...moonbeam, substrateInfo: polkadot.substrateInfo };
    const find = chains.findNetworkJsonByGenesisHash;
    expect(find(map, `0x${half.toUpperCase()}`)).toBe(polkadot);
    expect(find({ evm, polkadot }, half)).toBe(polkadot);
    expect(find({ polkadot, evm }, half, true)).toBe(evm);
    expect(find({ evm, other: evm }, half)).toBeNull();
    expect(find(map, '')).toBeNull();
  });
});
