/*
 * Draws a row of tabs and reports presses on them. It keeps no selection of its own: the owner
 * passes the selected value, receives the pressed one through the callback, and has to pass it
 * back for the highlight to move.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { Typography } from '@/components/design-system-ui';
import { DisabledStyle, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * The value is both the React key and what the callback receives, so it has to be unique within a
 * row.
 */
export interface TabItem<Value extends string> {
  label: string;
  value: Value;
  disabled?: boolean;
}

export interface QlTabProps<Value extends string> {
  tabs: readonly TabItem<Value>[];
  selectedValue: Value;
  onSelectType: (value: Value) => void;
  /** There is no other look yet: any other type draws nothing. */
  tabType: string;
}

/** A row of tabs of equal width. */
export function QlTab<Value extends string>({ tabs, selectedValue, onSelectType, tabType }: QlTabProps<Value>) {
  const theme = useQuilletTheme().qlThemes;
  // This return comes after the theme hook, so the hooks run in the same order even if the type
  // changes between renders.
  if (tabType !== 'tokenDetail') return null;
  return (
    <View style={[styles.row, { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG }]}>
      {tabs.map(({ label, value, disabled }) => {
        // Decides the colours and also guards the press: pressing the tab that is already selected
        // calls nothing.
        const isSelected = value === selectedValue;
        return (
          <TouchableOpacity
            key={value}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected, disabled }}
            activeOpacity={BUTTON_ACTIVE_OPACITY}
            disabled={disabled}
            onPress={() => !isSelected && onSelectType(value)}
            style={[
              styles.tab,
              { borderRadius: theme.borderRadiusLG },
              isSelected && { backgroundColor: theme.colorBgInput },
              disabled && DisabledStyle,
            ]}
          >
            <Typography.Text style={[FontSemiBold, { color: isSelected ? theme.colorWhite : theme.colorTextLight4 }]}>
              {label}
            </Typography.Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Equal flex gives three tabs a third of the inner width each, however long their labels are.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 4 },
  tab: { flex: 1, height: 36, alignItems: 'center', justifyContent: 'center' },
});
