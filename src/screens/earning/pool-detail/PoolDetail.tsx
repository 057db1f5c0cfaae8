import { CaretDownIcon, PlusCircleIcon, XIcon } from 'phosphor-react-native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { YieldPoolType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { InstructionBox } from '@/components/instructions/InstructionBox';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { getStoredInstructions } from '@/earning/content/useGetEarningStaticData';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getFaqUrl } from './getFaqUrl';
import { getPoolOffer } from './getPoolOffer';
import { ReturnTags } from './ReturnTags';
import { useEarlyValidation } from './useEarlyValidation';
import { useGetEarningPoolDetailModalData } from './useGetEarningPoolDetailModalData';
import { useReadToEnd } from './useReadToEnd';

export interface PoolDetailContent {
  /** Of the pool. */
  slug: string;
  /** Pools that the wallet doesn't follow yet: they get a second button. */
  onlinePoolInfoMap?: Record<string, YieldPoolInfo>;
  externalBtnTitle?: string;
  onPressExternalBtn?: () => void;
}

interface PoolDetailProps extends PoolDetailContent {
  close: () => void;
  onPressClose: () => void;
  /** The engine lets the user join. */
  onPassed: () => void;
  hasStartButton: boolean;
}

/** What the sheet shows; it lives only as long as that is open. */
export function PoolDetail({ slug, onlinePoolInfoMap, close, ...props }: PoolDetailProps) {
  const followedPools = useAppSelector(({ earning }) => earning.poolInfoMap);
  const pool = ownValue(onlinePoolInfoMap ?? followedPools, slug);
  const closeEmpty = useEffectEvent(close);
  useEffect(() => {
    if (!pool) closeEmpty();
  }, [pool]);
  return pool ? <PoolText {...props} pool={pool} hasExternalButton={!!onlinePoolInfoMap} /> : null;
}

interface PoolTextProps extends Omit<PoolDetailProps, 'slug' | 'onlinePoolInfoMap' | 'close'> {
  pool: YieldPoolInfo;
  hasExternalButton: boolean;
}

function PoolText({
  pool,
  onPressClose,
  onPassed,
  hasStartButton,
  hasExternalButton,
  externalBtnTitle,
  onPressExternalBtn,
}: PoolTextProps) {
  const { colorTextLight1, colorTextLight4, colorPrimary, padding, size, sizeSM } = useQuilletTheme().qlThemes;
  const { top, bottom } = useSafeAreaInsets();
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const inputAsset = ownValue(assets, pool.metadata.inputAsset);
  const [instructions] = useState(() => getStoredInstructions('earningStaticData'));
  const { data: cards } = useGetEarningPoolDetailModalData(instructions, pool);

  const list = useRef<ScrollViewInstance>(null);
  const { isRead, scrollProps } = useReadToEnd();
  const { isBusy, validate } = useEarlyValidation(pool.slug, onPassed);
  const button = { disabled: !isRead, loading: isBusy, icon: getButtonIcon(PlusCircleIcon) };

  return (
    <View style={[styles.frame, { paddingTop: top, paddingBottom: bottom + padding, paddingHorizontal: padding }]}>
      <Button
        type="ghost"
        size="xs"
        accessibilityLabel={i18n.common.close}
        icon={<Icon phosphorIcon={XIcon} weight="bold" size="md" iconColor={colorTextLight1} />}
        onPress={onPressClose}
        style={styles.close}
      />
      <Typography.Title level={3} style={[styles.centered, { color: colorTextLight1 }]}>
        {getPoolOffer(pool, inputAsset)}
      </Typography.Title>
      {inputAsset && <ReturnTags earnings={pool.statistic?.assetEarning ?? []} symbol={inputAsset.symbol} />}
      <ScrollView ref={list} style={styles.list} contentContainerStyle={{ gap: sizeSM }} {...scrollProps}>
        {cards.map((card) => (
          <InstructionBox key={card.title} {...card} />
        ))}
      </ScrollView>
      <View>
        {!isRead && (
          <Button
            size="xs"
            shape="circle"
            accessibilityLabel={i18n.buttonTitles.scrollInstruction}
            icon={<Icon phosphorIcon={CaretDownIcon} size="sm" iconColor={colorTextLight1} />}
            onPress={() => list.current?.scrollToEnd()}
            style={[styles.toEnd, { marginBottom: size }]}
          />
        )}
        <Typography.Text style={[styles.centered, { color: colorTextLight4 }]}>
          {'Scroll down to continue. For more information and staking instructions, read\u00A0'}
          <Typography.Text
            accessibilityRole="link"
            onPress={() => void openLink(getFaqUrl(pool, assets))}
            style={[styles.link, { color: colorPrimary }]}
          >
            this FAQ
          </Typography.Text>
        </Typography.Text>
      </View>
      {hasStartButton && (
        <Button {...button} onPress={validate}>
          {pool.type === YieldPoolType.LENDING ? 'Supply to earn' : 'Stake to earn'}
        </Button>
      )}
      {hasExternalButton && (
        <Button {...button} onPress={onPressExternalBtn}>
          {externalBtnTitle}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch', gap: 16 },
  close: { alignSelf: 'flex-start' },
  centered: { textAlign: 'center' },
  list: { flex: 1 },
  toEnd: { position: 'absolute', right: 0, bottom: '100%', zIndex: 1 },
  link: { textDecorationLine: 'underline' },
});
