/*
 * Draws the row of buttons under a mission's details: two round ones for its web pages and one for
 * joining. The round ones open their address with `openLink` and leave the details open. Joining
 * closes the details and hands the mission's own `url` to `openContentLink`.
 */
import {
  GlobeHemisphereWestIcon,
  type Icon as PhosphorIcon,
  PlusCircleIcon,
  TwitterLogoIcon,
} from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { openContentLink } from '@/core/remote-content/openContentLink';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

interface PageButtonProps {
  icon: PhosphorIcon;
  label: string;
  /**
   * Without it the button is still drawn and can be pressed, but the press does nothing.
   */
  url?: string;
}

/**
 * Only the icon is visible, so the label is there for screen readers.
 */
function PageButton({ icon, label, url }: PageButtonProps) {
  const { colorBgBorder } = useQuilletTheme().qlThemes;
  return (
    <Button
      type="secondary"
      size="xs"
      shape="circle"
      accessibilityLabel={label}
      icon={<Icon phosphorIcon={icon} size="sm" weight="fill" />}
      onPress={() => url && void openLink(url)}
      style={[styles.page, { borderColor: colorBgBorder }]}
    />
  );
}

export interface MissionPoolFooterProps {
  data: MissionPoolInfo;
  closeDetailModal: () => void;
  /**
   * One of two reasons for disabling the join button; a mission without a `url` is the other.
   */
  disabledJoinNowBtn: boolean;
}

/** The ways to a mission's pages. */
export function MissionPoolFooter({ data, closeDetailModal, disabledJoinNowBtn }: MissionPoolFooterProps) {
  const { url, campaign_url, twitter_url } = data;
  const join = () => {
    // Closing comes first, so that the modal is not left lying over what the link opens.
    closeDetailModal();
    openContentLink(url);
  };
  return (
    <View style={styles.row}>
      <PageButton icon={GlobeHemisphereWestIcon} label="Campaign page" url={campaign_url} />
      <PageButton icon={TwitterLogoIcon} label="Twitter" url={twitter_url} />
      <Button
        size="xs"
        shape="round"
        icon={getButtonIcon(PlusCircleIcon, 'fill', 'sm')}
        disabled={disabledJoinNowBtn || !url}
        onPress={join}
      >
        {i18n.buttonTitles.joinNow}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  page: { borderWidth: 2 },
});
