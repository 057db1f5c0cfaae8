import { StyleSheet, View } from 'react-native';
import { Logo, Typography } from '@/components/design-system-ui';
import type { ImageShape } from '@/components/design-system-ui/image/Image';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const SHOWN = 3;

export interface LogoGroupProps {
  /** Slugs. */
  chains: readonly string[];
  logoSize?: number;
  shape?: ImageShape;
  /** How far a logo covers the one before it. */
  overlap?: number;
}

/** The overlapping logos of up to three chains, the last one under the count of those left out. */
export function LogoGroup({ chains, logoSize, shape, overlap = 12 }: LogoGroupProps) {
  const { fontSizeXS, lineHeightXS, colorTextBase } = useQuilletTheme().qlThemes;
  const size = logoSize ?? (chains.length > 2 ? 20 : 24);
  const surplus = chains.length - SHOWN;
  return (
    <View style={styles.row}>
      {chains.slice(0, SHOWN).map((slug, index) => (
        <View
          key={slug}
          style={{ marginLeft: index > 0 ? -overlap : 0, opacity: index === 0 && chains.length > 1 ? 0.5 : 1 }}
        >
          <Logo network={slug} size={size} shape={shape} />
        </View>
      ))}
      {surplus > 0 && (
        <View style={[styles.count, { width: size, height: size }]}>
          <Typography.Text
            style={[FontBold, { fontSize: fontSizeXS, lineHeight: fontSizeXS * lineHeightXS, color: colorTextBase }]}
          >
            {`+${surplus}`}
          </Typography.Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
