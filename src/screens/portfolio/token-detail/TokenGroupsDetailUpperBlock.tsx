/*
 * Draws the head of the token screen: a back button with the title, the value in the chosen
 * currency, and a row of action buttons. It fetches no balances; the value and nearly all handlers
 * come from the screen, while the currency symbol and the choice to offer buying come from the
 * store hooks. Only the buy action is handled here, by opening a link.
 */
import type { BigNumber } from 'bignumber.js';
import { CaretLeftIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { BRAND_TOKEN_BUY_URL } from '@/base/settings';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { useAppSelector } from '@/core/store/store';
import { useShowBuyToken } from '@/core/store/useShowBuyToken';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { ColorMap } from '@/theme/colorMap';
import ActionButton from '../token-list/ActionButton';
import { BalancesVisibility } from '../token-list/BalancesVisibility';
import { ButtonIcon } from '../token-list/ButtonIcon';

export interface TokenGroupsDetailUpperBlockProps {
  onClickBack: () => void;
  groupSymbol: string;
  /** Absent while nothing is known of it. */
  balanceValue?: BigNumber;
  onOpenReceive: () => void;
  /**
   * This handler and the one for bridging reach the block through the spread result of
   * useTransferActions, so renaming either one means renaming it in that hook too.
   */
  onOpenSendFund: () => void;
  onOpenBridgeFund: () => void;
}

/** The value of one token or token group, and what can be done with it. */
export function TokenGroupsDetailUpperBlock({
  onClickBack,
  groupSymbol,
  balanceValue,
  onOpenReceive,
  onOpenSendFund,
  onOpenBridgeFund,
}: TokenGroupsDetailUpperBlockProps) {
  const currencySymbol = useAppSelector(({ price }) => price.currencyData.symbol);
  const { isShowBuyToken } = useShowBuyToken();
  const texts = i18n.cryptoScreen;
  // Buying has to stay last, because it is removed by cutting off the final entry: without it the
  // four actions become receive, send and bridge. Each name serves as React key and as
  // accessibility label, since these buttons show no text.
  const actions = [
    { name: texts.receive, icon: ButtonIcon.Receive, onPress: onOpenReceive },
    { name: texts.send, icon: ButtonIcon.SendFund, onPress: onOpenSendFund },
    { name: texts.bridge, icon: ButtonIcon.Bridge, onPress: onOpenBridgeFund },
    { name: texts.buy, icon: ButtonIcon.Buy, onPress: () => void openLink(BRAND_TOKEN_BUY_URL) },
  ];
  // With box-none the containers take no touches themselves, so a drag that starts between the
  // buttons reaches what lies behind, while the buttons still respond.
  return (
    <View style={styles.block} pointerEvents="box-none">
      <View style={styles.head} pointerEvents="box-none">
        <Button
          type="ghost"
          size="xs"
          icon={<Icon phosphorIcon={CaretLeftIcon} size="md" />}
          accessibilityLabel={i18n.common.back}
          onPress={onClickBack}
          style={styles.back}
        />
        <Typography.Title level={4} numberOfLines={1} style={styles.title}>
          {`${i18n.title.token}: ${groupSymbol}`}
        </Typography.Title>
      </View>
      <BalancesVisibility value={balanceValue} symbol={currencySymbol} subFloatNumber />
      <View style={styles.actions} pointerEvents="box-none">
        {(isShowBuyToken ? actions : actions.slice(0, -1)).map(({ name, ...action }) => (
          <ActionButton key={name} accessibilityLabel={name} {...action} />
        ))}
      </View>
    </View>
  );
}

/**
 * The fixed height has to cover all the parts: the head takes 8 + 40 + 20 = 68, the figure 46 and
 * the padding above the actions 24, which leaves 76 of 214 for the buttons. The back button is
 * positioned absolutely so that it does not push the title off centre, and the title's margins of
 * 40 keep long names clear of it.
 */
const styles = StyleSheet.create({
  block: { width: '100%', height: 214, alignItems: 'center' },
  head: { width: '100%', height: 40, flexDirection: 'row', alignItems: 'center', marginTop: 8, marginBottom: 20 },
  back: { position: 'absolute', left: 0, zIndex: 1 },
  title: { flex: 1, textAlign: 'center', marginHorizontal: 40, color: ColorMap.light },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: 24, paddingTop: 24 },
});
