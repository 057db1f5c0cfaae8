import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface TabPage {
  slug: string;
  name: string;
}

export interface TabPagesProps {
  /** The first one is shown first. */
  tabs: readonly TabPage[];
  renderPage: (slug: string) => ReactNode;
}

/** A row of tabs above their pages. A page is made at its first visit, and then keeps its place. */
export function TabPages({ tabs, renderPage }: TabPagesProps) {
  const [visited, setVisited] = useState(() => tabs.slice(0, 1).map(({ slug }) => slug));
  const [focused, setFocused] = useState(visited[0]);
  const show = (slug: string) => {
    setFocused(slug);
    if (!visited.includes(slug)) setVisited([...visited, slug]);
  };
  return (
    <>
      <View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
          {tabs.map(({ slug, name }) => (
            <TabTitle key={slug} name={name} isFocused={slug === focused} onPress={() => show(slug)} />
          ))}
        </ScrollView>
      </View>
      {visited.map((slug) => (
        <View key={slug} style={slug === focused ? styles.shown : styles.hidden}>
          {renderPage(slug)}
        </View>
      ))}
    </>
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
      <Typography.Text style={[FontSemiBold, { color: isFocused ? colorTextLight1 : colorTextLight4 }]}>
        {name}
      </Typography.Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 16, gap: 16, paddingVertical: 12 },
  tab: { paddingVertical: 6, borderBottomWidth: 2 },
  shown: { flex: 1 },
  hidden: { display: 'none' },
});
