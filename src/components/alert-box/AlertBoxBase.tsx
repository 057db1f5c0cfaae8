/*
 * Draws a notice panel: an optional icon in a tinted circle, with a title and a description beside
 * it. The icon's colour is checked first, since the circle's background is computed from it.
 * Strings go through MarkupText, which turns inline emphasis into styled runs, while other nodes
 * are drawn as they are.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackgroundIcon, Typography } from '@/components/design-system-ui';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { MarkupText } from './MarkupText';

/**
 * Four or eight digits, which carry an alpha value, don't match, nor do names such as "white".
 */
const HEX_COLOR = /^#(?:[\da-f]{3}|[\da-f]{6})$/i;

export interface AlertBoxBaseProps {
  /** Both texts may stress words with strong and span elements. */
  title?: string | null;
  /**
   * Only a string is parsed for markup; any other node takes the theme's description colour
   * instead of the fixed one in styles.
   */
  description: ReactNode;
  icon?: PhosphorIcon;
  /** Three or six hex digits after "#"; any other colour gives the primary one. */
  iconColor: string;
  /**
   * Not tested against HEX_COLOR, so names work here; strong words in the title still turn white.
   */
  titleColor?: string;
}

export function AlertBoxBase({ title, description, icon, iconColor, titleColor = 'white' }: AlertBoxBaseProps) {
  const { colorBgSecondary, borderRadiusLG, colorPrimary, colorTextDescription } = useQuilletTheme().qlThemes;
  // Must come before convertHexColorToRGBA: "red" would reach it unconverted, whereas now both the
  // icon and its background fall back to colorPrimary.
  const color = HEX_COLOR.test(iconColor) ? iconColor : colorPrimary;
  return (
    <View style={[styles.panel, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}>
      {icon && (
        <BackgroundIcon
          shape="circle"
          size="lg"
          phosphorIcon={icon}
          weight="fill"
          iconColor={color}
          backgroundColor={convertHexColorToRGBA(color, 0.1)}
        />
      )}
      <View style={styles.texts}>
        {!!title && <MarkupText markup={title} style={[styles.title, { color: titleColor }]} />}
        {typeof description === 'string' ? (
          <MarkupText markup={description} style={styles.description} />
        ) : (
          <Typography.Text style={{ color: colorTextDescription }}>{description}</Typography.Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 4 },
  title: { ...FontMedium, fontSize: 16, lineHeight: 24, fontWeight: '500' },
  description: {
    ...FontMedium,
    fontSize: 14,
    lineHeight: 22,
    fontWeight: '500',
    color: 'rgba(255, 255, 255, 0.45)',
  },
});
