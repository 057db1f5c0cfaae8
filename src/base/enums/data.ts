/*
 * Holds the fixed choices for data states, external requests, notifications, campaigns, unlocking
 * and themes. Most are constant objects of texts with a matching type, while the request status is
 * a numeric enum.
 */
import type { ValueOf } from '@/base/ValueOf';

/** The load state of a data item. */
export const APIItemState = {
  PENDING: 'pending',
  READY: 'ready',
  CACHED: 'cached',
  ERROR: 'error',
  NOT_SUPPORT: 'not_support',
} as const;
export type APIItemState = ValueOf<typeof APIItemState>;

/** A real enum: a number finds its member's name (`ExternalRequestPromiseStatus[1]`). */
export enum ExternalRequestPromiseStatus {
  /**
   * The numbers follow from the order, from 0 for PENDING to 3 for COMPLETED; a member put in
   * between shifts those after it. PENDING is falsy.
   */
  PENDING,
  REJECTED,
  FAILED,
  COMPLETED,
}

export const NotificationType = {
  INFO: 'info',
  SUCCESS: 'success',
  WARNING: 'warning',
  ERROR: 'error',
} as const;
export type NotificationType = ValueOf<typeof NotificationType>;

export const CampaignDataType = {
  NOTIFICATION: 'notification',
  BANNER: 'banner',
} as const;
export type CampaignDataType = ValueOf<typeof CampaignDataType>;

export const WalletUnlockType = {
  ALWAYS_REQUIRED: 'always_required',
  WHEN_NEEDED: 'when_needed',
} as const;
export type WalletUnlockType = ValueOf<typeof WalletUnlockType>;

export const ThemeNames = {
  LIGHT: 'light',
  DARK: 'dark',
  SUBSPACE: 'subspace',
} as const;
export type ThemeNames = ValueOf<typeof ThemeNames>;

/**
 * A plain list without a type of its own; its spelling matters when names are compared.
 */
export const MobileOS = ['iOS', 'Android'] as const;
