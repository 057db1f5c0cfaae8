/*
 * Lays out a row of left, middle and right slots, which becomes a button when `onPress` is given.
 * An item that is present passes through the render function of its slot, by default unchanged,
 * and lands in a styled box. The middle box takes the free width and so pushes the right one to
 * the edge.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface Web3BlockStyles {
  container?: StyleProp<ViewStyle>;
  left?: StyleProp<ViewStyle>;
  middle?: StyleProp<ViewStyle>;
  right?: StyleProp<ViewStyle>;
}

type RenderItem = (item: ReactNode) => ReactNode;

/** Screen readers take the row as one button: what buttons inside of it do is offered as actions. */
type RowActions = Pick<TouchableOpacityProps, 'accessibilityActions' | 'onAccessibilityAction'>;

export interface Web3BlockProps extends RowActions {
  leftItem?: ReactNode;
  middleItem?: ReactNode;
  rightItem?: ReactNode;
  /** Wraps or replaces the item of its slot. */
  renderLeftItem?: RenderItem;
  renderMiddleItem?: RenderItem;
  renderRightItem?: RenderItem;
  onPress?: () => void;
  customStyle?: Web3BlockStyles;
}

/**
 * Undefined, null and false leave a slot out together with its padding. Anything else counts as
 * present, even an empty fragment: its box stays and its render function is called.
 */
const isPresent = (item: ReactNode) => item !== undefined && item !== null && item !== false;

/** A row of up to three items, on which the rows of accounts and tokens are built. */
export function Web3Block({
  leftItem,
  middleItem,
  rightItem,
  renderLeftItem = (item) => item,
  renderMiddleItem = (item) => item,
  renderRightItem = (item) => item,
  onPress,
  customStyle,
  ...rowActions
}: Web3BlockProps) {
  const theme = useQuilletTheme().qlThemes;
  // The vertical padding is the token less 2, so 16 gives 14. The caller's container style comes
  // last and wins.
  const container = [
    styles.container,
    { paddingHorizontal: theme.paddingSM, paddingVertical: theme.padding - 2 },
    customStyle?.container,
  ];
  // Presence is checked before rendering, so a render function can't fill a slot that got no item.
  const content = (
    <>
      {isPresent(leftItem) && (
        <View style={[styles.side, { paddingRight: theme.paddingXS }, customStyle?.left]}>
          {renderLeftItem(leftItem)}
        </View>
      )}
      {isPresent(middleItem) && (
        <View style={[styles.middle, customStyle?.middle]}>{renderMiddleItem(middleItem)}</View>
      )}
      {isPresent(rightItem) && (
        <View style={[styles.side, { marginRight: -theme.marginXS }, customStyle?.right]}>
          {renderRightItem(rightItem)}
        </View>
      )}
    </>
  );
  // Without `onPress` the row is a plain View and `rowActions` are not passed on, so accessibility
  // actions work on pressable rows only.
  return onPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={container}
      {...rowActions}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <View style={container}>{content}</View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row' },
  side: { flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, justifyContent: 'center' },
});
