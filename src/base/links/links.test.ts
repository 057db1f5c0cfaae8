import { beginsLikeProvider as isTypedProvider } from '@/base/networks/beginsLikeProvider';
import { beginsLikeUrl as isTypedUrl } from '@/base/networks/beginsLikeUrl';
import { QUILLET_IPFS } from '@/base/nftServices';
import { getDomainFromUrl } from './getDomainFromUrl';
import { baseParseIPFSUrl, qlParseIPFSUrl } from './ipfs';
import { isUrl } from './isUrl';
import { isValidProvider } from './isValidProvider';
import { isValidURL } from './isValidURL';
import { stripUrl } from './stripUrl';

test.each<[text: string, parses: boolean, provider: boolean, typed: boolean, typedProvider: boolean]>([
  ['https://rpc.example', true, true, true, true],
  ['wss://rpc.example/ws', true, true, true, true],
  ['wss:', false, false, true, false],
  ['ws://rpc.example', false, false, false, false],
  ['light://substrate-connect/polkadot', false, true, false, true],
  ['rpc.example', false, false, false, true],
  ['', false, false, false, false],
])('endpoint "%s"', (text, ...expected) => {
  expect([isUrl(text), isValidProvider(text), isTypedUrl(text), isTypedProvider(text)]).toEqual(expected);
});

test.each([
  ['ab.cd', true],
  ['http://a-b.example and more', true],
  ['HTTPS://ab.cd', false],
  ['Ab.cd', false],
  ['-a.cd', false],
  ['192.168.0.1', false],
  ['x.y.io', false],
  ['localhost:80', false],
  ['a'.repeat(200_000), false],
])('web address %#', (text, expected) => {
  expect(isValidURL(text)).toBe(expected);
});

test('hosts', () => {
  expect(getDomainFromUrl('https://www.app.example:81/path')).toBe('app.example:81');
  expect(getDomainFromUrl('app.example/path')).toBe('app.example');
  expect(stripUrl('https://app.example:81/path')).toBe('app.example:81');
  expect(() => stripUrl('wss://app.example')).toThrow('Invalid URL for provider');
});

test('references to content', () => {
  for (const reference of ['ipfs://ipfs/bafy/1.png', 'ipfs://bafy/1.png', '/ipfs/bafy/1.png', 'bafy/1.png']) {
    expect(qlParseIPFSUrl(reference)).toBe(`${QUILLET_IPFS}bafy/1.png`);
  }
  expect(baseParseIPFSUrl('https://pictures.example/1.png')).toBe('https://pictures.example/1.png');
  expect(baseParseIPFSUrl('bafy', '')).toMatch(/^https:.*\/ipfs\/bafy$/);
  expect(baseParseIPFSUrl('')).toBeUndefined();
});
