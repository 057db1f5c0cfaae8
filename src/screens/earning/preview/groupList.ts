import type { YieldGroupInfo } from '@/earning/groups/getYieldGroups';

export const GroupFilter = { MAIN_NETWORK: 'MAIN_NETWORK', TEST_NETWORK: 'TEST_NETWORK' } as const;

const leadingGroups = ['KSM-Kusama', 'DOT-Polkadot'];

/** The numbers by which groups are sorted, the weightiest first. */
const getRanks = ({ group, isTestnet, balance, maxApy }: YieldGroupInfo): number[] => [
  leadingGroups.indexOf(group),
  isTestnet ? 0 : 1,
  balance.value.toNumber(),
  maxApy || -1,
];

function compareGroups(first: YieldGroupInfo, second: YieldGroupInfo): number {
  const ranks = getRanks(first);
  return getRanks(second).reduce((order, rank, index) => order || rank - (ranks[index] ?? 0), 0);
}

export const sortGroups = (groups: YieldGroupInfo[]): YieldGroupInfo[] => [...groups].sort(compareGroups);

export function filterGroups(groups: YieldGroupInfo[], filters: string[]): YieldGroupInfo[] {
  const [only, ...others] = filters;
  if (only === undefined || others.length > 0) return groups;
  return groups.filter(({ isTestnet }) => isTestnet === (only === GroupFilter.TEST_NETWORK));
}
