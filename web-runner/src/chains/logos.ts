import { ownValue } from '@/base/ownValue';
import { _isNativeToken } from '@/chain-registry/assets';
import { _isCustomAsset } from '@/chain-registry/keys';
import type { AssetRegistry, MultiChainAssetMap } from '@/chain-registry/types';
import type { LogoMap } from '@/core/messages/records/chains';

/** The logos that come with the wallet: the service for pictures has none for its own networks. */

/** A white drawing on a coloured disc, in a box of 56. */
interface Drawing {
  colour: string;
  /** Filled. */
  shape?: string;
  /** Drawn with a pen. */
  lines?: string;
}

const bitcoin: Drawing = {
  colour: '#F7931A',
  lines: 'M21 17h9a5.5 5.5 0 0 1 0 11h-9zM21 28h11a5.5 5.5 0 0 1 0 11H21zM25 12v5M31 12v5M25 39v5M31 39v5',
};
const ether: Drawing = { colour: '#627EEA', shape: 'M28 9 16 29l12 7 12-7zM28 47 16 32l12 7 12-7z' };
const dollar: Drawing = {
  colour: '#2775CA',
  lines:
    'M35 21.5C34 18.5 31 17 28 17c-4 0-7 2-7 5.5S24 28 28 28s7 2 7 5.5S32 39 28 39c-3 0-6-1.5-7-4.5M28 12v5M28 39v5',
};
const tether: Drawing = {
  colour: '#26A17B',
  lines: 'M17 16h22M28 16v27M28 24c-8 0-13 1.5-13 3.5S20 31 28 31s13-1.5 13-3.5S36 24 28 24',
};
const orva: Drawing = { colour: '#004BFF', lines: 'M28 14a14 14 0 1 0 0 28 14 14 0 1 0 0-28M22 36 38 16' };
const halvern: Drawing = { colour: '#5B3FD6', lines: 'M20 16v24M36 16v24M20 28h16' };

/** By symbol, as this build's tokens have them. */
const ofTokens: Readonly<Record<string, Drawing>> = {
  BTC: bitcoin,
  tBTC: bitcoin,
  HBTC: bitcoin,
  ETH: ether,
  HETH: ether,
  USDC: dollar,
  HUSDC: dollar,
  USDT: tether,
  HUSDT: tether,
  ORVAerc20: orva,
  HORVA: orva,
};

const ofChains: Readonly<Record<string, Drawing>> = {
  halvern,
  halvernDevelopment: halvern,
  bitcoin,
  btc_test: bitcoin,
  ethereum: ether,
  sepolia_ethereum: ether,
};

const ownGroups: readonly string[] = ['ETH-Ethereum', 'USDC-USDCoin', 'USDT-Tether'];

function toAddress({ colour, shape = '', lines = '' }: Drawing): string {
  const picture =
    `<svg xmlns="http://www.w3.org/2000/svg" width="168" height="168" viewBox="0 0 56 56">` +
    `<circle cx="28" cy="28" r="28" fill="${colour}"/><path d="${shape}" fill="#fff"/>` +
    `<path d="${lines}" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
  return `data:image/svg+xml;base64,${btoa(picture)}`;
}

export const readChainLogos = (): LogoMap =>
  Object.fromEntries(Object.entries(ofChains).map(([slug, drawing]) => [slug, toAddress(drawing)]));

/** By slug in lower case, token groups too. */
export function readAssetLogos(assets: AssetRegistry, groups: MultiChainAssetMap): LogoMap {
  const tokens = Object.values(assets).flatMap((asset): [string, Drawing | undefined][] => {
    // Whoever writes a contract chooses its symbol: what the user has added gets nobody else's logo.
    const ofChain = _isCustomAsset(asset.slug) ? undefined : ownValue(ofChains, asset.originChain);
    return ofChain
      ? [[asset.slug, ownValue(ofTokens, asset.symbol) ?? (_isNativeToken(asset) ? ofChain : undefined)]]
      : [];
  });
  const groupRows = ownGroups.map((slug): [string, Drawing | undefined] => [
    slug,
    ownValue(ofTokens, groups[slug]?.symbol ?? ''),
  ]);
  return Object.fromEntries(
    [...tokens, ...groupRows].flatMap(([slug, drawing]) => (drawing ? [[slug.toLowerCase(), toAddress(drawing)]] : [])),
  );
}
