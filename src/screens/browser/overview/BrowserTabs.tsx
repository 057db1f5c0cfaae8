import { BrowsersIcon, HouseSimpleIcon, MagnifyingGlassIcon, PlusIcon } from 'phosphor-react-native';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { getButtonIcon } from '@/components/getButtonIcon';
import { IconButton } from '@/components/icon-button/IconButton';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import type { BrowserTabEntry } from '@/core/store/records/browser';
import { closeAllTab } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TabCard } from './TabCard';

export interface BrowserTabsProps {
  activeTab: string | null;
  tabs: BrowserTabEntry[];
  navigation: ScreenProps<'BrowserTabsManager'>['navigation'];
  onClose: () => void;
  onPressTabItem: (tab: BrowserTabEntry) => void;
}

/** The open tabs, side by side. */
export function BrowserTabs({ activeTab, tabs, navigation, onClose, onPressTabItem }: BrowserTabsProps) {
  const { colorBgDefault, colorBgSecondary, colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  const goHome = useGoHome();
  const bright = { color: colorTextLight1 };
  const isEmpty = tabs.length === 0;
  const openNewTab = () => navigation.navigate('BrowserSearch', { isOpenNewTab: true });

  return (
    <View style={[styles.page, { backgroundColor: colorBgDefault }]}>
      <View style={styles.header}>
        <TouchableOpacity
          accessibilityRole="button"
          onPress={isEmpty ? openNewTab : () => navigation.navigate('BrowserSearch')}
          style={[styles.search, { backgroundColor: colorBgSecondary }]}
        >
          <Icon phosphorIcon={MagnifyingGlassIcon} size="sm" iconColor={colorTextLight4} />
          <Typography.Text ellipsis style={[styles.searchText, { color: colorTextLight4 }]}>
            {i18n.common.searchPlaceholder}
          </Typography.Text>
        </TouchableOpacity>
        <IconButton icon={HouseSimpleIcon} accessibilityLabel={i18n.common.backToHome} onPress={goHome} />
      </View>
      {isEmpty ? (
        <EmptyList icon={BrowsersIcon} title={i18n.common.emptyBrowserTabsMessage} />
      ) : (
        <ScrollView style={styles.page} contentContainerStyle={styles.grid}>
          {tabs.map((tab) => (
            <TabCard key={tab.id} tab={tab} isActive={tab.id === activeTab} onPress={() => onPressTabItem(tab)} />
          ))}
        </ScrollView>
      )}
      <View style={styles.footer}>
        <Button
          type="ghost"
          size="sm"
          externalTextStyle={bright}
          disabled={isEmpty}
          onPress={() => dispatch(closeAllTab())}
        >
          {i18n.common.closeAll}
        </Button>
        <Button
          type="ghost"
          size="sm"
          externalTextStyle={bright}
          accessibilityLabel="New tab"
          icon={getButtonIcon(PlusIcon, 'bold', 'md')}
          onPress={openNewTab}
        />
        <Button type="ghost" size="sm" externalTextStyle={bright} disabled={isEmpty} onPress={onClose}>
          {i18n.common.done}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, paddingRight: 8, paddingVertical: 4 },
  search: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 20,
    paddingHorizontal: 12,
  },
  searchText: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 8 },
});
