/** A campaign as the static-data service publishes it: outside data, so every field may be absent. */
export interface MissionPoolInfo {
  id?: string | number;
  name?: string;
  logo?: string;
  backdrop_image?: string | null;
  reward?: string | number;
  total_supply?: string | number;
  total_winner?: string | number;
  description?: string;
  /** Ms since 1970 or an ISO 8601 text; "" and 0 count as absent. */
  start_time?: string | number;
  end_time?: string | number;
  tags?: string[];
  chains?: string[];
  url?: string;
  campaign_url?: string;
  twitter_url?: string;
  /** The service's own word; what is shown follows from the times. */
  status?: string;
}
