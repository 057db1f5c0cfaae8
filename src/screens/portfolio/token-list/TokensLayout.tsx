/*
 * Lays out a token list with a fading head, a first row of actions and a fixed copy of that row.
 * `usePagedItems` cuts the items to the pages reached so far, and the end of the list asks it for
 * more. Scroll events go to `useHeaderAnimation`, whose styles move the head, the row and the bar
 * from one shared offset. With no items, the list gives way to a spinner or to an empty message
 * that can still be pulled down to refresh.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { CoinsIcon } from 'phosphor-react-native';
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { ActivityIndicator } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { tokenItem, tokenItemMarginBottom } from '@/components/listSizes';
import { i18n } from '@/i18n/i18n';
import { RefreshControl } from '@/platform/refresh-control';
import { ColorMap } from '@/theme/colorMap';
import { STATUS_BAR_HEIGHT } from '@/theme/sharedStyles';
import { useHeaderAnimation } from './useHeaderAnimation';
import { usePagedItems } from './usePagedItems';
import { useRefreshBalances } from './useRefreshBalances';

/**
 * The full step from one row to the next, margin included. The row of actions has this as its
 * height, and token rows must add up to it as well.
 */
const ROW_LENGTH = tokenItem + tokenItemMarginBottom;
/**
 * Lets the list place rows without measuring them: index 3 starts at three times `ROW_LENGTH`. A
 * row of another height would make these positions wrong, and with them the choice of rows to
 * draw.
 */
const getItemLayout = (_: unknown, index: number) => ({ length: ROW_LENGTH, offset: ROW_LENGTH * index, index });

/** They come with the list, the others while it scrolls. */
export const FIRST_ROWS = 12;

/** Marks the place of the row with the list's actions among the items. */
const actionsRow = { slug: null };

/**
 * The slug serves as the list key, so it must be unique among the items.
 */
export interface TokensLayoutProps<Item extends { slug: string }> {
  items: Item[];
  /**
   * The index counts the row of actions where there is one: the first token then comes with 1, not
   * 0. `FIRST_ROWS` counts the same way, so 12 rows mean the actions and eleven tokens.
   */
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** Fades out while the list scrolls. */
  layoutHeader: ReactElement;
  /** The first row; it stays at the top when it has scrolled out. */
  listActions?: ReactElement;
  stickyBackground?: [top: string, bottom: string];
  layoutFooter?: ReactElement;
  /**
   * Matters only while `items` is empty; a list that has rows stays in view during loading.
   */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A list of tokens below a head, to be pulled down for new balances. */
export function TokensLayout<Item extends { slug: string }>({
  items,
  renderItem,
  layoutHeader,
  listActions,
  stickyBackground,
  layoutFooter,
  loading = false,
  style,
}: TokensLayoutProps<Item>) {
  const { shownItems, showMore } = usePagedItems(items);
  const { isRefreshing, refresh } = useRefreshBalances();
  // All three styles follow one offset. At 214 the row of actions is half faded and has moved up
  // by 20; at 218 it is gone, and only then does the bar begin to appear. At 219 the bar has
  // opacity 0.5 and zIndex 50, at 220 it is complete.
  const { onScroll, headerStyle, actionsStyle, fixedBarStyle } = useHeaderAnimation();
  const refreshControl = (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={refresh}
      tintColor={ColorMap.light}
      colors={[ColorMap.light]}
      progressBackgroundColor={ColorMap.dark2}
    />
  );

  // This return must stay below the hooks, which have to run in the same order in each render. The
  // head is drawn here without its animated style, as this view reports no scrolling.
  if (items.length === 0) {
    return loading ? (
      <View style={[styles.layout, styles.loading, style]}>
        <ActivityIndicator size={40} />
      </View>
    ) : (
      <ScrollView
        style={[styles.layout, style]}
        contentContainerStyle={styles.emptyContent}
        refreshControl={refreshControl}
      >
        <View style={[styles.sideSpace, styles.fullWidth]}>{layoutHeader}</View>
        <View style={[styles.sideSpace, styles.actions]}>{listActions}</View>
        <EmptyList
          icon={CoinsIcon}
          title={i18n.emptyScreen.tokenEmptyTitle}
          message={i18n.emptyScreen.tokenEmptyMessageV2}
        />
        {layoutFooter}
      </ScrollView>
    );
  }

  // The `listActions` element is mounted twice, in the bar and in the first row. State kept inside
  // it would exist once per copy, so what both should show has to come from outside.
  return (
    <View style={[styles.layout, style]}>
      {listActions && (
        // Below the list until it is seen, where it takes no touches. Screen readers find the row in the list.
        <Animated.View aria-hidden style={[styles.fixedBar, styles.sideSpace, fixedBarStyle]}>
          {stickyBackground && (
            <LinearGradient colors={stickyBackground} locations={[0, 0.5]} style={styles.fixedBarGradient} />
          )}
          {listActions}
        </Animated.View>
      )}
      <Animated.FlatList<Item | typeof actionsRow>
        data={listActions ? [actionsRow, ...shownItems] : shownItems}
        keyExtractor={({ slug }) => slug ?? ''}
        renderItem={({ item, index }) =>
          item.slug === null ? (
            <Animated.View style={[styles.actions, actionsStyle]}>{listActions}</Animated.View>
          ) : (
            renderItem({ item, index })
          )
        }
        ListHeaderComponent={<Animated.View style={headerStyle}>{layoutHeader}</Animated.View>}
        ListFooterComponent={layoutFooter}
        contentContainerStyle={styles.sideSpace}
        getItemLayout={getItemLayout}
        initialNumToRender={FIRST_ROWS}
        maxToRenderPerBatch={12}
        windowSize={12}
        removeClippedSubviews
        onEndReached={showMore}
        onEndReachedThreshold={0.7}
        onScroll={onScroll}
        scrollEventThrottle={16}
        refreshControl={refreshControl}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      />
    </View>
  );
}

/**
 * `fixedBar` clips its content, so of the 600 high gradient only the strip behind the bar is seen.
 */
const styles = StyleSheet.create({
  layout: { flex: 1 },
  loading: { alignItems: 'center', justifyContent: 'center' },
  sideSpace: { paddingHorizontal: 16 },
  fullWidth: { width: '100%' },
  emptyContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  actions: { width: '100%', height: ROW_LENGTH, justifyContent: 'center' },
  fixedBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: ColorMap.backgroundDefault,
  },
  // The screen's own gradient begins above its header.
  fixedBarGradient: { position: 'absolute', top: -2 * STATUS_BAR_HEIGHT - 40, left: 0, right: 0, height: 600 },
});
