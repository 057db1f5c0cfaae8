import { ownValue } from '@/base/ownValue';
import { _isCustomAsset } from '@/chain-registry/keys';
import type { AssetSettingMap, ChainAsset } from '@/chain-registry/types';
import { i18n } from '@/i18n/i18n';

export const listTokenFilters = () => [
  { label: i18n.filterOptions.enabledTokens, value: 'enabled' },
  { label: i18n.filterOptions.disabledTokens, value: 'disabled' },
  { label: i18n.filterOptions.customTokens, value: 'custom' },
];

/** A token without a setting is hidden. */
export const isTokenVisible = (settings: AssetSettingMap, slug: string): boolean =>
  ownValue(settings, slug)?.visible ?? false;

/** Those that match any of the chosen filters. */
export function filterTokens(tokens: ChainAsset[], filters: string[], settings: AssetSettingMap): ChainAsset[] {
  if (filters.length === 0) return tokens;
  return tokens.filter(
    ({ slug }) =>
      filters.includes(isTokenVisible(settings, slug) ? 'enabled' : 'disabled') ||
      (filters.includes('custom') && _isCustomAsset(slug)),
  );
}

export const searchTokens = (tokens: ChainAsset[], searchText: string): ChainAsset[] =>
  tokens.filter(({ symbol }) => symbol.toLowerCase().includes(searchText.toLowerCase()));
