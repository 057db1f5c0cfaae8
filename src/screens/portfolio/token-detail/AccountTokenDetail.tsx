/*
 * Draws one account's holding of a token as a panel: the avatar, name and shortened address with
 * the total beside them, and the transferable and locked parts below. The raw amounts come from
 * the balance item, while decimals, symbol and origin chain come from the registry entry for its
 * token slug. The total hides itself through TokenAmount, whereas the two rows read the same
 * setting here and choose between a number and the hidden figure.
 */
import { StyleSheet, View } from 'react-native';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { ownValue } from '@/base/ownValue';
import { toShort } from '@/base/toShort';
import { _getAssetDecimals, _getAssetOriginChain, _getAssetSymbol } from '@/chain-registry/assets';
import { Avatar, Typography } from '@/components/design-system-ui';
import { HIDDEN_FIGURE } from '@/components/hidden-balance/hiddenFigure';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useGetChainPrefixBySlug } from '@/core/chains/useGetChainPrefixBySlug';
import type { BalanceItem } from '@/core/messages/records/balances';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getTotal } from './getTokenHolders';
import { TokenAmount } from './TokenAmount';

/** What one account holds of a token. */
export function AccountTokenDetail({ item }: { item: BalanceItem }) {
  const theme = useQuilletTheme().qlThemes;
  const asset = useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, item.tokenSlug));
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  // The account may not be found; the name is then left out and the address alone identifies the
  // holder.
  const account = useGetAccountByAddress(item.address);
  const prefix = useGetChainPrefixBySlug(_getAssetOriginChain(asset));
  // Item amounts count the token's smallest unit, so each figure needs these decimals: with 10 of
  // them, 25000000000 reads as 2.5.
  const decimals = _getAssetDecimals(asset);
  const suffix = _getAssetSymbol(asset);
  // Encoded with the prefix of the token's origin chain, so one account can read differently under
  // tokens of different chains. The avatar still takes the unchanged item address.
  const shownAddress = `(${toShort(reformatAddress(item.address, prefix))})`;
  // These two add up to the total in the head, which getTotal forms as free plus locked. The
  // labels double as React keys, so they have to stay distinct.
  const rows = [
    { label: i18n.tokenDetail.transferable, value: item.free },
    { label: i18n.tokenDetail.locked, value: item.locked },
  ];

  return (
    <View style={[styles.panel, { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG }]}>
      <View style={styles.head}>
        <Avatar value={item.address} size={24} />
        <View style={styles.account}>
          {account && (
            <Typography.Text ellipsis style={[styles.name, { color: theme.colorTextLight1 }]}>
              {account.name}
            </Typography.Text>
          )}
          <Typography.Text size="sm" style={{ color: theme.colorTextLight4 }}>
            {shownAddress}
          </Typography.Text>
        </View>
        <TokenAmount
          value={getTotal(item)}
          decimal={decimals}
          suffix={suffix}
          size={theme.fontSize}
          textStyle={FontSemiBold}
          intOpacity={0.85}
          decimalOpacity={0.85}
          unitOpacity={0.85}
        />
      </View>
      <MetaInfo spaceSize="xs" labelColorScheme="gray" valueColorScheme="gray" style={styles.parts}>
        {rows.map(({ label, value }) =>
          isShowBalance ? (
            <MetaInfo.Number
              key={label}
              label={label}
              value={value}
              decimals={decimals}
              suffix={suffix}
              size="sm"
              unitColor={theme.colorTextLight4}
            />
          ) : (
            <MetaInfo.Text key={label} label={label} value={HIDDEN_FIGURE} />
          ),
        )}
      </MetaInfo>
    </View>
  );
}

/**
 * The parts are indented by 32, the avatar's 24 plus the gap of 8, so that they start level with
 * the account name.
 */
const styles = StyleSheet.create({
  panel: { padding: 12, gap: 8, marginBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  account: { flex: 1 },
  name: { ...FontSemiBold, maxWidth: 120 },
  parts: { paddingLeft: 32 },
});
