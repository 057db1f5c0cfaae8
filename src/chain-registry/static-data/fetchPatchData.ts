import { within } from '@/base/within';
import { chainListAssets, isProductionBranch } from '../settings';

const patchFolder = `${isProductionBranch ? chainListAssets.production : chainListAssets.development}/patch/0.2.59`;
const TIME_LIMIT = 1000;

/** A patch of the chain lists, or null when there is none or its service has not begun to answer within a second. */
export async function fetchPatchData(name: string): Promise<unknown> {
  try {
    const response = await within(TIME_LIMIT, fetch(`${patchFolder}/${name}`));
    return response.ok ? await response.json() : null;
  } catch {
    return null;
  }
}
