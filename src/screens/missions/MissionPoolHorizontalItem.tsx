/*
 * Draws one mission as a card: a blurred strip of its backdrop, the logo, the name, the timeline,
 * the reward and up to two tags. It holds no state and passes a press on through `onPressItem`.
 * Its height and lower margin come from the shared list sizes, from which the list of missions
 * also computes the position of its rows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { Image, Typography } from '@/components/design-system-ui';
import { Divider } from '@/components/divider/Divider';
import { missionPoolItemHeight, missionPoolSeparator } from '@/components/listSizes';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { Picture } from '@/platform/picture';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { MissionPoolTag } from './MissionPoolTag';
import { getTag, tagStatusMap } from './missionTags';
import { getStatus, getTimeline } from './missionTimes';

export interface MissionPoolHorizontalItemProps {
  data: MissionPoolInfo;
  /**
   * Gets no argument, so the caller has to bind the mission to it.
   */
  onPressItem: () => void;
}

export function MissionPoolHorizontalItem({ data, onPressItem }: MissionPoolHorizontalItemProps) {
  const { borderRadiusLG, colorBgSecondary, colorBgBorder, colorSuccess, colorTextLight1, colorTextLight4 } =
    useQuilletTheme().qlThemes;
  const { name, logo, backdrop_image, reward, tags } = data;
  // Only the first tag is drawn. When there is none, the whole row is left out, and the status tag
  // with it.
  const [tag] = tags ?? [];
  // The gradient runs from left to right and reaches the solid dark colour at a tenth of the
  // width. On a card 360 wide that is at 36, so it hides the right edge of the backdrop, which is
  // 40 wide.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPressItem}
      style={[styles.card, { borderRadius: borderRadiusLG, backgroundColor: colorBgSecondary }]}
    >
      <Picture source={backdrop_image ?? undefined} blurRadius={30} style={styles.backdrop} />
      <LinearGradient
        colors={['transparent', '#1A1A1A']}
        locations={[0, 0.1]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <Image src={logo} squircleSize={40} />
      <View style={styles.facts}>
        <Typography.Text ellipsis style={[FontSemiBold, { color: colorTextLight1 }]}>
          {name}
        </Typography.Text>
        <Typography.Text ellipsis size="sm" style={{ color: colorTextLight4 }}>
          {getTimeline(data)}
        </Typography.Text>
        <View style={styles.row}>
          <Typography.Text size="sm" style={{ color: colorTextLight4 }}>
            Rewards:
          </Typography.Text>
          <Typography.Text ellipsis size="sm" style={[styles.reward, { color: colorSuccess }]}>
            {reward}
          </Typography.Text>
        </View>
        <Divider color={colorBgBorder} style={styles.divider} />
        {tag !== undefined && (
          <View style={styles.row}>
            <MissionPoolTag data={getTag(tag)} />
            <MissionPoolTag data={tagStatusMap[getStatus(data)]} />
          </View>
        )}
      </View>
    </Pressable>
  );
}

/**
 * Height and margin together are the step from row to row that the list counts on; changing them
 * here alone would put its offsets out. The hidden overflow cuts the backdrop and the gradient to
 * the rounded corners, and `flexShrink` makes a long reward end in an ellipsis instead of running
 * out of its row.
 */
const styles = StyleSheet.create({
  card: {
    height: missionPoolItemHeight,
    marginBottom: missionPoolSeparator,
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    overflow: 'hidden',
  },
  backdrop: { position: 'absolute', left: 0, top: 0, height: missionPoolItemHeight, width: 40 },
  facts: { flex: 1 },
  row: { flexDirection: 'row', gap: 4 },
  reward: { flexShrink: 1 },
  divider: { marginVertical: 8 },
});
