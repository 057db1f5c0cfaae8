import { BrowsersIcon, PlusIcon, XIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { getHost } from '@/base/links/getHost';
import { Button, SelectItem } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { getButtonIcon } from '@/components/getButtonIcon';
import { IconButton } from '@/components/icon-button/IconButton';
import type { ScreenProps } from '@/core/navigation/routes';
import type { BrowserTabEntry } from '@/core/store/records/browser';
import { closeAllTab, closeTab } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface BrowserTabsProps {
  activeTab: string | null;
  tabs: BrowserTabEntry[];
  navigation: ScreenProps<'BrowserTabsManager'>['navigation'];
  onClose: () => void;
  onPressTabItem: (tab: BrowserTabEntry) => void;
}

/** The open tabs. */
export function BrowserTabs({ activeTab, tabs, navigation, onClose, onPressTabItem }: BrowserTabsProps) {
  const { colorBgDefault } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.page, { backgroundColor: colorBgDefault }]}>
      {tabs.length === 0 && <EmptyList icon={BrowsersIcon} title={i18n.common.emptyBrowserTabsMessage} />}
      <View style={styles.list}>
        {tabs.map((tab) => (
          <View key={tab.id} style={styles.row}>
            <View style={styles.tab}>
              <SelectItem
                label={getHost(tab.url)}
                isSelected={tab.id === activeTab}
                onPress={() => onPressTabItem(tab)}
              />
            </View>
            <IconButton
              icon={XIcon}
              accessibilityLabel={i18n.common.close}
              onPress={() => dispatch(closeTab(tab.id))}
            />
          </View>
        ))}
      </View>
      <View style={styles.footer}>
        <Button type="ghost" disabled={tabs.length === 0} onPress={() => dispatch(closeAllTab())}>
          {i18n.common.closeAll}
        </Button>
        <Button
          type="ghost"
          accessibilityLabel={i18n.common.searchPlaceholder}
          icon={getButtonIcon(PlusIcon, 'bold', 'md')}
          onPress={() => navigation.navigate('BrowserSearch', { isOpenNewTab: true })}
        />
        <Button type="ghost" disabled={tabs.length === 0} onPress={onClose}>
          {i18n.common.done}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  tab: { flex: 1 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
});
