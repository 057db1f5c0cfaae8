import { updateDefaultDesktopMode, updateDesktopMode } from './slices/browser';
import { dispatch, store, useAppSelector } from './store';

/** Removes one occurrence of each address, however often the list has it. */
export function withoutFirst(list: readonly string[], urls: readonly string[]): string[] {
  const rest = [...list];
  for (const url of urls) {
    const index = rest.indexOf(url);
    if (index >= 0) rest.splice(index, 1);
  }
  return rest;
}

/** Whether an address is shown as on a desktop, and the ways to change that. */
export function useGetDesktopMode(url = '') {
  const desktopModeData = useAppSelector(({ browser }) => browser.desktopMode);
  const defaultDesktopModeData = useAppSelector(({ browser }) => browser.defaultDesktopMode);
  const read = () => store.getState().browser;
  return {
    desktopMode: url !== '' && desktopModeData.includes(url),
    desktopModeData,
    defaultDesktopModeData,
    addToDesktopMode: (urls = [url]) => void dispatch(updateDesktopMode([...read().desktopMode, ...urls])),
    removeFromDesktopMode: (urls = [url]) => void dispatch(updateDesktopMode(withoutFirst(read().desktopMode, urls))),
    addToDefaultDesktopMode: (urls = [url]) =>
      void dispatch(updateDefaultDesktopMode([...read().defaultDesktopMode, ...urls])),
    removeFromDefaultDesktopMode: (urls = [url]) =>
      void dispatch(updateDefaultDesktopMode(withoutFirst(read().defaultDesktopMode, urls))),
  };
}
