/*
 * Holds the starting values of the transaction forms. The fields that all kinds share are spread
 * into the object of each kind, next to its own. These objects exist once for the whole app, so
 * other values belong in a copy, not in the object itself.
 */
import { ALL_KEY } from '@/base/constants';

/** What each kind of transaction starts from. */
export const DEFAULT_TRANSACTION_PARAMS = { asset: '', chain: '', from: '' };

export const DEFAULT_TRANSFER_PARAMS = {
  ...DEFAULT_TRANSACTION_PARAMS,
  defaultSlug: '',
  destChain: '',
  to: '',
  value: '',
};
export const DEFAULT_NFT_PARAMS = { ...DEFAULT_TRANSACTION_PARAMS, collectionId: '', itemId: '', to: '' };
/**
 * The two defaults start from the key for all, unlike the chain and type next to them, which start
 * empty.
 */
export const DEFAULT_STAKE_PARAMS = {
  ...DEFAULT_TRANSACTION_PARAMS,
  defaultChain: ALL_KEY,
  defaultType: ALL_KEY,
  nominate: '',
  pool: '',
  type: '',
  value: '',
};
export const DEFAULT_EARN_PARAMS = {
  ...DEFAULT_TRANSACTION_PARAMS,
  slug: '',
  target: '',
  value: '',
  redirectFromPreview: false,
  hasPreSelectTarget: false,
};
export const DEFAULT_UN_STAKE_PARAMS = {
  ...DEFAULT_TRANSACTION_PARAMS,
  slug: '',
  validator: '',
  value: '',
  fastLeave: false,
};
export const DEFAULT_CANCEL_UN_STAKE_PARAMS = { ...DEFAULT_TRANSACTION_PARAMS, slug: '', unstake: '' };
export const DEFAULT_WITHDRAW_PARAMS = { ...DEFAULT_TRANSACTION_PARAMS, slug: '' };
export const DEFAULT_CLAIM_REWARD_PARAMS = { ...DEFAULT_TRANSACTION_PARAMS, slug: '', bondReward: false };
export const DEFAULT_SWAP_PARAMS = {
  ...DEFAULT_TRANSACTION_PARAMS,
  fromAmount: '',
  fromTokenSlug: '',
  toTokenSlug: '',
};
