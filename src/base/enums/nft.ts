/*
 * Names two RMRK versions and two Asset Hub NFT kinds, each set with its type.
 */
import type { ValueOf } from '@/base/ValueOf';

export const RMRK_VER = {
  VER_1: '1.0.0',
  VER_2: '2.0.0',
} as const;
export type RMRK_VER = ValueOf<typeof RMRK_VER>;

export const AssetHubNftType = {
  NFTS: 'nfts',
  UNIQUES: 'uniques',
} as const;
export type AssetHubNftType = ValueOf<typeof AssetHubNftType>;
