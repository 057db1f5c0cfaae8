/*
 * Shows a modal about one token, with its transferable and locked amounts, and in the view of all
 * accounts a second tab that lists the holders. The first tab reads the computed balance map
 * passed in by the caller, while the second reads the raw balances from the store through
 * getTokenHolders. Visibility belongs to the caller and the selected tab to the modal component,
 * which resets it when the visibility changes.
 */
import { ArrowLeftIcon, CoinsIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BN_ZERO } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { QlModal, Typography } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import type { TokenBalanceInfo } from '@/core/balances/records';
import { deviceHeight } from '@/core/device';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { UNKNOWN_FIGURE } from '../token-rows/unknownFigure';
import { AccountTokenDetail } from './AccountTokenDetail';
import { getTokenHolders } from './getTokenHolders';
import { QlTab } from './QlTab';
import { TokenAmount } from './TokenAmount';

/** The token whose details are shown. */
export type CurrentTokenInfo = Pick<TokenBalanceInfo, 'slug' | 'symbol'>;

export interface TokenDetailModalProps {
  modalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /**
   * Names the token only; its amounts are looked up by slug in the map below at each render, so an
   * open modal follows new balances.
   */
  currentTokenInfo?: CurrentTokenInfo;
  tokenBalanceMap: Record<string, TokenBalanceInfo>;
}

/**
 * Kept as constants so that the tab type below can be derived from the values.
 */
const tabs = [
  { label: 'Token details', value: 'tokenDetails' },
  { label: 'Account details', value: 'accountDetails' },
] as const;
/**
 * A tab added to the list becomes a valid value here at once, but the modal body treats each value
 * other than tokenDetails as the list of holders, so it needs a branch of its own.
 */
type Tab = (typeof tabs)[number]['value'];

/** What the current account holds of one token; for all accounts together, also who holds how much. */
export function TokenDetailModal({
  modalVisible,
  setVisible,
  currentTokenInfo,
  tokenBalanceMap,
}: TokenDetailModalProps) {
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  // This state sits outside the modal's content and so survives a closing; without the reset in
  // onChangeModalVisible, the next token could open on the holders.
  const [selectedTab, selectTab] = useState<Tab>('tokenDetails');
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setVisible}
      onChangeModalVisible={() => selectTab('tokenDetails')}
      // Elsewhere the drag would take the list's scrolling.
      isAllowSwipeDown={platformName === 'ios'}
      modalTitle={i18n.header.tokenDetails}
    >
      <View style={styles.content}>
        {isAllAccount && (
          <QlTab tabs={tabs} selectedValue={selectedTab} onSelectType={selectTab} tabType="tokenDetail" />
        )}
        {selectedTab === 'tokenDetails' ? (
          <TokenAmounts
            symbol={currentTokenInfo?.symbol}
            balance={ownValue(tokenBalanceMap, currentTokenInfo?.slug ?? '')}
          />
        ) : (
          <Holders token={currentTokenInfo} onPressBack={() => setVisible(false)} />
        )}
      </View>
    </QlModal>
  );
}

/**
 * Amounts arrive here already in whole tokens, hence a decimal of 0, unlike the raw amounts in
 * AccountTokenDetail. A balance marked unknown shows the unknown figure, while a missing balance
 * shows zero.
 */
function TokenAmounts({ symbol = '', balance }: { symbol?: string; balance?: TokenBalanceInfo }) {
  const theme = useQuilletTheme().qlThemes;
  const rows = [
    { label: i18n.common.transferable, amount: balance?.free },
    { label: i18n.common.locked, amount: balance?.locked },
  ];
  return (
    <View style={[styles.panel, { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG }]}>
      {rows.map(({ label, amount }) => (
        <View key={label} style={styles.row}>
          <Typography.Text style={{ color: theme.colorTextLight2 }}>{label}</Typography.Text>
          <TokenAmount
            value={balance?.isUnknown ? UNKNOWN_FIGURE : (amount?.value ?? BN_ZERO)}
            decimal={0}
            suffix={symbol}
            size={14}
            intOpacity={0.85}
            decimalOpacity={0.45}
            unitOpacity={0.85}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Mounted only while its tab is selected, so the raw balance map is read from the store only then.
 * The button of the empty state closes the modal.
 */
function Holders({ token, onPressBack }: { token?: CurrentTokenInfo; onPressBack: () => void }) {
  const { currentAccount, isAllAccount } = useAppSelector(({ accountState }) => accountState);
  const balanceMap = useAppSelector(({ balance }) => balance.balanceMap);
  // For all accounts, zero holdings and the combined entry are dropped and the rest are sorted by
  // total; a single account is listed even at zero. Only entries in the ready state count, so the
  // empty state also appears while balances are still loading.
  const holders = getTokenHolders(balanceMap, token?.slug, currentAccount?.address ?? '', isAllAccount);
  if (holders.length === 0) {
    return (
      <View style={styles.empty}>
        <EmptyList
          icon={CoinsIcon}
          title={i18n.formatString(i18n.emptyScreen.tokenDetailModalEmptyTitle, token?.symbol ?? '')}
          message={i18n.emptyScreen.tokenDetailModalEmptyMessage}
          addBtnLabel={i18n.common.backToHome}
          iconButton={ArrowLeftIcon}
          onPressAddBtn={onPressBack}
        />
      </View>
    );
  }
  // The address can serve as key because getTokenHolders takes it from the keys of the balance
  // map, where no two are equal.
  return (
    <ScrollView style={styles.list} showsVerticalScrollIndicator={false}>
      {holders.map((item) => (
        <AccountTokenDetail key={item.address} item={item} />
      ))}
    </ScrollView>
  );
}

/**
 * The list grows with its content up to 60% of the device height and scrolls beyond that: on a
 * height of 800 the limit is 480.
 */
const styles = StyleSheet.create({
  content: { width: '100%', gap: 16, paddingTop: 8 },
  panel: { padding: 12, gap: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  list: { maxHeight: 0.6 * deviceHeight },
  empty: { height: 300 },
});
