import { updateAssetSetting } from '@/core/messages/requests';
import { createSwitches } from '@/core/switches/createSwitches';

/** Whether the wallet shows a token. */
export const tokenSwitch = createSwitches((tokenSlug, visible) =>
  updateAssetSetting({ tokenSlug, assetSetting: { visible } }),
);
