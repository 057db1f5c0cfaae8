/*
 * Turns the staking transactions into rows and notes, one function for each kind of action. They
 * read nothing but the transaction and the records passed in. Most amounts are in the coin of the
 * transaction's chain, but some take the unit or chain from the pool or the unstaking entry. Fees
 * are handed to `toFeeRow` with the chain's coin as the unit to fall back on.
 */
import { StakingType } from '@/base/enums/earning';
import { ownValue } from '@/base/ownValue';
import { getTokenUnit } from '@/core/chains/getNativeTokenUnit';
import { i18n } from '@/i18n/i18n';
import {
  type Details,
  getCoinUnit,
  type KnownRecords,
  type TransactionNotice,
  toFeeRow,
  toRows,
  type TransactionOf,
} from './details';

/**
 * Shared by both ways to start staking, so the two screens warn in the same words.
 */
const lockNotice: TransactionNotice = {
  type: 'warning',
  title: 'Your staked funds will be locked',
  description:
    'Once staked, your funds will be locked and become non-transferable. To unlock your funds, you need to unstake manually, wait for the unstaking period to end and then withdraw manually.',
};

/**
 * The same transaction type covers pools and validators; `data.type` changes just the label. The
 * text beside the addresses is built from their number, so it follows the list.
 */
export function describeBond(
  { chain, estimateFee, data }: TransactionOf<'staking.bond'>,
  records: KnownRecords,
): Details {
  const { inputLabel, common } = i18n;
  const unit = getCoinUnit(chain, records);
  return {
    blocks: [
      [
        {
          type: 'accounts',
          label: data.type === StakingType.POOLED ? inputLabel.pool : inputLabel.validators,
          addresses: data.selectedValidators.map(({ address }) => address),
          text: i18n.formatString(common.selectedValidators, data.selectedValidators.length),
        },
        { type: 'amount', label: inputLabel.amount, value: data.amount, unit },
        toFeeRow(inputLabel.estimatedFee, estimateFee, unit),
      ],
    ],
    notes: [lockNotice],
  };
}

/**
 * `toRows` drops the pool row if no pool was selected. `trim` matters for a pool without a name: "
 * #12" becomes "#12".
 */
export function describeStake(
  { chain, estimateFee, data }: TransactionOf<'staking.join_pool'>,
  records: KnownRecords,
): Details {
  const { inputLabel } = i18n;
  const unit = getCoinUnit(chain, records);
  const { amount, selectedPool } = data;
  return {
    blocks: [
      toRows(
        // Anybody can give a pool any name: its number tells it apart.
        !!selectedPool && {
          type: 'text',
          label: inputLabel.pool,
          text: `${selectedPool.name} #${selectedPool.id}`.trim(),
        },
        { type: 'amount', label: inputLabel.amount, value: amount, unit },
        toFeeRow(inputLabel.estimatedFee, estimateFee, unit),
      ),
    ],
    notes: [lockNotice],
  };
}

/**
 * Serves both nominators and pool members, since both kinds of transaction carry the same
 * `amount`.
 */
export function describeUnstake(
  { chain, estimateFee, data }: TransactionOf<'staking.unbond' | 'staking.leave_pool'>,
  records: KnownRecords,
): Details {
  const { inputLabel } = i18n;
  const unit = getCoinUnit(chain, records);
  return {
    blocks: [
      [
        { type: 'amount', label: inputLabel.unstakeAmount, value: data.amount, unit },
        toFeeRow(inputLabel.estimatedFee, estimateFee, unit),
      ],
    ],
  };
}

/**
 * The amount and the fee can be in different coins: what is paid out is the pool's input asset,
 * while the fee is in the coin of the chain where the unstaking took place.
 */
export function describeWithdrawal(
  { estimateFee, data: { slug, unstakingInfo } }: TransactionOf<'staking.withdraw'>,
  records: KnownRecords,
): Details {
  const { inputLabel } = i18n;
  // If the pool is gone, the slug is '' and the amount appears without a symbol instead of the
  // screen failing.
  const inputAsset = ownValue(records.poolInfoMap, slug)?.metadata.inputAsset ?? '';
  const unit = getTokenUnit(ownValue(records.assetRegistry, inputAsset));
  return {
    blocks: [
      [
        { type: 'amount', label: inputLabel.amount, value: unstakingInfo.claimable, unit },
        toFeeRow(inputLabel.estimatedFee, estimateFee, getCoinUnit(unstakingInfo.chain, records)),
      ],
    ],
  };
}

/**
 * `needsTargets` adds a warning. Otherwise the spread adds no `notes` key at all, and
 * `TransactionDetails` falls back to an empty list.
 */
export function describeCancelledUnstake(
  { estimateFee, data: { selectedUnstaking, needsTargets } }: TransactionOf<'staking.cancel_unstake'>,
  records: KnownRecords,
): Details {
  // The chain is taken from the chosen unstaking entry, so the returned amount and the fee share
  // one unit.
  const unit = getCoinUnit(selectedUnstaking.chain, records);
  return {
    blocks: [
      [
        { type: 'amount', label: i18n.common.amount, value: selectedUnstaking.claimable, unit },
        toFeeRow(i18n.inputLabel.cancelUnstakeFee, estimateFee, unit),
      ],
    ],
    ...(needsTargets && {
      notes: [
        {
          type: 'warning',
          title: i18n.warningTitle.payAttention,
          description: i18n.message.stakeWithoutValidators,
        },
      ],
    }),
  };
}

/**
 * The reward row is left out if no unclaimed reward is known, while the fee row stays.
 * `bondReward` picks the note.
 */
export function describeClaim(
  { chain, estimateFee, data }: TransactionOf<'staking.claim_reward'>,
  records: KnownRecords,
): Details {
  const { inputLabel, message } = i18n;
  // The pool's chain comes first, because the reward is counted in its coin; the transaction's
  // chain stands in when the pool is not in the records.
  const unit = getCoinUnit(ownValue(records.poolInfoMap, data.slug)?.chain ?? chain, records);
  return {
    blocks: [
      toRows(
        !!data.unclaimedReward && {
          type: 'amount',
          label: inputLabel.availableRewards,
          value: data.unclaimedReward,
          unit,
        },
        toFeeRow(inputLabel.estimatedFee, estimateFee, unit),
      ),
    ],
    notes: [data.bondReward ? message.claimRewardMessage1 : message.claimRewardMessage2],
  };
}
