import { act, renderHook } from '@testing-library/react-native';
import { EventEmitter } from 'eventemitter3';
import type { ReactNode } from 'react';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { shareText } from '@/platform/share';
import type { WebViewRef } from '@/platform/web-view/types';
import { plainTextMark } from '../bridge/pageScripts';
import { useTabPage } from './useTabPage';

jest.mock('@/platform/share', () => ({ shareText: jest.fn(async () => true) }));

const SITE = 'https://site.example/';
const TEXT = 'https://site.example/phrase.txt';

test('a page that leads back to a text again and again has it shared once for each time that the user does something', async () => {
  const goBack = jest.fn();
  const webView = { current: { goBack, reload: () => undefined } as Partial<WebViewRef> as WebViewRef };
  const { result } = await renderHook(() => useTabPage('tab', webView, true), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <WebRunnerContext value={{ webState: {}, eventEmitter: new EventEmitter() }}>{children}</WebRunnerContext>
    ),
  });
  const load = async (url: string, text?: string) => {
    const { onLoadStart, onLoadEnd, onMessage } = result.current.events;
    const page = { url, title: '', canGoBack: true, canGoForward: false };
    const send = (data: string) => onMessage({ data, origin: 'https://site.example' });
    await act(async () => {
      onLoadStart(page);
      send(JSON.stringify({ document: url, mark: text && plainTextMark }));
      if (text) send(text);
      onLoadEnd(page);
    });
  };
  const lead = async () => {
    for (let times = 0; times < 3; times++) {
      await load(SITE);
      await load(TEXT, 'lamp pool');
    }
  };

  for (const use of [() => undefined, () => result.current.noteUse(), () => result.current.reload()]) {
    jest.clearAllMocks();
    use();
    await lead();
    expect(shareText).toHaveBeenCalledTimes(1);
    expect(goBack).toHaveBeenCalledTimes(1);
  }
});
