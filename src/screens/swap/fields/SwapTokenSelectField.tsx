import { CaretDownIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Icon, Typography } from '@/components/design-system-ui';
import { FieldBase, type FieldBaseProps } from '@/components/fields/FieldBase';
import { getTokenLogo } from '@/components/logos';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SwapTokenSelectFieldProps extends Omit<FieldBaseProps, 'children'> {
  /** Slug of the token, and of its chain. */
  logoKey: string;
  subLogoKey?: string;
  /** The token's symbol, and below it the name of its chain. */
  value?: string;
  subValue?: string;
  showIcon?: boolean;
  disabled?: boolean;
}

/** One side of a swap. */
export function SwapTokenSelectField({
  logoKey,
  subLogoKey,
  value,
  subValue,
  showIcon,
  disabled,
  ...frameProps
}: SwapTokenSelectFieldProps) {
  const { colorTextLight1, colorTextLight3, colorTextLight4, sizeXS } = useQuilletTheme().qlThemes;
  return (
    <FieldBase {...frameProps}>
      <View style={[styles.row, { gap: sizeXS }]}>
        {value ? (
          <>
            {getTokenLogo(logoKey, subLogoKey, frameProps.label ? 28 : 32)}
            <View style={styles.texts}>
              <Typography.Text ellipsis style={{ ...FontMedium, color: disabled ? colorTextLight4 : colorTextLight1 }}>
                {value}
              </Typography.Text>
              {!!subValue && (
                <Typography.Text ellipsis size="sm" style={{ color: colorTextLight4 }}>
                  {subValue}
                </Typography.Text>
              )}
            </View>
          </>
        ) : (
          <Typography.Text ellipsis style={[styles.texts, { color: colorTextLight4 }]}>
            {i18n.placeholder.selectToken}
          </Typography.Text>
        )}
        {showIcon && <Icon phosphorIcon={CaretDownIcon} customSize={12} weight="bold" iconColor={colorTextLight3} />}
      </View>
    </FieldBase>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
});
