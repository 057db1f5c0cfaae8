import { BookIcon, LightningIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/design-system-ui';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import { FieldRow } from '@/components/fields/FieldRow';
import { IconButton, type IconButtonProps } from '@/components/icon-button/IconButton';
import { DisabledStyle } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface TargetFieldButtons {
  /** Shows a spinner in place of the buttons. */
  loading?: boolean;
  disabled?: boolean;
  /** Opens the list. */
  onPressBookBtn?: () => void;
  /** Chooses for the user. */
  onPressLightningBtn?: () => void;
}

export interface TargetFieldProps extends TargetFieldButtons, Omit<FieldBaseProps, 'children'> {
  picture?: ReactNode;
  content: ReactNode;
  textColor?: string;
  hasLightningButton: boolean;
}

/** The field of what is staked on, with the ways to another choice. */
export function TargetField({
  loading = false,
  disabled = false,
  onPressBookBtn,
  onPressLightningBtn,
  hasLightningButton,
  ...rowProps
}: TargetFieldProps) {
  const { colorTextLight3 } = useQuilletTheme().qlThemes;
  const button = (props: Pick<IconButtonProps, 'icon' | 'onPress' | 'accessibilityLabel'>) => (
    <IconButton {...props} color={colorTextLight3} disabled={disabled} style={disabled && DisabledStyle} />
  );
  return (
    <FieldRow
      {...rowProps}
      button={
        <View style={styles.buttons}>
          {loading ? (
            <View style={styles.spinner}>
              <ActivityIndicator size={20} />
            </View>
          ) : (
            <>
              {button({ icon: BookIcon, onPress: onPressBookBtn, accessibilityLabel: rowProps.label })}
              {hasLightningButton &&
                button({ icon: LightningIcon, onPress: onPressLightningBtn, accessibilityLabel: 'Choose for me' })}
            </>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', marginRight: -12 },
  spinner: { width: 40, alignItems: 'center' },
});
