/*
 * Draws a small button with an icon and no visible text, so its title is passed on as the
 * accessibility label.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { Button } from '@/components/design-system-ui/button/Button';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface FieldButtonProps {
  icon: PhosphorIcon;
  /** What a screen reader says. */
  title: string;
  onPress: () => void;
  /**
   * Disables the button but leaves the icon colour chosen here unchanged.
   */
  disabled?: boolean;
  /**
   * Disables the button as `disabled` does, and also switches the icon to `colorTextLight5`.
   */
  readonly?: boolean;
}

/** A button at the end of the field. */
export function FieldButton({ icon, title, onPress, disabled, readonly }: FieldButtonProps) {
  const { colorTextLight3, colorTextLight5 } = useQuilletTheme().qlThemes;
  return (
    <Button
      type="ghost"
      size="xs"
      disabled={disabled || readonly}
      onPress={onPress}
      accessibilityLabel={title}
      icon={<Icon phosphorIcon={icon} size="sm" iconColor={readonly ? colorTextLight5 : colorTextLight3} />}
    />
  );
}
