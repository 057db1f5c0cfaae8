/*
 * Shows what an account can withdraw from a pool after unstaking and sends the request for it.
 * usePositionAction offers the accounts that have a claimable request and supplies the position;
 * from that position one unstaking entry is picked. The same entry gives the amount on the screen
 * and goes into the request, so the user confirms the figure that is sent.
 */
import { UnstakingStatus } from '@/base/enums/earning';
import { ExtrinsicType } from '@/base/enums/transaction';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetChainAssetInfo } from '@/core/assets/useGetChainAssetInfo';
import type { UnstakingInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { yieldSubmitStakingWithdrawal } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { getAstarWithdrawable } from '@/earning/rules/getAstarWithdrawable';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { i18n } from '@/i18n/i18n';
import { ContinueFooter } from './ContinueFooter';
import { hasReadyRequests } from './positionFilters';
import { PositionForm } from './PositionForm';
import { usePositionAction } from './usePositionAction';

/** The first request that is ready; some chains pay all of them as one. */
const findWithdrawable = (position: YieldPositionInfo): UnstakingInfo | undefined =>
  isInStakingGroup('astar', position.chain)
    ? getAstarWithdrawable(position)
    : position.unstakings.find(({ status }) => status === UnstakingStatus.CLAIMABLE);

/** Brings back what was unstaked, as soon as the chain lets it go. */
export function Withdraw({ route }: ScreenProps<'Withdraw'>) {
  const { slug = '' } = route.params ?? {};
  const action = usePositionAction('withdraw', slug, hasReadyRequests);
  const { from: address, chain, pool, position } = action;
  const inputAsset = useGetChainAssetInfo(pool?.metadata.inputAsset);
  // Undefined until there is a position with a ready request. Outside the 'astar' group the first
  // claimable one in list order is taken: with waiting, claimable, claimable it is the second
  // entry.
  const unstakingInfo = position && findWithdrawable(position);

  const withdraw = () => {
    // The footer can be pressed without a ready request, for which nothing is sent. The entry is
    // fixed at the press, while submit checks the position again.
    if (unstakingInfo) action.submit(() => yieldSubmitStakingWithdrawal({ address, slug, unstakingInfo }));
  };
  return (
    <PositionForm
      action={action}
      resultKind={ExtrinsicType.STAKING_WITHDRAW}
      footer={<ContinueFooter action={action} onContinue={withdraw} />}
    >
      <MetaInfo hasBackgroundWrapper>
        <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain} />
        {unstakingInfo && (
          <MetaInfo.Number
            label={i18n.inputLabel.amount}
            value={unstakingInfo.claimable}
            decimals={_getAssetDecimals(inputAsset)}
            suffix={_getAssetSymbol(inputAsset)}
          />
        )}
      </MetaInfo>
    </PositionForm>
  );
}
