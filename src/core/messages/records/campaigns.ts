/** A banner of a running campaign. */
export interface CampaignBanner {
  slug: string;
  /** The user has dealt with it: not shown any more. */
  isDone: boolean;
}

export interface CanMintRequest {
  slug: string;
  address: string;
  network: string;
}
