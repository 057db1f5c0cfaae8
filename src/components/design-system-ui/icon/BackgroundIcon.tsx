import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Squircle, type SquircleSize } from '../squircle/Squircle';
import { Icon, type IconProps } from './Icon';

const PADDING = 4;
const iconSizes = { xxs: 24, xs: 12, sm: 16, md: 20, lg: 24, xl: 24 } satisfies Record<string, number>;

export interface BackgroundIconProps extends Omit<IconProps, 'size' | 'customSize'> {
  shape?: 'default' | 'square' | 'circle' | 'squircle' | 'none';
  size?: keyof typeof iconSizes;
  backgroundColor?: string;
  /** Drawn in place of the icon; a squircle always shows the icon. */
  customIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function BackgroundIcon({
  shape = 'default',
  size = 'sm',
  backgroundColor,
  customIcon,
  style,
  ...iconProps
}: BackgroundIconProps) {
  const { borderRadius } = useQuilletTheme().qlThemes;
  const icon = <Icon {...iconProps} customSize={iconSizes[size]} />;
  if (shape === 'squircle') {
    const squircleSize: SquircleSize = size === 'xxs' ? 'md' : size;
    return (
      <View style={style}>
        <Squircle size={squircleSize} backgroundColor={backgroundColor} containerStyle={styles.centered}>
          <View style={{ padding: PADDING, backgroundColor }}>{icon}</View>
        </Squircle>
      </View>
    );
  }
  const plates = {
    default: { padding: PADDING, borderRadius },
    square: { padding: PADDING },
    circle: { padding: PADDING, borderRadius: 999 },
    none: {},
  };
  return <View style={[{ backgroundColor }, plates[shape], style]}>{customIcon ?? icon}</View>;
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
