import { findLogo } from './findLogo';

const maps = {
  chainLogoMap: { polkadot: 'chain', default: 'chain-default' },
  assetLogoMap: { dot: 'asset', empty: '', default: 'asset-default', other: 'asset-other' },
};

test.each([
  [{ token: 'dot', network: 'polkadot' }, 'asset'],
  [{ network: 'polkadot' }, 'chain'],
  [{ token: 'DOT' }, 'asset-default'],
  [{ token: 'empty', defaultLogoKey: 'other' }, 'asset-other'],
  [{ network: 'constructor' }, 'chain-default'],
  [{ token: 'dott', defaultLogoKey: 'none' }, undefined],
  [{}, undefined],
])('the logo for %p is %p', (keys, logo) => {
  expect(findLogo(maps, { defaultLogoKey: 'default', ...keys })).toBe(logo);
});
