import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { tokenItem } from '@/components/listSizes';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { ColorMap } from '@/theme/colorMap';
import { itemWrapperStyle } from '../token-rows/itemWrapperStyle';
import { TokenGroupBalanceItem } from '../token-rows/TokenGroupBalanceItem';

export interface TokenGroupRowProps {
  group: TokenBalanceInfo;
  /** Draws the empty box first, and the rest as soon as there is time: the list scrolls on meanwhile. */
  isLate: boolean;
  isShowBalance: boolean;
  onOpen: (slug: string) => void;
}

/** Its own component, so that new balances redraw only the rows whose group has changed. */
export function TokenGroupRow({ group, isLate, isShowBalance, onOpen }: TokenGroupRowProps) {
  const isDrawn = useDeferredValue(true, !isLate);
  return (
    <View style={styles.item}>
      {isDrawn && <TokenGroupBalanceItem {...group} isShowBalance={isShowBalance} onPress={() => onOpen(group.slug)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { ...itemWrapperStyle, height: tokenItem, backgroundColor: ColorMap.backgroundSecondary },
});
