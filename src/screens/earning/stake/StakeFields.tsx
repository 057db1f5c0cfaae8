/*
 * Draws the input fields of the staking form in the order the user fills them in. Values and
 * actions both come from the `stake` object: account, token and type changes go through its
 * methods, while the amount and the chosen targets are written to its form. The staking type
 * decides whether a pool or validators are asked for. No form value is stored here, so a change
 * comes back down as new props.
 */
import { useRef } from 'react';
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { TokenSelector } from '@/components/choosers/TokenSelector';
import { Divider } from '@/components/design-system-ui';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { FormItem } from '@/components/fields/FormItem';
import { InputAmount } from '@/components/fields/InputAmount';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import { GeneralFreeBalance } from '@/components/free-balance/GeneralFreeBalance';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useAppSelector } from '@/core/store/store';
import type { ValidatorSelectorHandle } from '@/earning/targets/validators/ValidatorChooser';
import { i18n } from '@/i18n/i18n';
import { PoolSelector } from './PoolSelector';
import { StakingTab } from './StakingTab';
import type { useStake } from './useStake';
import { ValidatorSelector } from './ValidatorSelector';

interface StakeFieldsProps {
  /**
   * Derived from the hook, so a change to what it returns shows up here as a type error.
   */
  stake: ReturnType<typeof useStake>;
  /** The way here has named the chain. */
  isChainFixed: boolean;
}

/**
 * With isChainFixed the token can't be changed, because the token decides the chain. The amount,
 * the account and the targets stay open until a submission starts.
 */
export function StakeFields({ stake, isChainFixed }: StakeFieldsProps) {
  const { transaction, values, unit, figures, options, isSubmitting, hasTypeChoice } = stake;
  const { from, chain, asset, stakingType } = values;
  const { form } = transaction;
  // The account can be chosen only in the all-accounts mode. Otherwise the selector is left out
  // and `from` is whatever the hook provides.
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  // True only while the connection is being made. A chain without a status entry gives undefined
  // and so counts as not connecting.
  const isConnecting = useAppSelector(
    ({ chainStore }) =>
      ownValue(chainStore.chainStatusMap, chain)?.connectionStatus === _ChainConnectionStatus.CONNECTING,
  );
  // An address that matches no account, such as the empty one before a choice, gets an empty name.
  const accountName = useGetAccountByAddress(from)?.name ?? '';
  const accountSelector = useRef<ChooserHandle>(null);
  const tokenSelector = useRef<ChooserHandle>(null);
  // Null while pools are shown, since the validator selector is not mounted then. Hence the
  // optional call when the token changes.
  const validatorSelector = useRef<ValidatorSelectorHandle>(null);

  // One element for two possible places: above the token when there is a type choice, below it
  // otherwise. The two conditions exclude each other, so it is never shown twice. With no chain
  // the value is false, which React renders as nothing. The balance line reports through
  // setIsBalanceReady when it has its figure.
  const balanceLine = chain !== '' && (
    <GeneralFreeBalance address={from} chain={chain} onBalanceReady={stake.setIsBalanceReady} />
  );
  // Shared by the pool and the validator selector, so that both lock during a submission and
  // reload through the same function.
  const target = { chain, from, disabled: isSubmitting, setForceFetchValidator: options.reload };
  return (
    <>
      {hasTypeChoice && (
        <StakingTab selectedType={stakingType} onSelectType={stake.selectType} from={from} disabled={isConnecting} />
      )}
      {isAllAccount && (
        <AccountSelector
          accountSelectorRef={accountSelector}
          items={stake.eligibleAccounts}
          selectedValueMap={{ [from]: true }}
          disabled={isSubmitting}
          onSelectItem={({ address }) => stake.selectAccount(address)}
          renderSelected={() => (
            <AccountSelectField accountName={accountName} value={from} showIcon outerStyle={{ marginBottom: 0 }} />
          )}
        />
      )}
      {hasTypeChoice && balanceLine}
      <TokenSelector
        tokenSelectorRef={tokenSelector}
        items={stake.tokens}
        selectedValueMap={{ [asset]: true }}
        showAddBtn={false}
        disabled={isChainFixed || !from || isSubmitting}
        onSelectItem={({ slug }) => {
          // Validators belong to one chain, so a choice made for the former token must not be
          // carried over to the new one. The selector is reset through its handle in addition to
          // the change in the hook.
          stake.selectToken(slug);
          validatorSelector.current?.resetValue();
        }}
        renderSelected={() => (
          <TokenSelectField
            logoKey={asset}
            subLogoKey={chain}
            value={chain ? unit.symbol : undefined}
            showIcon
            outerStyle={{ marginBottom: 0 }}
          />
        )}
      />
      {!hasTypeChoice && balanceLine}
      <FormItem
        name="value"
        control={form.control}
        rules={{ validate: stake.checkAmount }}
        render={({ field }) => (
          <InputAmount
            value={field.value}
            decimals={unit.decimals}
            placeholder={i18n.inputLabel.amount}
            showMaxButton={false}
            disable={isSubmitting}
            onChangeValue={field.onChange}
          />
        )}
      />
      {stakingType === StakingType.POOLED ? (
        <PoolSelector
          {...target}
          poolLoading={options.isLoading}
          selectedPool={stake.selectedPool}
          onSelectItem={(pool) => form.setValue('pool', pool)}
        />
      ) : (
        <ValidatorSelector
          {...target}
          ref={validatorSelector}
          validatorLoading={options.isLoading}
          selectedValidator={values.validator}
          onSelectItem={(validators) => form.setValue('validator', validators)}
        />
      )}
      {figures && (
        <>
          <Divider />
          <MetaInfo labelColorScheme="gray" valueColorScheme="light" spaceSize="xs">
            {!!figures.expectedReturn && (
              <MetaInfo.Number
                label={`${i18n.inputLabel.estimatedEarnings}:`}
                value={figures.expectedReturn}
                suffix={`% / ${i18n.common.year}`}
              />
            )}
            {!!figures.minStake && (
              <MetaInfo.Minimum
                label={`${i18n.inputLabel.minimumActive}:`}
                value={stake.minimumActive}
                decimals={unit.decimals}
                suffix={unit.symbol}
                valueColorSchema="success"
              />
            )}
          </MetaInfo>
        </>
      )}
    </>
  );
}
