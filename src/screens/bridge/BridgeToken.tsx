import { useIsFocused } from '@react-navigation/native';
import { PaperPlaneRightIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { TokenSelector } from '@/components/choosers/TokenSelector';
import { Button } from '@/components/design-system-ui';
import { Amount } from '@/components/fields/Amount';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import { FreeBalanceDisplay } from '@/components/free-balance/FreeBalanceDisplay';
import { SenderField } from '@/components/transactions/SenderField';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { useBridge } from './useBridge';

/** Moves tokens between the user's home chains and the Halvern network. */
export function BridgeToken({ route }: ScreenProps<'Bridge'>) {
  const { padding, size, sizeXXS, colorTextLight4 } = useQuilletTheme().qlThemes;
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const bridge = useBridge(route.params?.slug);
  const { from, token, amount, tokens, destination, balance, button, isBusy } = bridge;
  const senderName = useGetAccountByAddress(from)?.name ?? '';
  const tokenSelector = useRef<ChooserHandle>(null);
  useBackButton(useIsFocused() && isBusy, () => true);

  if (bridge.isDone) return <TransactionDone transactionDoneInfo={bridge.transactionDoneInfo} />;

  const decimals = token?.decimals ?? 18;
  return (
    <TransactionLayout title="Bridge Tokens" disableMainHeader={isBusy} disableLeftButton={isBusy}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: padding, paddingTop: size, gap: size }}
      >
        <SenderField
          senders={accounts.filter(({ address }) => !isAccountAll(address))}
          address={from}
          name={senderName}
          disabled={isBusy}
          onSelect={bridge.selectSender}
        />
        <View style={[styles.row, { gap: sizeXXS }]}>
          <View style={styles.part}>
            <TokenSelector
              tokenSelectorRef={tokenSelector}
              items={tokens}
              selectedValueMap={token ? { [token.slug]: true } : {}}
              onSelectItem={({ slug }) => bridge.selectToken(slug)}
              disabled={isBusy || tokens.length === 0}
              showAddBtn={false}
              renderSelected={() => (
                <TokenSelectField
                  value={token?.symbol}
                  logoKey={token?.slug ?? ''}
                  subLogoKey={token?.originChain}
                  // On a narrow phone "Select token" takes two lines.
                  isWrapping
                  outerStyle={styles.field}
                />
              )}
            />
          </View>
          <PaperPlaneRightIcon size={20} color={colorTextLight4} />
          <View style={[styles.part, styles.destination]}>
            <TokenSelectField
              value={destination.chainName}
              logoKey={destination.logoKey}
              disabled
              // Main and test networks often begin alike.
              isWrapping
              outerStyle={styles.field}
            />
          </View>
        </View>
        <Amount
          // What was typed is still there when a failed transfer brings the form back.
          value={/^\d+$/.test(amount) ? getInputValuesFromString(amount, decimals) : ''}
          decimals={decimals}
          placeholder="0"
          editable={!isBusy}
          onChangeValue={bridge.changeAmount}
        />
      </ScrollView>
      <View style={[styles.footer, { padding }]}>
        {token && <FreeBalanceDisplay {...balance} tokenSlug={token.slug} tokenType={token.assetType} />}
        <Button loading={button.isLoading} disabled={!bridge.canSubmit} onPress={bridge.submit}>
          {button.label}
        </Button>
      </View>
    </TransactionLayout>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  part: { flex: 1, minWidth: 0 },
  destination: { flex: 1.4 }, // Its names are longer.
  field: { marginBottom: 0 },
  footer: { gap: 12 },
});
