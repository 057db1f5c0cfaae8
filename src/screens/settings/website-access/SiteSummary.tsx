/*
 * Heads a single site's screen with a DappAccessItem whose middle and right parts are replaced,
 * and a line below that counts connected accounts. The icon on the right follows the site's
 * isAllowed flag, while the count follows its isAllowedMap. The two are independent, so a blocked
 * site can still show connected accounts.
 */
import { PlugsConnectedIcon, ShieldSlashIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { BackgroundIcon, Typography } from '@/components/design-system-ui';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { DappAccessItem } from './DappAccessItem';
import { getSiteHost, getSiteTitle } from './siteAccess';

/**
 * Pads to at least two digits and never cuts: 3 becomes "03", 12 stays "12" and 120 stays "120".
 */
const writeCount = (count: number) => String(count).padStart(2, '0');

interface SiteSummaryProps {
  site: AuthUrlInfo;
  /** Those that the site could use. */
  accounts: WalletAccount[];
}

/** The site, whether it is blocked, and how many accounts it can use. */
export function SiteSummary({ site, accounts }: SiteSummaryProps) {
  const { qlThemes } = useQuilletTheme();
  const { colorError, colorTextLight1, colorTextTertiary } = qlThemes;
  const host = getSiteHost(site.url);
  // Starts from the given accounts, not from the map, so addresses in the map that belong to no
  // given account are not counted and the first number can't exceed the second. With three
  // accounts of which the map allows one, the line begins "01/03".
  const connected = accounts.filter(({ address }) => ownValue(site.isAllowedMap, address)).length;
  return (
    <View style={styles.box}>
      <DappAccessItem
        item={site}
        middleItem={
          <View style={styles.line}>
            <Typography.Text ellipsis style={[styles.title, { color: colorTextLight1 }]}>
              {getSiteTitle(host, site.origin)}
            </Typography.Text>
            <Typography.Text ellipsis="start" style={[styles.host, { color: colorTextTertiary }]}>
              {host}
            </Typography.Text>
          </View>
        }
        rightItem={
          <BackgroundIcon
            phosphorIcon={site.isAllowed ? PlugsConnectedIcon : ShieldSlashIcon}
            weight="fill"
            shape="circle"
            size="sm"
            backgroundColor={site.isAllowed ? qlThemes['green-6'] : colorError}
          />
        }
      />
      <Typography.Text style={{ color: colorTextTertiary }}>
        <Typography.Text style={{ color: colorTextLight1 }}>{writeCount(connected)}</Typography.Text>
        {`/${writeCount(accounts.length)} ${i18n.common.accountConnected}`}
      </Typography.Text>
    </View>
  );
}

/**
 * Title and host can both shrink, and the host takes the spare width, which puts its right-aligned
 * text against the icon.
 */
const styles = StyleSheet.create({
  box: { gap: 12, marginTop: 10, marginHorizontal: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...FontSemiBold, flexShrink: 1 },
  host: { flexShrink: 1, flexGrow: 1, textAlign: 'right' },
});
