const astarKeys: readonly string[] = [
  'ASTR___native_staking___astar',
  'SDN___native_staking___shiden',
  'SBY___native_staking___shibuya',
  'SDN-Shiden',
  'ASTR-Astar',
  'shibuya-NATIVE-SBY',
];

/** Whether a way to earn, or a token's group of them, is staking on dApps. */
export const isRelatedToAstar = (poolSlugOrGroup: string): boolean => astarKeys.includes(poolSlugOrGroup);
