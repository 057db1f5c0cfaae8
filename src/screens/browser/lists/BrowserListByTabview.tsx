import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGetDAppList } from '@/core/store/useGetDAppList';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { BrowserListByCategory } from './BrowserListByCategory';
import { FakeSearchInput } from './FakeSearchInput';
import { ALL_CATEGORIES } from './findListItems';

/** All favourites or all published dApps, by category. */
export function BrowserListByTabview({ route, navigation }: ScreenProps<'BrowserListByTabview'>) {
  const { type } = route.params;
  const { dAppCategories = [] } = useGetDAppList().browserDApps;
  const tabs = [{ slug: ALL_CATEGORIES, name: i18n.common.all }, ...dAppCategories];
  const [focused, setFocused] = useState(ALL_CATEGORIES);
  /** Their lists keep their places. */
  const [visited, setVisited] = useState([ALL_CATEGORIES]);
  const show = (slug: string) => {
    setFocused(slug);
    if (!visited.includes(slug)) setVisited([...visited, slug]);
  };

  return (
    <SubScreenContainer
      navigation={navigation}
      title={type === 'BOOKMARK' ? i18n.browser.favorite : i18n.browser.recommended}
    >
      <FakeSearchInput style={styles.search} onPress={() => navigation.navigate('BrowserSearch')} />
      <View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
          {tabs.map(({ slug, name }) => (
            <TabTitle key={slug} name={name} isFocused={slug === focused} onPress={() => show(slug)} />
          ))}
        </ScrollView>
      </View>
      {visited.map((slug) => (
        <View key={slug} style={slug === focused ? styles.shown : styles.hidden}>
          <BrowserListByCategory category={slug} navigationType={type} />
        </View>
      ))}
    </SubScreenContainer>
  );
}

interface TabTitleProps {
  name: string;
  isFocused: boolean;
  onPress: () => void;
}

function TabTitle({ name, isFocused, onPress }: TabTitleProps) {
  const { colorPrimary, colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isFocused }}
      onPress={onPress}
      style={[styles.tab, { borderBottomColor: isFocused ? colorPrimary : 'transparent' }]}
    >
      <Typography.Text style={{ color: isFocused ? colorTextLight1 : colorTextLight4 }}>{name}</Typography.Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 10, marginHorizontal: 16 },
  tabs: { paddingHorizontal: 16, gap: 16, paddingVertical: 12 },
  tab: { paddingVertical: 6, borderBottomWidth: 2 },
  shown: { flex: 1 },
  hidden: { display: 'none' },
});
