import { constant } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';

/**
 * Feeds that the app opens at its start, and for which this engine has nothing: their real form without content. An area
 * that serves one removes it here.
 */
export const firstAnswers = {
  'pri(campaign.banner.subscribe)': feed(constant([])),
  'pri(crowdloan.getSubscription)': feed(constant({ details: {} })),
  'pri(staking.getSubscription)': feed(constant({ details: [] })),
  'pri(stakingReward.getSubscription)': feed(constant({ data: {} })),
} satisfies Partial<AreaHandlers>;
