import type { FastStore } from '@/platform/fast-store/types';
import { readStartValues } from './startValues';

const read = (
  stored: Record<string, string | boolean>,
  build: { platformName?: 'ios' | 'android'; isDev?: boolean },
) => {
  const get = (key: string) => stored[key] as never;
  const store = { getString: get, getBoolean: get, getAllKeys: () => Object.keys(stored) } as Partial<FastStore>;
  const { platformName = 'android', isDev = false } = build;
  return readStartValues(
    store as FastStore,
    { platformName, serverHost: '127.0.0.1', appVersion: '1.2', buildNumber: '3', isDevelopmentBuild: isDev },
    7,
  ).pageAddress;
};

const query = (platform: string) => `/index.html?platform=${platform}&version=1.2&build=3&time=7`;
const served = `http://127.0.0.1:9135/site${query('android')}`;
const other = { __development_web_runner_url__: 'https://engine.example', 'backup-data-for-android': true };

test.each([
  ['a fresh installation', {}, {}, served],
  ['an old one that has moved', { 'backup-data-for-android': true }, {}, served],
  ['an old one', { x: true }, {}, `file:///android_asset/FallbackWeb.bundle/site${query('android')}`],
  ['iOS', { x: true }, { platformName: 'ios' as const }, `http://127.0.0.1:9135/site${query('ios')}`],
  ['another address in a development build', other, { isDev: true }, `https://engine.example${query('android')}`],
  ['another address in a build for users', other, {}, served],
])('the page of %s', (_, stored, build, address) => expect(read(stored, build)).toBe(address));
