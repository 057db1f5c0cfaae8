/*
 * Draws a tag for each earning that has a yearly rate, its token logo beside the rounded
 * percentage. A token whose rate comes out as zero or missing gets no tag.
 */
import { StyleSheet, View } from 'react-native';
import { formatNumber } from '@/base/numbers/formatNumber';
import { Tag } from '@/components/design-system-ui';
import { getTokenLogo } from '@/components/logos';
import type { YieldAssetEarning } from '@/core/messages/records/earning';
import { calculateReward } from '@/earning/rules/calculateReward';

/** What each token of a pool yields in a year. */
export function ReturnTags({ earnings, symbol }: { earnings: YieldAssetEarning[]; symbol: string }) {
  return (
    <View style={styles.tags}>
      {earnings.map(({ slug, apy, apr }) => {
        // With || an apy of 0 also counts as missing, so the rate is then worked out from apr.
        const rate = apy || calculateReward(apr).apy;
        return rate ? (
          <Tag key={slug} color="gray" bgType="gray" shape="round" icon={getTokenLogo(slug, undefined, 16)}>
            {`${formatNumber(rate, 0)}% ${symbol}`}
          </Tag>
        ) : null;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
