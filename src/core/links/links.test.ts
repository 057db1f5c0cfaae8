import { transformUniversalToNative } from './deeplinks';
import { getValidURL } from './getValidURL';
import { readLink } from './readLink';
import { resolveRoute } from './resolveRoute';
import { validWalletConnectUri } from './validWalletConnectUri';
import { getPairingUri, isRequestLink, isWalletConnectLink, wrapPairingUri } from './walletConnectLinks';

const pairing = 'wc:8a5e@2?relay-protocol=irn&symKey=587d';

it.each([
  ['quillet://home', { name: 'Home' }],
  ['https://orvantic.example/home/main', { name: 'Home', params: { screen: 'Main' } }],
  ['quillet://home/main/nfts', { name: 'Home' }],
  [
    'quillet://home/main/tokens',
    { name: 'Home', params: { screen: 'Main', params: { screen: 'Tokens', params: { screen: 'TokenGroups' } } } },
  ],
  [
    'quillet://earning-preview?chain=polkadot&type=',
    { name: 'EarningPreview', params: { chain: 'polkadot', type: '' } },
  ],
  [
    'quillet://browser?url=dapp.example%2Fa%3Fb%3D1',
    { name: 'BrowserTabsManager', params: { url: 'https://dapp.example/a?b=1', name: '' } },
  ],
  ['quillet://wc?uri=x', undefined],
  ['quillet://constructor', undefined],
  ['https://elsewhere.example/home', undefined],
])('%s leads to a screen of its own', (url, target) => {
  expect(resolveRoute(url)).toEqual(target);
});

it('leads back from a token to the list', () => {
  const target = resolveRoute('quillet://home/main/tokens/token-groups-detail?slug=DOT');
  expect(target).toMatchObject({
    params: { params: { params: { screen: 'TokenGroupsDetail', params: { slug: 'DOT' }, initial: false } } },
  });
});

it.each([
  ['encoded', `quillet://wc?uri=${encodeURIComponent(pairing)}`],
  ['encoded, with more parameters', `quillet://wc?uri=${encodeURIComponent(pairing)}&a=b`],
  ['as it is', `quillet://wc?uri=${pairing}`],
  ['bare', wrapPairingUri(pairing)],
  ['bare, with half a character', wrapPairingUri(`${pairing}\ud83d`)],
  ['on the web', `https://orvantic.example/wc?uri=${encodeURIComponent(pairing)}`],
])('finds the URI of a pairing: %s', (_, url) => {
  const link = readLink(url);
  expect(isWalletConnectLink(link) && !isRequestLink(link)).toBe(true);
  expect(getPairingUri(link)).toBe(pairing);
});

it('tells a request of a known site from a pairing', () => {
  expect(isRequestLink(readLink(wrapPairingUri('wc:8a5e@2?requestId=17&sessionTopic=1')))).toBe(true);
});

it.each([
  [pairing, null],
  ['wc:8a5e@1?bridge=x', 'Failed to connect. Please use Wallet Connect v2 on dApp'],
  ['wc:@2', 'Invalid uri'],
  ['xc:8a5e@2', 'Invalid uri'],
  ['anything', 'Invalid uri'],
])('%s can start a pairing, or there is a reason why not', (uri, message) => {
  expect(validWalletConnectUri(uri)).toBe(message);
});

it.each([
  ['ab.cd', 'https://ab.cd'],
  ['http://ab.cd/E', 'http://ab.cd/E'],
  ['HTTPS://ab.cd', 'https://duckduckgo.com/?q=HTTPS%3A%2F%2Fab.cd'],
  ['javascript:alert(1)', 'https://duckduckgo.com/?q=javascript%3Aalert(1)'],
  ['', 'https://duckduckgo.com/?q='],
  ['half \ud83d of 😀', 'https://duckduckgo.com/?q=half%20%20of%20%F0%9F%98%80'],
])('%s becomes an address', (text, address) => {
  expect(getValidURL(text)).toBe(address);
});

it('turns only its own site into the app scheme', () => {
  expect(transformUniversalToNative('https://orvantic.example/home?x=1')).toBe('quillet://home?x=1');
  expect(transformUniversalToNative('https://orvantic.example.evil/home')).toBe('https://orvantic.example.evil/home');
});
