/*
 * Draws two framed logos side by side with a round badge that overlaps both. One `size` goes to
 * both frames; when it is undefined, the frame's own default applies. The badge takes its size
 * from the theme and doesn't grow with the frames.
 */
import { ArrowsLeftRightIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { Icon } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { LogoWithSquircleBorder } from './LogoWithSquircleBorder';

export interface DualLogoProps {
  /** The product's logo stands in for a missing one. */
  leftLogo?: ReactNode;
  rightLogo?: ReactNode;
  linkIcon?: ReactNode;
  linkIconBg?: string;
  /** Of each frame. */
  size?: number;
}

/** Two parties that are to be connected. */
export function DualLogo({ leftLogo, rightLogo, linkIcon, linkIconBg, size }: DualLogoProps) {
  const { qlThemes } = useQuilletTheme();
  const badgeSize = qlThemes.controlHeightLG;
  // Half the side as radius makes a circle: 40 gives 20. The negative margin pulls both frames
  // under the badge, and `zIndex` keeps it on top, since the right frame is drawn later and would
  // cover its edge.
  const badge = {
    width: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    marginHorizontal: -qlThemes.marginSM,
    backgroundColor: linkIconBg ?? qlThemes['gray-1'],
  };
  const ownLogo = <SVGImages.Logo width={56} height={56} />;
  return (
    <View style={styles.row}>
      <LogoWithSquircleBorder size={size}>{leftLogo ?? ownLogo}</LogoWithSquircleBorder>
      <View style={[styles.badge, badge]}>
        {linkIcon ?? <Icon phosphorIcon={ArrowsLeftRightIcon} customSize={24} />}
      </View>
      <LogoWithSquircleBorder size={size}>{rightLogo ?? ownLogo}</LogoWithSquircleBorder>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  badge: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});
