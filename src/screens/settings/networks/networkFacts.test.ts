/*
 * Checks the text for a chain's types, the choice of key for a new provider, and which page
 * addresses are accepted.
 */
import type { ChainInfo } from '@/chain-registry/types';
import { getChainTypeText, isPageAddress, parseProviders } from './networkFacts';

test.each<[Partial<ChainInfo>, string]>([
  [{ substrateInfo: {} as ChainInfo['substrateInfo'], evmInfo: {} as ChainInfo['evmInfo'] }, 'Substrate, EVM'],
  [{ bitcoinInfo: { bitcoinNetwork: 'testnet' } }, 'Bitcoin'],
])('%j is of the type %s', (chain, text) => {
  expect(getChainTypeText({ substrateInfo: null, evmInfo: null, ...chain } as ChainInfo)).toBe(text);
});

// The count of custom keys is the first candidate. In the last case one custom key gives 1, but
// 'custom-provider-1' is taken, so the search goes on to 2.
test.each([
  ['the first of the user', { Listed: 'wss://a' }, 'custom-provider-0'],
  ['the second one', { Listed: 'wss://a', 'custom-provider-0': 'wss://b' }, 'custom-provider-1'],
  ['one after a gap', { 'custom-provider-1': 'wss://b' }, 'custom-provider-2'],
])('a new provider takes nobody its place: %s', (_, providers, key) => {
  expect(parseProviders('wss://new', providers)).toEqual({
    newProviderKey: key,
    newProviders: { ...providers, [key]: 'wss://new' },
  });
});

test.each([
  ['', true],
  ['https://blocks.example', true],
  ['abc', false],
])('the page "%s": %s', (address, isSound) => {
  expect(isPageAddress(address)).toBe(isSound);
});
