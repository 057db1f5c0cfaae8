/*
 * Lays out a row to press: a picture on the left, the caller's content in the middle, and on the
 * right the caller's extra item followed by a check mark when selected. It keeps no state, so a
 * press changes the mark only if the parent passes a new isSelected.
 */
import { CheckCircleIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar, Icon, Web3Block } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

interface ChoiceRowProps {
  /** Whose picture comes first; without it there is none. */
  address?: string;
  children: ReactNode;
  /**
   * Stands before the check mark, so it moves aside when the row becomes selected.
   */
  rightItem?: ReactNode;
  isSelected: boolean;
  onPress: () => void;
}

/** One of few parts of a stake that can be chosen. */
export function ChoiceRow({ address, children, rightItem, isSelected, onPress }: ChoiceRowProps) {
  const { colorBgSecondary, colorSuccess, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <Web3Block
      onPress={onPress}
      leftItem={!!address && <Avatar value={address} size={40} />}
      middleItem={children}
      rightItem={
        <View style={styles.right}>
          {rightItem}
          {isSelected && <Icon phosphorIcon={CheckCircleIcon} size="sm" weight="fill" iconColor={colorSuccess} />}
        </View>
      }
      customStyle={{
        container: [styles.row, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }],
        right: styles.noMargin,
      }}
    />
  );
}

/**
 * The row keeps its own distance from the screen's edges and from the next row, so a list of them
 * needs no gaps.
 */
const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginBottom: 8 },
  right: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 8 },
  noMargin: { marginRight: 0 },
});
