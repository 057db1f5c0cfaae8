/*
 * Shows two tabs to switch between pooled staking and nominating. The selected type is owned by
 * the parent: a press only reports the wanted type, and the highlight moves when the prop changes.
 * Pools are closed to Ethereum accounts.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { isEthereumAddress } from '@/base/addresses/codec';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { Typography } from '@/components/design-system-ui';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { DisabledStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface StakingTabProps {
  selectedType: StakingType;
  /**
   * Not called for the tab that is already selected, so the parent can treat each call as a real
   * change.
   */
  onSelectType: (type: StakingType) => void;
  from: string;
  disabled: boolean;
}

/** In a pool with others, or with validators of one's own choice. */
export function StakingTab({ selectedType, onSelectType, from, disabled }: StakingTabProps) {
  const { colorBgSecondary, colorTextLight1, borderRadiusLG, colorBgInput } = useQuilletTheme().qlThemes;
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  // Both addresses must be Ethereum ones. If the current account is of another kind, an Ethereum
  // `from` alone does not close the pools tab.
  const hasNoPools = isEthereumAddress(currentAddress) && isEthereumAddress(from);
  // The `disabled` prop reaches the pools tab alone, and nominating stays open at all times.
  const segments = [
    { type: StakingType.POOLED, label: i18n.common.pools, isDisabled: disabled || hasNoPools },
    { type: StakingType.NOMINATED, label: i18n.common.nominate, isDisabled: false },
  ];
  return (
    <View style={[styles.row, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}>
      {segments.map(({ type, label, isDisabled }) => {
        // Drives the background and the accessibility state, and stops a second press on the same
        // tab.
        const isSelected = type === selectedType;
        return (
          <TouchableOpacity
            key={type}
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected, disabled: isDisabled }}
            activeOpacity={BUTTON_ACTIVE_OPACITY}
            disabled={isDisabled}
            onPress={() => isSelected || onSelectType(type)}
            style={[
              styles.segment,
              { borderRadius: borderRadiusLG },
              isSelected && { backgroundColor: colorBgInput },
              isDisabled && DisabledStyle,
            ]}
          >
            <Typography.Text style={{ color: colorTextLight1 }}>{label}</Typography.Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Equal flex gives each tab half the width. The row comes to 48 in height: 40 for the tab and 4 of
 * padding above and below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 4 },
  segment: { flex: 1, height: 40, alignItems: 'center', justifyContent: 'center' },
});
