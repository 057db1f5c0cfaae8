/*
 * Runs the choice of tokens and the question of switching over one small set of tables. The pairs
 * are made from short strings, and the tables hold just the fields that the code under test reads,
 * hence the casts. Tokens are compared as slugs joined by spaces, so their order counts too.
 */
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import { canSwitchPair, getSwapChoices } from './swapChoices';

const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const substrate = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bitcoin = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

/**
 * GONE has no asset and drops out on both sides. ASTR's chain is not in the chain map, so it is
 * offered only while no account is set. HDX is expected to be missing among DOT's targets.
 */
const pairs = ['DOT ETH', 'DOT HDX', 'ETH DOT', 'ETH USDC', 'DOT USDC', 'ETH GONE', 'GONE ETH', 'ASTR DOT'];
const tables = {
  swapPairs: pairs.map((pair) => {
    const [from = '', to = ''] = pair.split(' ');
    return { slug: `${from}___${to}`, from, to };
  }),
  assetRegistry: Object.fromEntries(
    [
      ['DOT', 'polkadot', 'Dots'],
      ['ETH', 'ethereum'],
      ['USDC', 'ethereum'],
      ['HDX', 'hydradx_main'],
      ['ASTR', 'no-such-chain'],
    ].map(([slug = '', originChain, multiChainAsset]) => [slug, { slug, originChain, multiChainAsset }]),
  ) as unknown as AssetRegistry,
  chainInfoMap: {
    polkadot: { slug: 'polkadot', evmInfo: null },
    ethereum: { slug: 'ethereum', evmInfo: {} },
  } as unknown as ChainInfoMap,
};
const choose = (from: string, fromTokenSlug = '', toTokenSlug = '', group?: string) =>
  getSwapChoices({ from, fromTokenSlug, toTokenSlug }, tables, group);
const slugs = (tokens: { slug: string }[]) => tokens.map(({ slug }) => slug).join(' ');

// In the third row the EVM account can't give DOT, so ETH takes its place; USDC is among ETH's
// targets and stays. In the fourth, ETH can't be swapped for itself, and the first target, DOT,
// steps in.
test.each([
  // The account, the picks, the group; what can be given and received, and the pair.
  ['', '', '', undefined, 'DOT ETH ASTR', 'ETH USDC', 'DOT___ETH'],
  [substrate, '', 'USDC', undefined, 'DOT', 'ETH USDC', 'DOT___USDC'],
  [evm, 'DOT', 'USDC', undefined, 'ETH', 'DOT USDC', 'ETH___USDC'],
  [evm, 'ETH', 'ETH', undefined, 'ETH', 'DOT USDC', 'ETH___DOT'],
  [substrate, '', '', 'Dots', 'DOT', 'ETH USDC', 'DOT___ETH'],
  [substrate, 'DOT', 'ETH', 'ETH', '', '', undefined],
  [bitcoin, 'DOT', 'ETH', undefined, '', '', undefined],
])('%p with %p to %p of %p', (from, fromToken, toToken, group, sources, targets, pair) => {
  const choices = choose(from, fromToken, toToken, group);
  expect([slugs(choices.sources), slugs(choices.targets), choices.pair?.slug]).toEqual([sources, targets, pair]);
});

// USDC starts no pair, so the second row fails without an account; the last two fail because the
// account doesn't fit the target's chain.
test.each([
  ['', 'DOT', 'ETH', true],
  ['', 'DOT', 'USDC', false],
  [substrate, 'DOT', 'ETH', false],
  [evm, 'ETH', 'DOT', false],
])('%p can switch %p and %p: %p', (from, fromToken, toToken, canSwitch) => {
  expect(canSwitchPair(choose(from, fromToken, toToken), from, tables)).toBe(canSwitch);
});
