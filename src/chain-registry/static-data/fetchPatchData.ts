import { chainListAssets, isProductionBranch } from '../settings';

const patchFolder = `${isProductionBranch ? chainListAssets.production : chainListAssets.development}/patch/0.2.59`;
const timeLimit = 1000;

/** A patch of the chain lists, or null when there is none or its service has not begun to answer within a second. */
export async function fetchPatchData(name: string): Promise<unknown> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, timeLimit, null);
  });
  try {
    const response = await Promise.race([fetch(`${patchFolder}/${name}`), tooLate]);
    return response?.ok ? await response.json() : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
