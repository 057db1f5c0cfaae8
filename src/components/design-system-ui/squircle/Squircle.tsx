import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { MaskedView } from '@/platform/masked-view';

export type SquircleSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl';

/** The heights of the kit's controls. */
export const SIZE_MAP: Record<SquircleSize, number> = { xs: 40, sm: 48, md: 52, lg: 64, xl: 72 };

/** In a square of 64 by 64, through the middles of its edges. */
const SQUIRCLE_OUTLINE =
  'M32 0C56.2653 0 64 7.7347 64 32C64 56.2653 56.2653 64 32 64C7.7347 64 0 56.2653 0 32C0 7.7347 7.7347 0 32 0Z';

export interface SquircleProps {
  size?: SquircleSize;
  /** In points; wins over `size` unless it is 0. */
  customSize?: number;
  backgroundColor?: string;
  customStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A box that is clipped to a square with very round sides. */
export function Squircle({
  size = 'md',
  customSize,
  backgroundColor = '#004BFF',
  customStyle,
  containerStyle,
  children,
}: SquircleProps) {
  const side = customSize || SIZE_MAP[size];
  const outline = (
    <Svg width={side} height={side} viewBox="0 0 64 64">
      <Path d={SQUIRCLE_OUTLINE} fill="#000" />
    </Svg>
  );
  return (
    <View style={[styles.outer, { width: side, height: side }, customStyle]}>
      <MaskedView maskElement={outline} style={StyleSheet.absoluteFill}>
        <View style={[styles.content, containerStyle, { backgroundColor }]}>{children}</View>
      </MaskedView>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { position: 'relative' },
  content: { width: '100%', height: '100%' },
});
