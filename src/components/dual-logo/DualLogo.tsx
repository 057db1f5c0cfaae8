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
}

/** Two parties that are to be connected. */
export function DualLogo({ leftLogo, rightLogo, linkIcon, linkIconBg }: DualLogoProps) {
  const { qlThemes } = useQuilletTheme();
  const size = qlThemes.controlHeightLG;
  const badge = {
    width: size,
    height: size,
    borderRadius: size / 2,
    marginHorizontal: -qlThemes.marginSM,
    backgroundColor: linkIconBg ?? qlThemes['gray-1'],
  };
  const ownLogo = <SVGImages.Logo width={56} height={56} />;
  return (
    <View style={styles.row}>
      <LogoWithSquircleBorder>{leftLogo ?? ownLogo}</LogoWithSquircleBorder>
      <View style={[styles.badge, badge]}>
        {linkIcon ?? <Icon phosphorIcon={ArrowsLeftRightIcon} customSize={24} />}
      </View>
      <LogoWithSquircleBorder>{rightLogo ?? ownLogo}</LogoWithSquircleBorder>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  badge: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});
