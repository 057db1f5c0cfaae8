import { StyleSheet, View } from 'react-native';
import { Logo } from '@/components/design-system-ui';
import { SurplusCount } from '@/components/design-system-ui/avatar-group/SurplusCount';
import type { ImageShape } from '@/components/design-system-ui/image/Image';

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
      <SurplusCount surplus={surplus} size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
