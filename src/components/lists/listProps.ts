import type { ReactElement } from 'react';
import type { RefreshControlProps, StyleProp, ViewStyle } from 'react-native';

/** What a row is drawn from. */
export interface RowRecord<Item> {
  item: Item;
  /** The row's place in its list, or in its section. */
  index: number;
}

export interface Section<Item> {
  title: string;
  data: Item[];
}

export interface Grouping<Item> {
  /** The title of the item's section. */
  groupBy: (item: Item) => string;
  sortSection?: (a: Section<Item>, b: Section<Item>) => number;
  renderSectionHeader: (row: { section: Section<Item> }) => ReactElement | null;
}

/** Rows of a known height: `offset` is where the row begins. */
export type GetItemLayout = (data: unknown, index: number) => { length: number; offset: number; index: number };

/** What both paged lists take. */
export interface LazyListProps<Item> {
  items: Item[];
  searchString?: string;
  /** Called with the empty text too. */
  searchFunction?: (items: Item[], searchString: string) => Item[];
  filterFunction?: (items: Item[], filters: string[]) => Item[];
  selectedFilters?: string[];
  renderItem: (row: RowRecord<Item>) => ReactElement | null;
  /** Drawn in place of the list when nothing is left. */
  renderListEmptyComponent: (searchString: string) => ReactElement | null;
  loading?: boolean;
  /** Of `@/platform/refresh-control`. */
  refreshControl?: ReactElement<RefreshControlProps>;
  getItemLayout?: GetItemLayout;
  /**
   * For rows without any state: those of other items are reused, which answers a search sooner. With `getItemLayout`
   * they must all have one height, and the answer comes sooner still.
   */
  reusesRows?: boolean;
}

export interface LazyFlatListProps<Item> extends LazyListProps<Item> {
  sortFunction?: (a: Item, b: Item) => number;
  numberColumns?: number;
  /** Style of the content; a grid has its own. */
  flatListStyle?: StyleProp<ViewStyle>;
  /** Draws the rows on a dark panel. */
  isShowListWrapper?: boolean;
}

export interface LazySectionListProps<Item> extends LazyListProps<Item> {
  sortItemFunction?: (a: Item, b: Item) => number;
  groupBy: Grouping<Item>['groupBy'];
  sortSectionFunction?: Grouping<Item>['sortSection'];
  renderSectionHeader: Grouping<Item>['renderSectionHeader'];
  listStyle?: StyleProp<ViewStyle>;
  /** There are more items than these: called when the last one is near. */
  onMissing?: () => void;
}
