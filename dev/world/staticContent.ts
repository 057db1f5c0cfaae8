import { ok, type Answer, type Request } from './http.ts';

const dapps = [
  {
    id: 'sample',
    title: 'Sample dApp',
    subtitle: 'Connects, signs and sends',
    url: 'http://localhost:4100/dapp',
    icon: '',
    categories: ['tools'],
    desktop_mode: false,
  },
];
const categories = [{ slug: 'tools', name: 'Tools', color: '#004BFF' }];

const terms = `# Terms of use\n\nThis wallet runs in a local world. The coins in it have no value.\n`;

/** Paths end in "list" or, in development mode, in "preview"; instructions and terms carry the language too. */
const contents: [path: RegExp, body: unknown][] = [
  [/^\/dapps\/(list|preview)\.json$/, dapps],
  [/^\/categories\/(list|preview)\.json$/, categories],
  [/^\/tokens\/config\.json$/, { buy: ['1.0.0'] }],
  [/^\/markdown-contents\/term_and_condition\/(list|preview)-(en|vi|zh|ja|ru)\.json$/, { content: terms }],
  [/^\/(app-popups|app-banners|app-confirmations|airdrop-campaigns)\/(list|preview)\.json$/, []],
];

/** Whatever is missing here the app replaces by its built-in content. */
export function staticContent({ method, path }: Request): Answer {
  const found = method === 'GET' && contents.find(([pattern]) => pattern.test(path));
  return found ? ok(found[1]) : null;
}
