/*
 * Shows one mission in a full-size modal: a blurred backdrop, the logo, a list of facts and a
 * footer with the links. What it shows is worked out from `data` on each render, and it keeps no
 * state of its own. The status is computed once and serves both its own row and the footer, where
 * an archived mission cannot be joined. Name, status and timeline are drawn in every case, while
 * the other facts drop out when they are missing. Closing only calls `setVisible(false)`, so the
 * owner of that flag decides when the modal goes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image, Typography } from '@/components/design-system-ui';
import { QlFullSizeModal } from '@/components/design-system-ui/modal/QlFullSizeModal';
import { Divider } from '@/components/divider/Divider';
import { LogoGroup } from '@/components/logo-group/LogoGroup';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { i18n } from '@/i18n/i18n';
import { Picture } from '@/platform/picture';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { MissionPoolFooter } from './MissionPoolFooter';
import { tagStatusMap } from './missionTags';
import { getStatus, getTimeline } from './missionTimes';

export interface MissionPoolDetailModalProps {
  modalVisible: boolean;
  /**
   * The modal frame gets this setter too, so it can change the flag without going through `close`.
   */
  setVisible: (isVisible: boolean) => void;
  data: MissionPoolInfo;
}

export function MissionPoolDetailModal({ modalVisible, setVisible, data }: MissionPoolDetailModalProps) {
  const { colorBgBorder, colorTextTertiary } = useQuilletTheme().qlThemes;
  const { name, logo, backdrop_image, chains, description, total_supply, reward, total_winner } = data;
  // Taken from the mission's times and the clock at the moment of rendering. No timer runs here,
  // so an open modal keeps its status until something renders it again.
  const status = getStatus(data);
  // Shared by the header's back press and the footer, which calls it before it opens the mission's
  // link.
  const close = () => setVisible(false);
  // A missing list counts as an empty one; `chain` is then undefined and the network row is left
  // out. One chain gets a row of its own, and from two on `otherChains` is not empty and the group
  // of logos is drawn.
  const [chain, ...otherChains] = chains ?? [];
  // Rows that differ only in label and value. The label is also the React key, so the labels must
  // differ from each other. A value of 0 draws no row, just like a missing one.
  const sums = [
    [i18n.inputLabel.totalSupply, total_supply],
    [i18n.inputLabel.totalReward, reward],
  ] as const;
  // The backdrop and the gradient are positioned absolutely, so they take no room and the facts
  // are painted over them. The gradient's stops are shares of the height of the whole content: at
  // a height of 1000 it is clear at 20 and dark again at 90, just inside the backdrop's 100.
  return (
    <QlFullSizeModal isUseModalV2 modalVisible={modalVisible} setVisible={setVisible}>
      <ContainerWithSubHeader title={name} onPressBack={close} style={styles.frame}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <Picture source={backdrop_image ?? undefined} blurRadius={30} style={styles.backdrop} />
          <LinearGradient
            colors={['#0C0C0C', 'transparent', '#0C0C0C']}
            locations={[0, 0.02, 0.09]}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.content}>
            <View style={styles.logo}>
              <Image src={logo} squircleSize={64} />
            </View>
            <MetaInfo labelFontWeight="semibold" valueColorScheme="light">
              <MetaInfo.Text label={i18n.inputLabel.name} value={name} valueFontWeight="semibold" />
              {chain !== undefined &&
                (otherChains.length > 0 ? (
                  <MetaInfo.Default label={i18n.inputLabel.network}>
                    <LogoGroup chains={[chain, ...otherChains]} logoSize={20} />
                  </MetaInfo.Default>
                ) : (
                  <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain} />
                ))}
              <MetaInfo.Text
                label={i18n.inputLabel.status}
                value={tagStatusMap[status].name}
                valueFontWeight="semibold"
                valueColorSchema="success"
              />
              {!!description && (
                <MetaInfo.Data label={i18n.inputLabel.description}>
                  <Typography.Text style={[FontSemiBold, { color: colorTextTertiary }]}>{description}</Typography.Text>
                </MetaInfo.Data>
              )}
              {sums.map(
                ([label, value]) =>
                  !!value && (
                    <MetaInfo.Text
                      key={label}
                      label={label}
                      value={String(value)}
                      valueFontWeight="semibold"
                      valueColorSchema="gray"
                    />
                  ),
              )}
              <MetaInfo.Text
                label={i18n.inputLabel.timeline}
                value={getTimeline(data)}
                valueFontWeight="semibold"
                valueColorSchema="success"
              />
              {!!total_winner && (
                <MetaInfo.Text
                  label={i18n.inputLabel.totalWinner}
                  value={String(total_winner)}
                  valueFontWeight="semibold"
                  valueColorSchema="gray"
                />
              )}
            </MetaInfo>
            <Divider color={colorBgBorder} />
            <MissionPoolFooter data={data} closeDetailModal={close} disabledJoinNowBtn={status === 'archived'} />
          </View>
        </ScrollView>
      </ContainerWithSubHeader>
    </QlFullSizeModal>
  );
}

/**
 * The backdrop is out of the flow, so `content` starts at the top of the scrolled area and
 * overlaps it.
 */
const styles = StyleSheet.create({
  frame: { width: '100%' },
  backdrop: { position: 'absolute', top: 0, left: 0, width: '100%', height: 100 },
  content: { gap: 24, padding: 16 },
  logo: { alignItems: 'center' },
});
