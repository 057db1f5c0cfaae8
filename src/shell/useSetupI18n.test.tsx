/*
 * Runs the hook inside a real store built from the two settings slices, with just the request that
 * saves a language mocked. The cases cover the two paths of the hook: following the language of
 * the settings, and handing over a language kept in the app. The texts themselves serve as the
 * proof, since `i18n` is the shared object that the hook changes.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { saveLanguage } from '@/core/messages/requests';
import mobileSettings, { updateLanguage as keepLanguage } from '@/core/store/slices/mobileSettings';
import settings, { updateLanguage } from '@/core/store/slices/settings';
import { i18n } from '@/i18n/i18n';
import { useSetupI18n } from './useSetupI18n';

jest.mock('@/core/messages/requests', () => ({ saveLanguage: jest.fn() }));
const save = jest.mocked(saveLanguage);

/**
 * The kept language goes into the store before the first render, so the hook's first effect
 * already sees it.
 */
async function start(kept: string) {
  const store = configureStore({ reducer: combineReducers({ mobileSettings, settings }) });
  store.dispatch(keepLanguage(kept));
  const { result } = await renderHook(useSetupI18n, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return { store, result };
}

it('follows the language of the settings', async () => {
  const { store, result } = await start('en');
  expect(result.current.isI18nReady).toBe(true);
  expect(i18n.common.cancel).toBe('Cancel');

  await act(async () => store.dispatch(updateLanguage('vi')));
  expect(i18n.common.cancel).toBe('Hủy');
  expect(save).not.toHaveBeenCalled();
});

it.each([
  ['saved', () => Promise.resolve(null)],
  ['refused', () => Promise.reject(new Error('Webview is not ready'))],
])('moves a language that the app kept to the engine, and goes on once it is %s', async (_, settle) => {
  // Settled by hand, so that the test can look at the hook while the save is still pending: the
  // texts are Russian already, but the hook isn't ready. The mock must have its answer before
  // `start`, because the effect calls it during the first render.
  const answer = Promise.withResolvers<void>();
  save.mockReturnValueOnce(answer.promise.then(settle));

  const { store, result } = await start('ru');
  expect(i18n.common.cancel).toBe('Отмена');
  expect(save).toHaveBeenLastCalledWith('ru');
  expect(result.current.isI18nReady).toBe(false);

  await act(async () => answer.resolve());
  expect(result.current.isI18nReady).toBe(true);
  expect(store.getState().mobileSettings.language).toBe('en');
});
