import { ChainInfoMap } from '../tables';
import type { ChainInfo, CrowdloanFund } from '../types';
import { buyServiceInfos, buyTokenConfigs } from './buyServices';
import { currencySymbol } from './currencySymbol';
import { StaticKey } from './StaticKey';
import { terms } from './terms';

/** A fund as the static-content service lists it. */
export interface CrowdloanFundRow extends CrowdloanFund {
  /** The fund's chain, where the row names one. */
  chain: string | null;
  /** The block explorer's own record of the fund, carried along unread. */
  metadata: Record<string, unknown>;
}

/** No public package lists the funds with their explorer records: the service's list is the only one. */
export const crowdloanFunds: readonly CrowdloanFundRow[] = [];
export const marketingCampaigns: readonly unknown[] = [];
export const termAndCondition = { default: terms };

let chains: readonly ChainInfo[] | undefined;

/** The built-in value of each piece of static data. */
export const staticData = {
  /** The records of `ChainInfoMap` themselves, listed at the first read. */
  get [StaticKey.CHAINS](): readonly ChainInfo[] {
    chains ??= Object.values(ChainInfoMap);
    return chains;
  },
  [StaticKey.CURRENCY_SYMBOL]: currencySymbol,
  [StaticKey.BUY_SERVICE_INFOS]: buyServiceInfos,
  [StaticKey.CROWDLOAN_FUNDS]: crowdloanFunds,
  [StaticKey.MARKETING_CAMPAINGS]: marketingCampaigns,
  [StaticKey.TERM_AND_CONDITION]: terms,
  [StaticKey.BUY_TOKEN_CONFIGS]: buyTokenConfigs,
} as const;
