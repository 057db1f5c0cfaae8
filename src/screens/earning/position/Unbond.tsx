/*
 * Shows the form that takes stake out of a pool, or supplied funds out of a lending pool, and
 * sends the request. The pool decides the shape of the form: whether a nomination has to be picked
 * first, which asset the amount is counted in, and whether the user may choose the fast way. From
 * that come the largest amount, the notice and the arguments of the request. The account, the
 * pool, the position and the sending itself belong to usePositionAction, which PositionForm shares
 * through `action`.
 */
import { MinusCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { YieldPoolType } from '@/base/enums/earning';
import { ExtrinsicType } from '@/base/enums/transaction';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { Button, Number } from '@/components/design-system-ui';
import { InputAmount } from '@/components/fields/InputAmount';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import { yieldSubmitLeavePool } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { isActionFromValidator } from '@/earning/rules/targets';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getStakedAmount } from './getStakedAmount';
import { NominationSelector } from './NominationSelector';
import { hasActiveStake } from './positionFilters';
import { PositionForm } from './PositionForm';
import { UnstakeNotice } from './UnstakeNotice';
import { usePositionAction } from './usePositionAction';

/** Takes stake out of a pool. */
export function Unbond({ route }: ScreenProps<'Unbond'>) {
  const { slug = '' } = route.params ?? {};
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  // The filter decides which accounts are offered: only those with something still staked in this
  // pool.
  const action = usePositionAction('unstake', slug, hasActiveStake);
  const { from: address, pool, position, isSubmitting } = action;
  const [amount, setAmount] = useState('');
  const [target, setTarget] = useState('');
  const [isFastChosen, setIsFastChosen] = useState(false);

  const { inputAsset, derivativeAssets, availableMethod } = pool?.metadata ?? {};
  const hasDerivative = pool?.type === YieldPoolType.LIQUID_STAKING;
  // In liquid staking the user gives back the derivative token, so the first derivative asset sets
  // decimals and symbol. Without one, and for other pool types, the input asset does.
  const asset = useGetChainAssetInfo((hasDerivative && derivativeAssets?.[0]) || inputAsset);
  // The checkbox appears only when the pool offers both ways.
  const hasChoice = !!availableMethod?.defaultUnstake && availableMethod.fastUnstake;
  // With one way there is nothing to choose: a pool with only the default way gives false, a pool
  // with only the fast way gives true. The checkbox state counts only when both exist.
  const fastLeave = hasChoice ? isFastChosen : !availableMethod?.defaultUnstake;
  const isByTarget = !!pool && isActionFromValidator(pool.type, pool.chain);
  const nominations = position?.nominations.filter(hasActiveStake) ?? [];
  // Looked up among the nominations that still have active stake, so a target that has dropped out
  // of them gives undefined and the maximum below falls to '0'.
  const nomination = nominations.find(({ validatorAddress }) => validatorAddress === target);
  // Where stake is held per validator, the limit is the part with the chosen one and not the whole
  // position.
  const stakedAmount = isByTarget ? (nomination?.activeStake ?? '0') : getStakedAmount(pool, position);
  const isLending = pool?.type === YieldPoolType.LENDING;

  const unstake = () => {
    if (!pool) return;
    // Spread into the request below, so the key is absent for pools that don't unstake by target.
    const selectedTarget = isByTarget ? { selectedTarget: nomination?.validatorAddress ?? '' } : {};
    action.submit(() => yieldSubmitLeavePool({ address, amount, fastLeave, slug, poolInfo: pool, ...selectedTarget }));
  };

  const stakedLine = (
    <Number
      value={stakedAmount}
      decimal={_getAssetDecimals(asset)}
      suffix={`${_getAssetSymbol(asset)} ${i18n.stakingScreen.bonded}`}
      size={14}
      intColor={colorTextTertiary}
      decimalColor={colorTextTertiary}
      unitColor={colorTextTertiary}
    />
  );
  return (
    <PositionForm
      action={action}
      title={isLending ? i18n.header.withdraw : i18n.header.unstake}
      accountLabel={i18n.inputLabel.unstakeFromAcc}
      resultKind={fastLeave ? ExtrinsicType.STAKING_WITHDRAW : undefined}
      footer={
        <Button
          loading={isSubmitting}
          disabled={!action.canSubmit || amount === ''}
          icon={getButtonIcon(MinusCircleIcon)}
          onPress={unstake}
        >
          {isLending ? i18n.buttonTitles.withdraw : i18n.buttonTitles.unstake}
        </Button>
      }
    >
      {isByTarget && (
        <>
          <NominationSelector
            nominators={nominations}
            selectedValue={target}
            onSelectItem={setTarget}
            disabled={!address || isSubmitting}
          />
          {stakedLine}
        </>
      )}
      <InputAmount
        decimals={asset && _getAssetDecimals(asset)}
        maxValue={stakedAmount}
        showMaxButton={address !== ''}
        disable={isSubmitting}
        onChangeValue={setAmount}
      />
      {!isByTarget && stakedLine}
      {hasChoice && (
        <InputCheckBox
          label={i18n.inputLabel.fastUnstake}
          checked={isFastChosen}
          disable={isSubmitting}
          onPress={() => setIsFastChosen(!isFastChosen)}
        />
      )}
      <UnstakeNotice pool={pool} isFast={hasChoice && isFastChosen} />
    </PositionForm>
  );
}
