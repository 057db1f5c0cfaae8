import { CoinsIcon } from 'phosphor-react-native';
import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { getTokenLogo } from '@/components/logos';
import { EditableToggleRow } from '@/components/toggle-items/EditableToggleRow';
import { tokenSwitch } from '@/core/assets/tokenSwitch';
import { useChainAssets } from '@/core/assets/useChainAssets';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { filterTokens, isTokenVisible, listTokenFilters, searchTokens } from './tokenFilters';

/** The tokens of this build, to be shown and hidden, and the way to their details. */
export function CustomTokenSetting({ navigation }: ScreenProps<'CustomTokenSetting'>) {
  const { chainAssets } = useChainAssets({ isFungible: true });
  const settings = useAppSelector(({ assetRegistry }) => assetRegistry.assetSettingMap);
  const pending = useSyncExternalStore(tokenSwitch.subscribe, tokenSwitch.getPending);
  useEffect(() => tokenSwitch.settle((slug) => isTokenVisible(settings, slug)), [settings]);

  return (
    <FlatListScreen
      title={i18n.header.manageTokens}
      placeholder={i18n.placeholder.searchToken}
      autoFocus={false}
      onPressBack={() => navigation.goBack()}
      items={chainAssets}
      isShowListWrapper
      flatListStyle={styles.list}
      isShowFilterBtn
      filterOptions={listTokenFilters()}
      filterFunction={(tokens, filters) => filterTokens(tokens, filters, settings)}
      searchFunction={searchTokens}
      renderItem={({ item }) => (
        <EditableToggleRow
          logo={getTokenLogo(item.slug, item.originChain, 36)}
          name={item.symbol}
          isEnabled={ownValue(pending, item.slug)?.isOn ?? isTokenVisible(settings, item.slug)}
          isDisableSwitching={ownValue(pending, item.slug) !== undefined}
          onValueChange={() => void tokenSwitch.flip(item.slug, isTokenVisible(settings, item.slug))}
          edit={{
            label: i18n.header.tokenDetails,
            onPress: () => navigation.navigate('ConfigureToken', { tokenDetail: JSON.stringify(item) }),
          }}
        />
      )}
      renderListEmptyComponent={() => (
        <EmptyList
          icon={CoinsIcon}
          title={i18n.emptyScreen.tokenEmptyTitle}
          message={i18n.emptyScreen.tokenEmptyMessage}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 12 } });
