import { fetchPublished } from '@/base/fetchPublished';
import { TOKEN_CONFIG_URL } from '@/base/settings';
import { appVersion } from '@/platform/device-info';
import { platformName } from '@/platform/platform-name';
import type { TokenConfig } from './queries';
import { updateIsShowByToken } from './slices/settings';
import { dispatch, useAppSelector } from './store';

/**
 * Android always has the buy buttons. On iOS a document on the server lists the app's versions that show them;
 * without an answer everything stays as it was.
 */
export async function checkIsShowBuyToken(): Promise<void> {
  if (platformName === 'android') {
    dispatch(updateIsShowByToken(true));
    return;
  }
  try {
    const config = (await fetchPublished(TOKEN_CONFIG_URL)) as Partial<TokenConfig> | null;
    dispatch(updateIsShowByToken(Array.isArray(config?.buy) && config.buy.includes(appVersion)));
  } catch {
    // Asked again at the next start.
  }
}

export const useShowBuyToken = () => ({
  isShowBuyToken: useAppSelector(({ settings }) => settings.isShowBuyToken),
  checkIsShowBuyToken,
});
