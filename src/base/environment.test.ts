/*
 * Checks how a host is recognised from the globals it offers, and how a user agent is split into
 * browser, system and mobile flag. The hosts are plain objects passed in, so no real global has to
 * be replaced.
 */
import { readRuntimeInfo, type Host } from './environment';
import { parseUserAgent } from './userAgent';

/**
 * The protocol is "http:" on purpose: the service worker case expects "https" all the same, which
 * shows that the value isn't copied from here.
 */
const location = { host: 'localhost:9135', protocol: 'http:' };
const navigator = { userAgent: 'agent' };
const extension = { runtime: { getManifest: () => ({ version: '1.2' }) } };

test.each<[Host, ReturnType<typeof readRuntimeInfo>]>([
  [
    { window: {}, document: {}, location, navigator },
    { environment: 'Web', version: 'agent', ...location },
  ],
  [
    { ServiceWorkerGlobalScope: {}, importScripts: {}, WorkerGlobalScope: {}, location, navigator },
    { environment: 'Service Worker', version: 'agent', host: location.host, protocol: 'https' },
  ],
  [
    { process: { version: 'v24.0.0' }, navigator },
    { environment: 'Node', version: 'v24.0.0' },
  ],
  [
    { chrome: extension, location },
    { environment: 'Extension (Chrome)', version: '1.2', ...location },
  ],
  [
    { browser: extension, location },
    { environment: 'Extension (Firefox)', version: '1.2', ...location },
  ],
  [
    { WorkerGlobalScope: {}, importScripts: {} },
    { environment: 'Web Worker', version: '' },
  ],
  [
    { window: {}, process: {} },
    { environment: 'Unknown', version: '' },
  ],
])('host %#', (host, expected) => {
  // The last host has a window without a document and a process without a version; neither is
  // enough to be recognised.
  expect(readRuntimeInfo(host)).toEqual(expected);
});

// The agents name more than one candidate: the Android one also contains "Linux" and "Safari", and
// the iPad one "Mac OS X". The iPad counts as iOS but not as mobile.
test.each([
  [
    'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/126.0 Mobile Safari/537.36',
    { browserName: 'Chrome', osName: 'Android', isMobile: true },
  ],
  [
    'Mozilla/5.0 (X11; Linux x86_64; rv:128.0) Gecko/20100101 Firefox/128.0',
    { browserName: 'Firefox', osName: 'Linux', isMobile: false },
  ],
  [
    'Mozilla/5.0 (iPad; CPU OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Version/17.5 Mobile/15E148 Safari/604.1',
    { browserName: 'Safari', osName: 'iOS', isMobile: false },
  ],
  ['', { browserName: '', osName: '', isMobile: false }],
])('user agent %#', (userAgent, expected) => {
  expect(parseUserAgent(userAgent)).toEqual(expected);
});
