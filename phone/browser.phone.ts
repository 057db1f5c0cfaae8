import { expect } from '@playwright/test';
import { test } from './test.ts';
import { signIn, walkToTokens } from './walks.ts';

const lamps = 'https://lamps.example/';
const vases = 'https://vases.example/';

test('a tab names the page that is there, keeps it out of sight and without network, and replaces one that was lost', async ({
  phone,
}) => {
  await signIn(phone);
  await walkToTokens(phone);
  const open = (url: string) => phone.openLink(`quillet://browser?url=${encodeURIComponent(url)}`);
  const seeSource = (source: object) => expect.poll(() => phone.newestWebView().source).toEqual(source);
  const arrive = (url: string) => phone.fireWebView('topLoadingStart', { url, title: '' });

  // Links wait until the wallet is whole.
  await expect(() => {
    open(lamps);
    expect(phone.newestWebView().source).toEqual({ uri: lamps });
  }).toPass({ intervals: [500] });
  const { tag } = phone.newestWebView();
  arrive(lamps);
  open(vases);
  await seeSource({ uri: vases });
  // This is how a download ends: the page before it is still there. An equal source would load nothing the next time.
  phone.fireWebView('topLoadingFinish', { url: vases, title: 'Vases' });
  await phone.see('lamps.example');
  open(vases);
  await seeSource({ uri: vases, method: 'GET' });
  arrive(`${vases}blue`);
  await phone.see('vases.example');

  await phone.press('Tabs: 1');
  await phone.see('Close all');
  expect(phone.newestWebView().tag).toBe(tag);
  await phone.press('Done');

  phone.setNetwork(false);
  await phone.see('No internet connection');
  expect(phone.newestWebView().tag).toBe(tag);

  phone.fireWebView('topRenderProcessGone', { didCrash: false });
  await seeSource({ uri: `${vases}blue` });
  expect(phone.newestWebView().tag).not.toBe(tag);
  // A page that keeps crashing is not loaded again by itself: each crash would end the engine, too.
  phone.fireWebView('topRenderProcessGone', { didCrash: true });
  await phone.see('Type a URL or search the web');
  await phone.press('Reload');
  await seeSource({ uri: `${vases}blue` });
});
