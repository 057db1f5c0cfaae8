/*
 * Lays out the banners of one place with a close button over their corner. It reads the
 * instruction sets once and hands them to each banner, whether the banner stands alone or is a
 * page of the carousel. Closing hands the history keys of all banners to the parent, also of those
 * whose page was not on screen; the strip goes away when the parent passes an empty list.
 */
import { XIcon } from 'phosphor-react-native';
import { lazy, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { getHistoryKey } from '@/core/remote-content/contentRules';
import { readInstructionSets } from '@/core/remote-content/readInstructions';
import type { AppBannerData } from '@/core/store/records/staticContent';
import { i18n } from '@/i18n/i18n';
import { Banner } from './Banner';

export interface BannerGeneratorProps {
  banners: AppBannerData[];
  /** Takes banners away for good. */
  dismissBanner: (historyKeys: string[]) => void;
  onPressBanner: (url?: string) => void;
}

/**
 * Loaded when two or more banners are first drawn. `lazy` needs a default export, so the named one
 * is wrapped as `default`.
 */
const BannerSlider = lazy(() => import('./BannerSlider').then((file) => ({ default: file.BannerSlider })));

/** One banner as it is, several as a carousel. One button takes all of them away. */
export function BannerGenerator({ banners, dismissBanner, onPressBanner }: BannerGeneratorProps) {
  // The function itself is passed, not its result: React calls it for the first render and keeps
  // what it returned.
  const [instructionDataList] = useState(readInstructionSets);
  const renderBanner = (index: number) => {
    // An index outside the list gives undefined. The empty fragment stands in for it because the
    // carousel's `renderItem` has to return an element, not null.
    const data = banners[index];
    return data ? (
      <Banner data={data} instructionDataList={instructionDataList} onPressBanner={onPressBanner} />
    ) : (
      <></>
    );
  };
  if (banners.length === 0) return null;
  return (
    <View style={styles.strip}>
      {banners.length === 1 ? (
        renderBanner(0)
      ) : (
        <Suspense>
          <BannerSlider data={banners.map(({ media }) => media)} renderItem={renderBanner} />
        </Suspense>
      )}
      <Button
        type="ghost"
        size="xs"
        accessibilityLabel={i18n.common.close}
        icon={<Icon phosphorIcon={XIcon} weight="bold" size="xs" />}
        onPress={() => dismissBanner(banners.map(getHistoryKey))}
        style={styles.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', minHeight: 88, marginBottom: 16 },
  close: { position: 'absolute', top: 5, right: -3 },
});
