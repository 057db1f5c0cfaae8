import type { ReactElement } from 'react';
import { TouchableOpacity } from 'react-native';
import { DisabledStyle } from '@/theme/sharedStyles';

export interface SelectModalFieldProps {
  onPressField: () => void;
  renderSelected?: () => ReactElement | null;
  disabled?: boolean;
}

/** What is chosen now, to be pressed for another choice. */
export function SelectModalField({ onPressField, renderSelected, disabled = false }: SelectModalFieldProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPressField}
      style={disabled && DisabledStyle}
    >
      {renderSelected?.()}
    </TouchableOpacity>
  );
}
