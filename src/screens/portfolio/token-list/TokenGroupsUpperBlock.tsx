/*
 * Shows the total, its change and the transfer buttons at the head of the token list. The figures
 * come in as props, while the currency symbol and the choice to hide balances are read from the
 * store. A press on the figures goes through `toggleBalances` to that same store value, which
 * brings the block back in its other form. Two conditions shape the output, hidden and unknown,
 * and hidden wins in the line of the change: it then looks the same whether the total is known or
 * not.
 */
import type { BigNumber } from 'bignumber.js';
import { EyeIcon, EyeSlashIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { BRAND_TOKEN_BUY_URL } from '@/base/settings';
import { Icon, Number, Tag, Typography } from '@/components/design-system-ui';
import { HIDDEN_FIGURE } from '@/components/hidden-balance/hiddenFigure';
import { useAppSelector } from '@/core/store/store';
import { useShowBuyToken } from '@/core/store/useShowBuyToken';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { UNKNOWN_FIGURE } from '../token-rows/unknownFigure';
import ActionButton from './ActionButton';
import { BalancesVisibility } from './BalancesVisibility';
import { ButtonIcon } from './ButtonIcon';
import { toggleBalances } from './toggleBalances';

/**
 * The caller decides what is unknown by leaving out `totalValue`; the change figures are required
 * all the same, and are not drawn as numbers in that case.
 */
export interface TokenGroupsUpperBlockProps {
  /** Absent while nothing is known of it. */
  totalValue?: BigNumber;
  /** The change over 24 hours, without a sign. */
  totalChangeValue: BigNumber;
  /**
   * Without a sign too, since the same prefix is put before it as before the value. A negative
   * number here would carry two signs.
   */
  totalChangePercent: BigNumber;
  isPriceDecrease: boolean;
  onOpenReceive: () => void;
  onOpenSendFund: () => void;
  onOpenBridgeFund: () => void;
}

/** The portfolio's value, its change, and what can be done with it. A press on the figures hides or shows them all. */
export function TokenGroupsUpperBlock({
  totalValue,
  totalChangeValue,
  totalChangePercent,
  isPriceDecrease,
  onOpenReceive,
  onOpenSendFund,
  onOpenBridgeFund,
}: TokenGroupsUpperBlockProps) {
  const theme = useQuilletTheme().qlThemes;
  // Read from the store and not passed in, so the eye icon, the figures and the tag all switch in
  // the same render after a press.
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  const symbol = useAppSelector(({ price }) => price.currencyData.symbol);
  const { isShowBuyToken } = useShowBuyToken();
  // Long labels need the room of small phones.
  const actionGap = useWindowDimensions().width < 360 ? 8 : 24;
  // A total of zero is a known one and is drawn as a number. Only a missing total puts
  // `UNKNOWN_FIGURE` in place of the change, drops its sign and symbol, and removes the percentage
  // tag while balances are shown.
  const isUnknown = totalValue === undefined;
  // The direction comes from the flag alone. With the symbol '$' and a change of 12 at 3 percent,
  // a decrease gets the prefixes '- $' and '- ', any other status '+ $' and '+ '. A change of zero
  // therefore reads as a plus.
  const sign = isPriceDecrease ? '- ' : '+ ';
  const texts = i18n.cryptoScreen;

  // With 'box-none' the block and its row of buttons take no touches themselves, only their
  // children do. A touch in the gaps goes on to what lies behind.
  return (
    <View style={styles.block} pointerEvents="box-none">
      <TouchableOpacity accessibilityRole="button" style={styles.figures} onPress={toggleBalances}>
        <BalancesVisibility value={totalValue} symbol={symbol} subFloatNumber />
        <View style={styles.change}>
          <Icon
            phosphorIcon={isShowBalance ? EyeIcon : EyeSlashIcon}
            size="md"
            weight="bold"
            iconColor={theme.colorTextLight4}
          />
          {isShowBalance ? (
            <Number
              value={isUnknown ? UNKNOWN_FIGURE : totalChangeValue}
              decimal={0}
              size={theme.fontSize}
              prefix={isUnknown ? undefined : sign + symbol}
            />
          ) : (
            <Typography.Text style={{ color: theme.colorTextLight1 }}>{HIDDEN_FIGURE}</Typography.Text>
          )}
          {!(isShowBalance && isUnknown) && (
            <Tag shape="round" closable={false} color={isPriceDecrease ? 'error' : 'success'}>
              {isShowBalance ? (
                <Number
                  value={totalChangePercent}
                  decimal={0}
                  size={10}
                  prefix={sign}
                  suffix="%"
                  textStyle={FontBold}
                />
              ) : (
                <Typography.Text size="xs" style={[FontBold, { color: theme.colorTextLight1 }]}>
                  {HIDDEN_FIGURE}
                </Typography.Text>
              )}
            </Tag>
          )}
        </View>
      </TouchableOpacity>
      <View style={[styles.actions, { gap: actionGap }]} pointerEvents="box-none">
        <ActionButton label={texts.receive} icon={ButtonIcon.Receive} onPress={onOpenReceive} />
        <ActionButton label={texts.send} icon={ButtonIcon.SendFund} onPress={onOpenSendFund} />
        <ActionButton label={texts.bridge} icon={ButtonIcon.Bridge} onPress={onOpenBridgeFund} />
        {isShowBuyToken && (
          <ActionButton label={texts.buy} icon={ButtonIcon.Buy} onPress={() => void openLink(BRAND_TOKEN_BUY_URL)} />
        )}
      </View>
    </View>
  );
}

/**
 * In `TokensLayout` the row with the list's actions starts right below this block, at 238. The
 * offsets at which `useHeaderAnimation` fades that row and brings in the fixed bar, 210 to 220,
 * are plain numbers and do not follow this height, so both need changing together.
 */
const styles = StyleSheet.create({
  block: { height: 238, alignItems: 'center', paddingTop: 24 },
  figures: { alignItems: 'center', gap: 8 },
  change: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  actions: { width: '100%', flexDirection: 'row', justifyContent: 'center', paddingTop: 24 },
});
