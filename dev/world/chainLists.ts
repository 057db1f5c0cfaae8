import { ok, type Answer, type Request } from './http.ts';

const [from, to] = ['halvernDevelopment', 'halvern'];
const HAL = (chain: string) => `${chain}-NATIVE-HAL`;
const route = (srcChain: string, destChain: string) => [
  `${HAL(srcChain)}___${HAL(destChain)}`,
  { srcAsset: HAL(srcChain), destAsset: HAL(destChain), srcChain, destChain, path: 'XCM' },
];

const lists: Record<string, unknown> = {
  // The two Halvern networks of the local world are neighbours.
  AssetRef: Object.fromEntries([route(from, to), route(to, from)]),
};

/** The newest lists of chains and tokens. Whatever is missing here stays as the wallet was built. */
export function chainLists({ path }: Request): Answer {
  const name = /^\/chain-lists\/packages\/chain-list\/src\/data\/(\w+)\.json$/.exec(path)?.[1] ?? '';
  return lists[name] ? ok(lists[name]) : null;
}
