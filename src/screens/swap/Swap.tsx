import { useIsFocused } from '@react-navigation/native';
import { ArrowsDownUpIcon } from 'phosphor-react-native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { ownValue } from '@/base/ownValue';
import { _getMultiChainAsset } from '@/chain-registry/assets';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Button } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SenderField } from '@/components/transactions/SenderField';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SwapFromField } from './fields/SwapFromField';
import { SwapRecipientField } from './fields/SwapRecipientField';
import { SwapToField } from './fields/SwapToField';
import { QuoteBlock } from './quotes/QuoteBlock';
import { getFeeFigures } from './quotes/quoteFigures';
import { SwapSheets } from './sheets/SwapSheets';
import { SwapBalance } from './SwapBalance';
import { useSwap } from './useSwap';

/** In ms: the keyboard has gone by then. */
const SHEET_DELAY = 100;

/** Swaps one token for another, in as many steps as it takes. */
export function Swap({ route }: ScreenProps<'Swap'>) {
  const group = route.params?.slug;
  const swap = useSwap(group);
  const { form, values, answer, quote, sourceChain, targetChain, fromAsset, isSubmitting } = swap;
  const { padding, size, sizeXS } = useQuilletTheme().qlThemes;

  const { accounts, isAllAccount } = useAppSelector(({ accountState }) => accountState);
  const price = useAppSelector((state) => state.price);
  const { assetRegistry, multiChainAssetMap } = useAppSelector((state) => state.assetRegistry);
  const accountName = useGetAccountByAddress(values.from)?.name ?? '';
  useBackButton(useIsFocused() && isSubmitting, () => true);

  if (swap.doneInfo) return <TransactionDone transactionDoneInfo={swap.doneInfo} />;

  const openDetails = () => {
    dismissKeyboard();
    setTimeout(() => swap.setSheet('detail')(true), SHEET_DELAY);
  };
  const homeName = ownValue(multiChainAssetMap, _getMultiChainAsset(fromAsset))?.name;
  return (
    <TransactionLayout title={swap.title} disableLeftButton={isSubmitting}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding, gap: size }}
      >
        {isAllAccount && (
          <SenderField
            senders={accounts.filter(({ address }) => !isAccountAll(address) && !isBitcoinAddress(address))}
            address={values.from}
            name={accountName}
            label="Swap from account"
            disabled={false}
            onSelect={(address) => form.setValue('from', address)}
          />
        )}
        <View style={{ gap: sizeXS }}>
          <SwapFromField
            tokenSelectorItems={swap.sources}
            assetValue={swap.fromTokenSlug}
            chainValue={sourceChain?.slug ?? ''}
            chainInfo={sourceChain}
            fromAsset={fromAsset}
            amountValue={values.fromAmount}
            onSelectToken={(slug) => form.setValue('fromTokenSlug', slug)}
            onChangeInput={swap.changeAmount}
          />
          <View style={styles.switch}>
            <Button
              type="secondary"
              size="xs"
              shape="circle"
              accessibilityLabel="Switch tokens"
              disabled={!swap.canSwitch}
              icon={getButtonIcon(ArrowsDownUpIcon, 'regular', 'sm')}
              onPress={swap.switchPair}
            />
          </View>
          <SwapToField
            tokenSelectorItems={swap.targets}
            assetValue={swap.toTokenSlug}
            chainValue={targetChain?.slug ?? ''}
            chainInfo={targetChain}
            toAsset={swap.toAsset}
            onSelectToken={(slug) => form.setValue('toTokenSlug', slug)}
            swapValue={swap.received}
            loading={swap.isLoading}
          />
        </View>
        {swap.recipientChain && <SwapRecipientField form={form} chain={swap.recipientChain} />}
        {!!values.from && sourceChain && (
          <SwapBalance
            address={values.from}
            chain={sourceChain}
            tokenSlug={swap.fromTokenSlug}
            alternativeAsset={swap.alternativeAsset}
            isCrossChain={swap.isCrossChain}
          />
        )}
        {answer && quote && !swap.recipientError && (
          <QuoteBlock
            quote={quote}
            aliveUntil={answer.aliveUntil}
            isLoading={swap.isLoading}
            estimatedFee={getFeeFigures(quote, assetRegistry, price).estimatedFee}
            currencySymbol={price.currencyData.symbol}
            openDetails={openDetails}
          />
        )}
        {answer?.error && !swap.recipientError && <Warning isDanger message={answer.error.message} />}
        {answer && swap.isCrossChain && !swap.recipientError && homeName && targetChain && (
          <AlertBox
            type="warning"
            title="Action needed"
            description={`The amount you entered is higher than your available balance on ${targetChain.name} network. You need to first transfer cross-chain from ${homeName} network to ${targetChain.name} network to continue swapping`}
          />
        )}
        {!!group && !fromAsset && (
          <AlertBox
            type="warning"
            title={i18n.warningTitle.payAttention}
            description={`No swap pair for this token found. Switch to ${isEthereumAddress(values.from) ? 'Polkadot' : 'Ethereum'} account to see available swap pairs `}
          />
        )}
      </ScrollView>
      <View style={{ padding }}>
        <Button loading={isSubmitting} disabled={!swap.canSwap} onPress={swap.swap}>
          Swap
        </Button>
      </View>
      <SwapSheets swap={swap} />
    </TransactionLayout>
  );
}

const styles = StyleSheet.create({ switch: { alignItems: 'center' } });
