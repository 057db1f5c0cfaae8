/*
 * Centres a logo in a square frame whose border is a picture. The picture is positioned
 * absolutely, so it takes no room in the layout, and it comes first, so the logo is drawn over it.
 * Whatever reaches beyond `size` is cut off.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/Images';
import { Picture } from '@/platform/picture';

export interface LogoWithSquircleBorderProps {
  size?: number;
  /** Of the logo inside the frame. */
  innerSize?: number;
  children?: ReactNode;
}

export function LogoWithSquircleBorder({ size = 120, innerSize = 56, children }: LogoWithSquircleBorderProps) {
  return (
    <View style={[styles.frame, { width: size, height: size }]}>
      <Picture
        source={Images.squircleBorder}
        contentFit="cover"
        style={[styles.border, { width: size, height: size }]}
      />
      <View style={[styles.logo, { width: innerSize, height: innerSize }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  border: { position: 'absolute', top: 0, left: 0 },
  logo: { alignItems: 'center', justifyContent: 'center' },
});
