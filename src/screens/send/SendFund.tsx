/*
 * Renders the transfer screen as two steps in one container, recipient first and amount second,
 * and replaces both with a closing view once the transfer is done. `useSendFund` supplies the
 * form, the lists and the actions; this component adds the back handling and the button for the
 * maximum. The token and destination row stays in place through both steps. A request for the
 * maximum runs through `maxAsking`, and typing, going back or submitting drops it, so a late
 * answer can't overwrite what came after.
 */
import { useIsFocused } from '@react-navigation/native';
import { ArrowCircleRightIcon, PaperPlaneTiltIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type TextInputInstance } from 'react-native';
import { capitalize } from '@/base/capitalize';
import { createAsking } from '@/base/createAsking';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { _isChainEvmCompatible } from '@/chain-registry/chains';
import { Button } from '@/components/design-system-ui';
import type { ForcedAmount } from '@/components/fields/Amount';
import { FreeBalanceDisplay } from '@/components/free-balance/FreeBalanceDisplay';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { SenderField } from '@/components/transactions/SenderField';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AmountStep } from './AmountStep';
import { RecipientStep } from './RecipientStep';
import { TokenRoute } from './TokenRoute';
import { useSendFund } from './useSendFund';

/** Sends a token to an address, on its own chain or across chains: first who gets it, then how much. */
export function SendFund({ route, navigation }: ScreenProps<'SendFund'>) {
  // The screen may be opened without params; both values are then undefined.
  const { slug, recipient } = route.params ?? {};
  const { padding, size, colorSuccess } = useQuilletTheme().qlThemes;
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  const send = useSendFund(slug, recipient);
  const { form, values, token, balance, lists, isAmountStep, isSubmitting } = send;

  const amountInput = useRef<TextInputInstance>(null);
  // Wrapped in an object, so a second press of the button yields a new state even when the maximum
  // is the same string, as it may be after the user has typed over it.
  const [forcedAmount, setForcedAmount] = useState<ForcedAmount>();
  /** The maximum may come late: it is dropped when the user has done something else meanwhile. */
  const [maxAsking] = useState(createAsking);
  // The focus moves at once, while the maximum is still awaited. If the user types `5` before it
  // arrives, `onType` has dropped the request and `5` stays.
  const fillMax = () => {
    amountInput.current?.focus();
    void maxAsking.ask(send.getNewestMax(), ({ value }) => setForcedAmount({ value }));
  };
  // The forced amount is cleared as well, because `AmountStep` unmounts here and would otherwise
  // be given the old maximum when it mounts again.
  const goToRecipient = () => {
    maxAsking.drop();
    setForcedAmount(undefined);
    send.goToRecipient();
  };
  // Dropped before submitting, so that a late maximum can't change the field while the transfer is
  // being made.
  const submit = () => {
    maxAsking.drop();
    send.submit();
  };

  // Takes over the back button in two cases: on the amount step it returns to the recipient, and
  // during submission the press is swallowed so that nobody leaves halfway. On the recipient step
  // at rest, or when another screen has the focus, the handler is off. Returning true marks the
  // press as handled. This call has to stay above the early return below, since hooks must run in
  // the same order at each render.
  useBackButton(useIsFocused() && !send.isDone && (isAmountStep || isSubmitting), () => {
    if (!isSubmitting) goToRecipient();
    return true;
  });

  if (send.isDone) return <TransactionDone transactionDoneInfo={send.transactionDoneInfo} />;

  // The button for the maximum is withheld only for the native token of an EVM chain sent within
  // that chain. Another token, another destination or a missing `chainInfo` leaves it in place.
  const { chainInfo, nativeTokenSlug } = balance;
  // What gas will cost is known only when the amount is.
  const hasMax = !(
    chainInfo &&
    _isChainEvmCompatible(chainInfo) &&
    values.destChain === values.chain &&
    values.asset === nativeTokenSlug
  );
  // The arrow in the header follows the same path as the system back button: from the amount to
  // the recipient, and from there off the screen.
  return (
    <ContainerWithSubHeader
      isShowMainHeader
      disabledMainHeader={isSubmitting}
      title={isAmountStep ? i18n.common.amount : send.title}
      titleTextAlign="left"
      disabled={isSubmitting}
      onPressBack={isAmountStep ? goToRecipient : navigation.goBack}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: padding, paddingTop: size, gap: size }}
      >
        {/* Otherwise the current account sends. */}
        {isAllAccount && !isAmountStep && (
          <SenderField
            senders={lists.senders}
            address={values.from}
            name={send.senderName}
            disabled={isSubmitting}
            onSelect={send.selectSender}
          />
        )}
        <TokenRoute
          tokens={lists.tokens}
          destinations={lists.destinations}
          values={values}
          symbol={_getAssetSymbol(token)}
          disabled={isSubmitting || isAmountStep}
          picksDestination={isAmountStep && lists.destinations.length === 1}
          onSelectToken={({ slug: tokenSlug }) => send.selectToken(tokenSlug)}
          onSelectDestination={send.selectDestination}
        />
        {isAmountStep ? (
          <AmountStep
            ref={amountInput}
            form={form}
            values={values}
            decimals={_getAssetDecimals(token)}
            forcedAmount={forcedAmount}
            getNewestMax={send.getNewestMax}
            onType={maxAsking.drop}
            disabled={isSubmitting}
          />
        ) : (
          <RecipientStep form={form} values={values} balance={balance} disabled={isSubmitting} />
        )}
      </ScrollView>

      {isAmountStep ? (
        <View style={[styles.footer, { padding }]}>
          <View style={styles.balanceLine}>
            <FreeBalanceDisplay
              {...balance}
              tokenSlug={values.asset}
              label={`${capitalize(i18n.customization.balance.toLowerCase())}:`}
              style={styles.balance}
            />
            {hasMax && (
              <Button
                type="ghost"
                size="xs"
                disabled={isSubmitting}
                onPress={fillMax}
                externalTextStyle={{ color: colorSuccess }}
              >
                {i18n.common.max}
              </Button>
            )}
          </View>
          <Button
            loading={isSubmitting}
            disabled={!send.canSubmit}
            icon={getButtonIcon(PaperPlaneTiltIcon)}
            onPress={submit}
          >
            {i18n.buttonTitles.transfer}
          </Button>
        </View>
      ) : (
        <View style={[styles.footer, { padding }]}>
          <Button
            loading={isSubmitting}
            disabled={!send.canGoOn}
            icon={getButtonIcon(ArrowCircleRightIcon)}
            onPress={() => void send.goToAmount()}
          >
            {i18n.buttonTitles.next}
          </Button>
        </View>
      )}
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 12 },
  balanceLine: { flexDirection: 'row', alignItems: 'center' },
  balance: { flex: 1 },
});
