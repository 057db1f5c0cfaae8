import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui/activity-indicator/ActivityIndicator';
import type { TextSize } from '@/components/design-system-ui/typography/textSizes';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { renderColContent, type ColContent } from './renderColContent';
import { useGeneralStyles } from './useGeneralStyles';

/** What every kind of row has. */
export interface LabelledRowProps {
  label?: ColContent;
}

export interface LoadingRowProps extends LabelledRowProps {
  /** Shows a spinner in place of the value. */
  loading?: boolean;
}

export interface RowProps extends LoadingRowProps {
  labelSize?: TextSize;
  labelStyle?: { fontSize: number; lineHeight: number };
  isLabelOnTop?: boolean;
  valueAlign?: 'left' | 'right';
  /** The value takes the width that the label leaves, or is at its end. */
  isGrowing?: boolean;
  /** The value keeps its width, and a long label wraps beside it. */
  isAmount?: boolean;
  /** The value is below the label. */
  isStacked?: boolean;
  children?: ReactNode;
}

/** A label and its value: the layout that all kinds of rows share. */
export function Row({
  label,
  labelSize,
  labelStyle,
  isLabelOnTop = false,
  valueAlign = 'right',
  isGrowing = true,
  isAmount = false,
  isStacked = false,
  loading = false,
  children,
}: RowProps) {
  const { qlThemes } = useQuilletTheme();
  const { labelGeneralStyle } = useGeneralStyles(qlThemes);
  const growing = isAmount ? styles.atEnd : styles.growing;
  return (
    <View style={[styles.row, isStacked && styles.stacked, { gap: qlThemes.sizeXS }]}>
      <View style={[styles.label, isLabelOnTop && styles.top]}>
        {renderColContent(label, { ...FontMedium, textAlign: 'left', ...labelGeneralStyle, ...labelStyle }, labelSize)}
      </View>
      <View
        style={[
          styles.value,
          isGrowing && !isStacked && growing,
          isAmount && styles.amount,
          valueAlign === 'right' && styles.right,
        ]}
      >
        {loading ? <ActivityIndicator size={20} /> : children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  stacked: { flexDirection: 'column' },
  // A label that is longer than the row wraps.
  label: { flexShrink: 1, overflow: 'hidden', justifyContent: 'center' },
  top: { justifyContent: 'flex-start' },
  value: { justifyContent: 'center', alignItems: 'flex-start' },
  // However long the label is, the value can be read.
  growing: { flex: 1, minWidth: '30%' },
  // On the narrowest phones an amount with 18 decimals fits just so.
  amount: { maxWidth: '75%' },
  atEnd: { marginLeft: 'auto' },
  right: { alignItems: 'flex-end' },
});
