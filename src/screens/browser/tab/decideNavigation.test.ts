import { decideNavigation, type Navigation } from './decideNavigation';

const go = (url: string, { isTopFrame = true, isShown = true, isTouched = true } = {}) =>
  decideNavigation({ url, isTopFrame }, isShown, isTouched);

test.each<[string, Navigation]>([
  ['https://shop.example/a?b#c', { type: 'load' }],
  ['http://shop.example/', { type: 'loadBoth', secureUrl: 'https://shop.example/' }],
  ['http://shop.localhost:4200/', { type: 'load' }],
  ['tel:+49123', { type: 'hand over', url: 'tel:+49123' }],
  ['wc:8a5e@2?relay-protocol=irn&symKey=587d', { type: 'pair', uri: 'wc:8a5e@2?relay-protocol=irn&symKey=587d' }],
  ['wc:8a5e@2?requestId=17', { type: 'refuse' }],
  ['https://peer.example/wc?requestId=17', { type: 'refuse' }],
  ['quillet:///home', { type: 'follow app link', url: 'quillet://home' }],
  ['https://orvantic.example/home?x=1', { type: 'follow app link', url: 'quillet://home?x=1' }],
  ['https://orvantic.example.evil/home', { type: 'load' }],
  ...[
    'javascript:alert(1)',
    'file:///etc/hosts',
    'data:text/html,x',
    'intent://scan#Intent;scheme=zxing;end',
    'itms-appss://apps.example/1',
    'about:blank',
    'http://localhost:9135/site/index.html',
    'http://127.0.0.1:9135/',
    'no address',
  ].map((url): [string, Navigation] => [url, { type: 'refuse' }]),
])('%s in a page', (url, expected) => {
  expect(go(url)).toEqual(expected);
});

test.each(['tel:1', 'wc:8a5e@2?symKey=1', 'quillet://home', 'https://orvantic.example/home'])(
  '%s does nothing from a hidden tab or a frame',
  (url) => {
    expect(go(url, { isShown: false })).toEqual({ type: 'refuse' });
    expect(go(url, { isTopFrame: false }).type).toBe(url.startsWith('https:') ? 'load' : 'refuse');
  },
);

test.each([
  ['wc:8a5e@2?symKey=1', 'refuse'],
  ['quillet://wc?uri=wc:8a5e@2', 'refuse'],
  ['https://orvantic.example/wc?uri=wc:8a5e@2', 'refuse'],
  ['http://orvantic.example/wc?uri=wc:8a5e@2', 'refuse'],
  ['tel:1', 'refuse'],
  ['quillet://home', 'refuse'],
  ['https://orvantic.example/home', 'load'],
  ['http://shop.example/', 'load'],
])('%s connects nobody and leads nobody away without a touch on the page', (url, type) => {
  expect(go(url, { isTouched: false })).toEqual({ type });
  expect(go(url).type).not.toBe(type);
});

test.each([
  ['about:srcdoc', 'load'],
  ['blob:https://shop.example/1', 'load'],
  ['data:text/html,x', 'load'],
  ['http://ads.example/', 'load'],
  ['http://localhost:9135/', 'refuse'],
  ['file:///etc/hosts', 'refuse'],
])('%s in a frame: %s', (url, type) => {
  expect(go(url, { isTopFrame: false })).toEqual({ type });
});
