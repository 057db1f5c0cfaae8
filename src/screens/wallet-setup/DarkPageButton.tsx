import { StyleSheet, TouchableOpacity } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { FontSemiBold } from '@/theme/sharedStyles';

export interface DarkPageButtonProps {
  label: string;
  backgroundColor?: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** The button at the foot of a `DarkPage`. */
export const DarkPageButton = ({ label, backgroundColor = '#1d2939', disabled, onPress }: DarkPageButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityState={{ disabled }}
    activeOpacity={BUTTON_ACTIVE_OPACITY}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, { backgroundColor }]}
  >
    <TextComponent style={styles.label}>{label}</TextComponent>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', borderRadius: 12, paddingVertical: 16 },
  label: { ...FontSemiBold, fontSize: 16, color: 'white' },
});
