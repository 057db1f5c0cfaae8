import type { RootStackParamList } from '@/core/navigation/routes';
import { deeplinks } from './deeplinks';
import { getValidURL } from './getValidURL';

type Parameters = Partial<Record<string, string>>;

/** A root route with its parameters. */
export type LinkTarget = { [Name in keyof RootStackParamList]: { name: Name; params?: RootStackParamList[Name] } }[
  | 'BrowserTabsManager'
  | 'Home'
  | 'Drawer'
  | 'EarningPreview'
  | 'EarningPreviewPools'];

const home = (): LinkTarget => ({ name: 'Home' });
// The list by its name: else a token page that is open would stay in front.
const tokens = (): LinkTarget => ({
  name: 'Home',
  params: { screen: 'Main', params: { screen: 'Tokens', params: { screen: 'TokenGroups' } } },
});

/** The systems hand over web addresses that begin with one of these: app.config.ts claims them as prefixes. */
const routes: Record<string, (parameters: Parameters) => LinkTarget> = {
  browser: ({ url, name = '' }) => ({
    name: 'BrowserTabsManager',
    params: { url: url === undefined ? undefined : getValidURL(url), name },
  }),
  home,
  'home/main': () => ({ name: 'Home', params: { screen: 'Main' } }),
  'home/main/tokens': tokens,
  'home/main/tokens/token-groups-detail': (params) => ({
    name: 'Home',
    params: {
      screen: 'Main',
      // The list lies beneath the detail, so that "back" leads to it.
      params: { screen: 'Tokens', params: { screen: 'TokenGroupsDetail', params, initial: false } },
    },
  }),
  // Tabs of other builds: their links show Home.
  'home/main/nfts': home,
  'home/main/nfts/collection': home,
  'home/main/nfts/nft-detail': home,
  'home/main/crowdloans': home,
  'home/main/earning': home,
  'home/main/earning/earning-list': home,
  'home/main/earning/earning-pool-list': home,
  'home/main/earning/earning-position-detail': home,
  'home/main/browser-home': home,
  drawer: () => ({ name: 'Drawer' }),
  'drawer/transaction-action': () => ({ name: 'Drawer', params: { screen: 'TransactionAction' } }),
  'drawer/transaction-action/earning': (params) => ({
    name: 'Drawer',
    params: { screen: 'TransactionAction', params: { screen: 'Earning', params } },
  }),
  'earning-preview': (params) => ({ name: 'EarningPreview', params }),
  'earning-preview-pools': (params) => ({ name: 'EarningPreviewPools', params }),
};

/** The screen that a link of the app names, behind either of its prefixes. */
export function resolveRoute(url: string): LinkTarget | undefined {
  const prefix = deeplinks.find((candidate) => url.startsWith(candidate));
  if (prefix === undefined) return undefined;
  const [, path = '', query] = /^([^?#]*)(\?[^#]*)?/.exec(url.slice(prefix.length)) ?? [];
  const name = path.split('/').filter(Boolean).join('/');
  if (!Object.hasOwn(routes, name)) return undefined;
  return routes[name]?.(Object.fromEntries(new URLSearchParams(query)));
}
