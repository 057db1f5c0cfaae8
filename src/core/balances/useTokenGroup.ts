import { useChainAssets } from '@/core/assets/useChainAssets';
import { useAppSelector } from '@/core/store/store';
import { useLaterResult } from '../rendering/useLaterResult';
import { useSameFields } from '../rendering/useSameFields';
import { getTokenGroup } from './getTokenGroup';
import type { TokenGroupInfo } from './records';

const placeholder: TokenGroupInfo = {
  tokenGroupMap: {},
  sortedTokenGroups: [],
  sortedTokenSlugs: [],
  isComputing: true,
};

/** The groups of all listed tokens, whatever the chains. A lazy caller gets an empty placeholder first. */
export function useTokenGroup(_chainSlugs: string[], isLazy = false): TokenGroupInfo {
  // The whitelist is a new object each time.
  const chainAssetRegistry = useSameFields(useChainAssets().chainAssetRegistry);
  const assetSettingMap = useAppSelector(({ assetRegistry }) => assetRegistry.assetSettingMap);
  const chainStateMap = useAppSelector(({ chainStore }) => chainStore.chainStateMap);
  return useLaterResult(
    getTokenGroup,
    [chainAssetRegistry, assetSettingMap, chainStateMap],
    isLazy ? placeholder : undefined,
  );
}
