/** What the earning screens explain when the maker's own texts have never arrived. */
import { YieldPoolType } from '@/base/enums/earning';
import type { EarningInstruction, EarningInstructionSet } from '@/core/store/records/staticContent';

const card = (icon: string, icon_color: string, title: string, description: string): EarningInstruction => ({
  icon,
  icon_color,
  title,
  description,
});

const first = (title: string, description: string) => card('ThumbsUp', '#aada62', title, description);
const second = (title: string, description: string) => card('Coins', '#e6dc25', title, description);
const fourth = (title: string, description: string) => card('Wallet', '#51BC5E', title, description);
const last = (title: string, description: string) => card('Eye', '#008dff', title, description);

const keepBalance = card(
  'CheckCircle',
  '#4cd9ac',
  'Keep your transferable balance',
  'Keep at least <strong>{maintainBalance} {maintainSymbol}</strong> in your transferable balance. It pays the network fees for unstaking, withdrawing and claiming.',
);
const waitForStake =
  'Once staked, your funds are locked. Unstake them at any time: they come back after <strong>{periodNumb}</strong>, and are then withdrawn by hand.';
const trackApy = last('Track your APY', 'The yearly return changes over time. The protocol sets it, not your wallet.');

/** For pools that hand out a token of their own in exchange. */
const receiveDerivative = first(
  'Receive {derivative}',
  'You receive <strong>{derivative}</strong> for your {inputToken}. It stands for your share and for the rewards on it.',
);
const checkDerivative = fourth(
  'Check your {derivative}',
  'Your {derivative} are in your token list. Their worth in {inputToken} grows with the rewards.',
);

const set = (id: string, slug: string, instructions: EarningInstruction[]): EarningInstructionSet => ({
  id,
  group: 'earning',
  slug,
  instructions,
});

export const EARNING_POOL_DETAIL_DATA: EarningInstructionSet[] = [
  set('1', YieldPoolType.NOMINATION_POOL, [
    first('Select active pool', 'Choose a pool with the status <strong>Earning</strong>: the others pay no rewards.'),
    second('Unstake and withdraw', waitForStake),
    keepBalance,
    fourth(
      'Claim your rewards',
      'Rewards come every <strong>{paidOut} hours</strong>. They wait in the pool until you claim them by hand.',
    ),
    last(
      'Track your stake',
      'Look now and then whether your pool still earns, and leave it for another if it does not.',
    ),
  ]),
  set('2', YieldPoolType.NATIVE_STAKING, [
    first(
      'Select {validatorNumber} {validatorType}',
      'Choose up to <strong>{validatorNumber} {validatorType}</strong>. With more of them you depend less on each.',
    ),
    second('Unstake and withdraw', waitForStake),
    keepBalance,
    fourth(
      'Check your rewards',
      'Rewards come every <strong>{paidOut} hours</strong> and are added to your stake by themselves.',
    ),
    last('Manage your stake', 'Look now and then how your {validatorType} do, and choose others if they stop earning.'),
  ]),
  set('3', YieldPoolType.LIQUID_STAKING, [
    receiveDerivative,
    second(
      'Unstake and withdraw',
      'Your funds come back <strong>{periodNumb}</strong> after you unstake them. A fast withdrawal is there at once, at a higher fee.',
    ),
    keepBalance,
    checkDerivative,
    trackApy,
  ]),
  set('4', YieldPoolType.LENDING, [
    receiveDerivative,
    second('Withdraw anytime', 'Your funds are not locked: withdraw them whenever you like.'),
    keepBalance,
    checkDerivative,
    trackApy,
  ]),
  set('5', 'DAPP_STAKING', [
    first(
      'Select {validatorNumber} dApps',
      'Choose up to <strong>{validatorNumber} dApps</strong> that you want to support.',
    ),
    second('Unstake and withdraw', waitForStake),
    keepBalance,
    fourth(
      'Claim your rewards',
      'Rewards come every <strong>{paidOut} hours</strong>. They wait for you until you claim them by hand.',
    ),
    last('Track your stake', 'Look now and then whether your dApps still take part.'),
  ]),
];

export const UNSTAKE_ALERT_DATA: EarningInstructionSet[] = [
  set('1', 'UNSTAKE_INFO', [
    card(
      'ClockClockwise',
      '#2595e6',
      'Wait time',
      'Your funds can be withdrawn <strong>{unBondedTime}</strong> after you unstake them.',
    ),
    card('Coins', '#e6dc25', 'No rewards', 'They earn nothing during these <strong>{unBondedTime}</strong>.'),
    card(
      'DownloadSimple',
      '#aada62',
      'Manual withdrawal',
      'They do not come back by themselves: withdraw them once the time is over.',
    ),
  ]),
];

export const STAKE_ALERT_DATA = {
  title: 'Pay attention!',
  description:
    'Don’t stake all your funds. Keep in mind that you need at least {tokenAmount} in your free balance to pay gas fees for claiming rewards, unstaking and withdrawing',
};
