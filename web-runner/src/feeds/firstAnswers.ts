import { constant } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';

/**
 * The feeds whose areas are not built yet: the app opens all of them at its start and waits for some. The real form,
 * without content. An area that takes a feed over removes it here.
 */
export const firstAnswers = {
  'pri(campaign.banner.subscribe)': feed(constant([])),
  'pri(crowdloan.getSubscription)': feed(constant({ details: {} })),
  'pri(staking.getSubscription)': feed(constant({ details: [] })),
  'pri(stakingReward.getSubscription)': feed(constant({ data: {} })),
} satisfies Partial<AreaHandlers>;
