/*
 * Lays out the form for joining a pool: the step reached, the account, its balance, the amount
 * with its worth, the choice of target, and the facts with a warning. It keeps no form state of
 * its own: values come from `earn`, and changes go back through its setters or the form's control.
 * The pool's type decides which target selector appears, and the next planned step decides which
 * balance is shown. Until the pool is known, the selector, the facts and the warning stay away.
 */
import { useRef, type Ref } from 'react';
import { StyleSheet, View, type TextInputInstance } from 'react-native';
import { YieldPoolType } from '@/base/enums/earning';
import { _getAssetDecimals } from '@/chain-registry/assets';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { ActivityIndicator, Divider, Number } from '@/components/design-system-ui';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { FormItem } from '@/components/fields/FormItem';
import { InputAmount } from '@/components/fields/InputAmount';
import { FreeBalance } from '@/components/free-balance/FreeBalance';
import { FreeBalanceToYield } from '@/components/free-balance/FreeBalanceToYield';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useAppSelector } from '@/core/store/store';
import { STAKE_ALERT_DATA } from '@/earning/content/instructions';
import { EarningPoolSelector } from '@/earning/targets/pools/EarningPoolSelector';
import { EarningValidatorSelector } from '@/earning/targets/validators/EarningValidatorSelector';
import { i18n } from '@/i18n/i18n';
import { EarnFacts } from './EarnFacts';
import { getFeedingTokens, getMaintainText, getWorth } from './earnFigures';
import { EarningProcessItem } from './EarningProcessItem';
import type { useEarnTransaction } from './useEarnTransaction';

interface EarnFieldsProps {
  earn: ReturnType<typeof useEarnTransaction>;
  /**
   * Handed in from outside, because the screen decides when the amount gets the focus.
   */
  amountInput: Ref<TextInputInstance>;
}

export function EarnFields({ earn, amountInput }: EarnFieldsProps) {
  const { pool, inputAsset, process, values, isLocked } = earn;
  const { from, chain, value, target } = values;
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const { priceMap, currencyData } = useAppSelector(({ price }) => price);
  // The account can be changed only while the wallet is in its all-accounts mode and the form is
  // not locked.
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  // An address without a known account or name gives an empty label instead of failing.
  const accountName = useGetAccountByAddress(from)?.name ?? '';
  const accountSelector = useRef<ChooserHandle>(null);

  // Step 0 is the form itself, so at 0 the lookup below takes `steps[1]`, while at 2 it takes
  // `steps[2]`. Before a plan has come that entry can be undefined, and the plain balance is
  // shown. When it is an XCM step, the balance covers the input token and, for liquid kinds, the
  // one on the other chain.
  const { steps, currentStep, stepResults } = process;
  // The form has no transaction of its own: what counts is the one that follows it.
  const nextStep = steps[currentStep || 1];
  // Shared by both balance views, so whichever is shown reports its readiness to the same setter.
  const balance = {
    address: from,
    label: `${i18n.inputLabel.availableBalance}:`,
    onBalanceReady: earn.setIsBalanceReady,
  };
  // Shared by the pool and the validator selector; both write the choice through `earn.setTarget`.
  const selector = {
    slug: values.slug,
    from,
    disabled: isLocked,
    // Only true starts a reload. A selector that resets the flag to false must not fetch the
    // targets again.
    setForceFetchValidator: (isForced: boolean) => isForced && earn.poolTargets.reload(),
    onSelectItem: earn.setTarget,
  };

  // The amount can be edited at the start only, since later steps follow from it, and not during a
  // submission. Its worth is already in whole units of the currency, hence `decimal={0}`:
  // 25000000000 of a token with 10 decimals is 2.5, and at a price of 4 it shows 10.
  return (
    <>
      <View style={styles.step}>
        {earn.isPlanning ? (
          <ActivityIndicator size={20} />
        ) : (
          <EarningProcessItem
            index={currentStep}
            stepName={steps[currentStep]?.name ?? ''}
            stepStatus={stepResults[currentStep]?.status}
          />
        )}
      </View>
      <Divider />
      <AccountSelector
        accountSelectorRef={accountSelector}
        items={earn.eligibleAccounts}
        selectedValueMap={{ [from]: true }}
        disabled={isLocked || !isAllAccount}
        onSelectItem={({ address }) => earn.selectAccount(address)}
        renderSelected={() => (
          <AccountSelectField accountName={accountName} value={from} showIcon outerStyle={{ marginBottom: 0 }} />
        )}
      />
      {pool && nextStep?.type === 'XCM' ? (
        <FreeBalanceToYield {...balance} tokens={getFeedingTokens(pool, assets)} />
      ) : (
        <FreeBalance {...balance} chain={pool?.chain} tokenSlug={inputAsset?.slug} isSubscribe showNetwork />
      )}
      <FormItem
        name="value"
        control={earn.form.control}
        render={({ field }) => (
          <InputAmount
            ref={amountInput}
            value={field.value}
            decimals={inputAsset && _getAssetDecimals(inputAsset)}
            showMaxButton={false}
            disable={!earn.isAtStart || earn.isSubmitting}
            onChangeValue={field.onChange}
          />
        )}
      />
      <Number value={getWorth(value, inputAsset, priceMap)} decimal={0} prefix={currencyData.symbol} />
      {pool?.type === YieldPoolType.NOMINATION_POOL && (
        <EarningPoolSelector
          {...selector}
          chain={pool.chain}
          targetPool={target}
          poolLoading={earn.poolTargets.isLoading}
        />
      )}
      {pool?.type === YieldPoolType.NATIVE_STAKING && (
        <EarningValidatorSelector
          {...selector}
          chain={chain}
          selectedValidator={target}
          validatorLoading={earn.poolTargets.isLoading}
        />
      )}
      {pool && (
        <>
          <EarnFacts
            pool={pool}
            inputAsset={inputAsset}
            amount={value}
            chain={chain}
            targets={earn.targets}
            fees={process.feeStructure}
          />
          <AlertBox
            type="warning"
            title={STAKE_ALERT_DATA.title}
            description={STAKE_ALERT_DATA.description.replace('{tokenAmount}', getMaintainText(pool.metadata, assets))}
          />
        </>
      )}
    </>
  );
}

// The form keeps its place when the plan has come.
const styles = StyleSheet.create({ step: { height: 28, justifyContent: 'center' } });
