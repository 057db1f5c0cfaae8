/*
 * Draws the service's buttons in a row of equal gaps and reports a press upwards, without opening
 * anything itself.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import type { AppPopupButton } from '@/core/store/records/staticContent';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface OnlineButtonGroupsProps {
  buttons: AppPopupButton[];
  /**
   * The address is undefined for a button without an action. The flag lets the parent show
   * instructions before it acts on the address.
   */
  onPressButton: (url: string | undefined, hasInstruction: boolean) => void;
}

export function OnlineButtonGroups({ buttons, onPressButton }: OnlineButtonGroupsProps) {
  const { sizeSM } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.row, { gap: sizeSM }]}>
      {buttons.map(({ id, label, color, action, instruction }) => (
        <Button key={id} block type={color} onPress={() => onPressButton(action?.url, Boolean(instruction))}>
          {label}
        </Button>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
