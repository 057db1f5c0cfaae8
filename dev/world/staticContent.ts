import { ok, type Answer, type Request } from './http.ts';
import { localWorld } from './settings.ts';

/** The sites of `dev/dapps`. */
const dapps = [
  { id: 'shop', title: 'Lamp shop', subtitle: 'Sells lamps', categories: ['shops'] },
  { id: 'auction', title: 'Lamp auction', subtitle: 'Old lamps for the highest bid', categories: ['shops'] },
  { id: 'vote', title: 'Lamp vote', subtitle: 'More lamps for the street', categories: ['community'] },
  { id: 'fair', title: 'Lamp fair', subtitle: 'All that a site can ask for', categories: ['shops', 'community'] },
].map((dApp) => ({
  ...dApp,
  url: `http://${dApp.id}.localhost:${localWorld.dAppsPort}/`,
  icon: `http://localhost:${localWorld.servicesPort}/ip2/${dApp.id}.localhost.png`,
  desktop_mode: false,
}));
const categories = [
  { slug: 'shops', name: 'Shops', color: 'blue' },
  { slug: 'community', name: 'Community', color: 'volcano' },
];

const terms = `# Terms of use\n\nThis wallet runs in a local world. The coins in it have no value.\n`;

/** Paths end in "list" or, in development mode, in "preview"; instructions and terms carry the language too. */
const contents: [path: RegExp, body: unknown][] = [
  [/^\/dapps\/(list|preview)\.json$/, dapps],
  [/^\/categories\/(list|preview)\.json$/, categories],
  [/^\/tokens\/config\.json$/, { buy: ['1.0.0'] }],
  [/^\/markdown-contents\/term_and_condition\/(list|preview)-(en|vi|zh|ja|ru)\.json$/, { content: terms }],
  [/^\/(app-popups|app-banners|app-confirmations|airdrop-campaigns)\/(list|preview)\.json$/, []],
];

/** The app replaces whatever is missing here by its built-in content. `news`: lists by the names of their folders. */
export const staticContent =
  (news: Record<string, unknown[]>) =>
  ({ method, path }: Request): Answer => {
    if (method !== 'GET') return null;
    const announced = news[/^\/([\w-]+)\/(list|preview)(-\w\w)?\.json$/.exec(path)?.[1] ?? ''];
    if (announced) return ok(announced);
    const found = contents.find(([pattern]) => pattern.test(path));
    return found ? ok(found[1]) : null;
  };
