import { InfoIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/icon-button/IconButton';
import { ColorMap } from '@/theme/colorMap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FieldRow, type FieldRowProps } from './FieldRow';

export interface TextFieldProps extends Omit<FieldRowProps, 'picture' | 'content' | 'showCaret' | 'button'> {
  text?: string;
  /** Its presence also turns the text grey. */
  placeholder?: string;
  disabled?: boolean;
  showRightIcon?: boolean;
  icon?: PhosphorIcon;
  iconColor?: string;
  onPressRightIcon?: () => void;
}

/** A line of text that can't be edited. */
export function TextField({
  text,
  placeholder,
  textColor,
  disabled = false,
  showRightIcon = false,
  icon,
  iconColor = ColorMap.disabled,
  onPressRightIcon,
  ...frameProps
}: TextFieldProps) {
  const { colorTextLight4, colorWhite } = useQuilletTheme().qlThemes;
  const ownColor = textColor ?? (disabled ? colorTextLight4 : colorWhite);
  const hasButton = showRightIcon || !!icon;
  return (
    <FieldRow
      {...frameProps}
      content={text || placeholder || ''}
      textColor={placeholder === undefined ? ownColor : colorTextLight4}
      button={
        hasButton && (
          <IconButton icon={icon ?? InfoIcon} color={iconColor} style={styles.button} onPress={onPressRightIcon} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'flex-end', marginRight: -6, marginBottom: 3 } });
