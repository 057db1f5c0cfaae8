/*
 * Draws one list row for a site: its picture, title and address, the number of accounts it can
 * use, and a caret. The host is worked out once from the item's address and feeds both the picture
 * and the title. A caller can replace any of the three places, and the remaining props go straight
 * to the block underneath. SiteSummary reuses the row in this way, with its own middle and right
 * parts.
 */
import { CaretRightIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, Image, Typography } from '@/components/design-system-ui';
import { Web3Block, type Web3BlockProps } from '@/components/design-system-ui/web3-block/Web3Block';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { ColorMap } from '@/theme/colorMap';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getAccountCount, getImageSource, getSiteHost, getSiteTitle } from './siteAccess';

/**
 * The block's own style prop is left out because the row fills it itself; callers adjust the
 * outside through containerStyle.
 */
export interface DappAccessItemProps extends Omit<Web3BlockProps, 'customStyle'> {
  item: AuthUrlInfo;
  /** Each replaces what the row shows at its place. */
  leftItem?: ReactNode;
  /**
   * Replacement is decided with "??", so null or undefined brings back the default, while false
   * leaves the place empty.
   */
  middleItem?: ReactNode;
  rightItem?: ReactNode;
  /**
   * Applied last, so it wins over the row's own background, radius and minimum height.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A site that has asked for accounts. */
export function DappAccessItem({
  item,
  leftItem,
  middleItem,
  rightItem,
  containerStyle,
  ...blockProps
}: DappAccessItemProps) {
  const { colorBgSecondary, colorTextLight1, colorTextTertiary, borderRadiusLG } = useQuilletTheme().qlThemes;
  const host = getSiteHost(item.url);
  // The spread props come first so that the places set below win over them. The picture is keyed
  // by host: another host mounts a new image instead of reusing the old one's state.
  return (
    <Web3Block
      {...blockProps}
      leftItem={leftItem ?? <Image key={host} src={getImageSource(host)} shape="circle" squircleSize={28} />}
      middleItem={
        middleItem ?? (
          <View style={styles.line}>
            <Typography.Text ellipsis style={[styles.title, { color: colorTextLight1 }]}>
              {getSiteTitle(host, item.origin)}
            </Typography.Text>
            <Typography.Text ellipsis size="sm" style={[styles.address, { color: colorTextTertiary }]}>
              {item.url}
            </Typography.Text>
            <Typography.Text style={{ color: colorTextLight1 }}>{getAccountCount(item)}</Typography.Text>
          </View>
        )
      }
      rightItem={
        rightItem ?? <Icon phosphorIcon={CaretRightIcon} customSize={20} weight="bold" iconColor={ColorMap.disabled} />
      }
      customStyle={{
        container: [
          styles.container,
          { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG },
          containerStyle,
        ],
        right: styles.right,
      }}
    />
  );
}

/**
 * When the line is too narrow, the address has twice the title's shrink factor, and it never grows
 * past 132. The count has no shrink factor and so keeps its full width.
 */
const styles = StyleSheet.create({
  container: { minHeight: 52, paddingVertical: 0, alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...FontSemiBold, flexGrow: 1, flexShrink: 1 },
  address: { flexShrink: 2, maxWidth: 132 },
  right: { paddingLeft: 8 },
});
