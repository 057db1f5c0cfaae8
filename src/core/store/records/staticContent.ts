/** Popups, banners and confirmations that the static-data service publishes. */

export type Comparison = 'eq' | 'gt' | 'gte' | 'lt' | 'lte';

export interface AmountCondition {
  comparison: Comparison;
  /** In whole tokens. */
  value?: string | number | null;
}

export interface ContentConditions {
  'condition-balance'?: (AmountCondition & { chain_asset: string })[];
  'condition-earning'?: (AmountCondition & { pool_slug: string })[];
}

export interface PositionParam {
  property: 'tokenSlug' | 'poolSlug';
  value: string;
}

/** One card of an explanation. */
export interface EarningInstruction {
  /** Name of an icon of the icon set. */
  icon: string;
  /** May hold placeholders such as "{periodNumb}". */
  title: string;
  /** May hold placeholders and simple HTML. */
  description: string;
  /** "#" and six hexadecimal digits. */
  icon_color: string;
}

/** What is to know about one kind of earning pool, or about unstaking. */
export interface EarningInstructionSet {
  id: string;
  group: string;
  /** A `YieldPoolType`, "DAPP_STAKING" or "UNSTAKE_INFO". */
  slug: string;
  instructions: EarningInstruction[];
}

/** Names one set of the stored instructions. */
export interface AppInstructionRef {
  group: string;
  slug: string;
  confirm_label: string;
  cancel_label: string;
}

export interface ContentWindow {
  platforms: string[];
  start_time: string;
  stop_time: string;
}

export interface AppPopupButton {
  id: string | number;
  label: string;
  color: 'primary' | 'secondary' | 'warning' | 'danger' | 'ghost';
  action?: { url?: string };
  instruction?: AppInstructionRef;
}

interface Content {
  id: string | number;
  position: string;
  conditions?: ContentConditions;
}

export interface AppPopupData extends Content {
  /** Lower numbers come first. */
  priority: number;
  repeat?: 'once' | 'daily' | 'weekly' | 'monthly' | 'every_time';
  /** Decides instead of `repeat` unless it is 0. */
  repeat_every_x_days?: number;
  info: ContentWindow & { name: string };
  /** Markdown. */
  content?: string;
  buttons?: AppPopupButton[];
}

export interface AppBannerData extends Content {
  position_params?: PositionParam[];
  priority: number;
  info: ContentWindow;
  media: string;
  action?: { url?: string };
  instruction?: AppInstructionRef;
}

export interface AppConfirmationData extends Content {
  position_params?: PositionParam[];
  /** Markdown. */
  content: string;
  confirm_label: string;
  cancel_label: string;
}

export interface ContentShowHistory {
  /** Ms since 1970; 0 when never shown. */
  lastShowTime: number;
  showTimes: number;
}

/** By the item's position, a hyphen and its id. */
export type ContentShowHistoryMap = Record<string, ContentShowHistory>;
