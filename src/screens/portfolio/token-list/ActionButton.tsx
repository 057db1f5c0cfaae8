/*
 * Draws a round-cornered icon button, with an optional text below it that triggers the same
 * action. Callers either give a visible label, which then also serves as the accessibility label,
 * or leave it out and name the button through the accessibility label alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ActionButtonProps {
  label?: string;
  /** For buttons without a label. */
  accessibilityLabel?: string;
  /**
   * A function and not a finished element, so that the colour can be supplied when the icon is
   * drawn.
   */
  icon: (color: string) => ReactNode;
  disabled?: boolean;
  onPress?: () => void;
  buttonWrapperStyle?: StyleProp<ViewStyle>;
}

export default function ActionButton({
  label,
  accessibilityLabel = label,
  icon,
  disabled = false,
  onPress,
  buttonWrapperStyle,
}: ActionButtonProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  // The button calls the handler without the press event and tolerates a missing one. The text is
  // a press target of its own, so it has to drop the handler itself when disabled. The double
  // negation keeps an empty label from being rendered as a bare string outside a text component.
  return (
    <View style={[styles.column, buttonWrapperStyle]}>
      <Button
        shape="squircle"
        size="sm"
        icon={icon}
        disabled={disabled}
        onPress={() => onPress?.()}
        accessibilityLabel={accessibilityLabel}
      />
      {!!label && (
        <TextComponent
          onPress={disabled ? undefined : onPress}
          style={[styles.label, { color: disabled ? colorTextLight4 : colorTextLight1 }]}
        >
          {label}
        </TextComponent>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  label: { ...FontMedium, fontSize: 15, lineHeight: 26, paddingTop: 8 },
});
