import { View, type StyleProp, type TextStyle, type ViewProps, type ViewStyle } from 'react-native';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Typography } from '../typography/Typography';

export interface FieldProps extends ViewProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
}

/** The rounded panel of one form value, with an optional small label at its top. */
export function Field({ label, labelStyle, style, children, ...viewProps }: FieldProps) {
  const styles = createStyles(useQuilletTheme().qlThemes);
  return (
    <View {...viewProps} style={[styles.panel, style]}>
      {!!label && <Typography.Text style={[styles.label, labelStyle]}>{label}</Typography.Text>}
      {children}
    </View>
  );
}

const createStyles = (theme: ThemeTokens) => ({
  panel: {
    borderRadius: theme.borderRadiusLG,
    backgroundColor: theme.colorBgSecondary,
    minHeight: 48,
    position: 'relative',
  } satisfies ViewStyle,
  label: {
    fontSize: theme.fontSizeSM,
    lineHeight: theme.fontSizeSM * theme.lineHeightSM,
    color: theme.colorTextLight4,
    paddingTop: theme.paddingXS,
    paddingHorizontal: theme.sizeSM,
    marginBottom: -4,
  } satisfies TextStyle,
});
