import { ownValue } from '@/base/ownValue';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { isProductionBranch } from '../settings';
import { staticData } from './staticData';

const defaultFile = isProductionBranch ? 'list.json' : 'preview.json';

/** The newest value of a piece of static data; the built-in one (nothing for an unknown key) when that fails. */
export async function fetchStaticData(key: string, file?: string): Promise<unknown> {
  try {
    const response = await fetch(`${STATIC_DATA_DOMAIN}/${key}/${file || defaultFile}`);
    if (response.ok) return await response.json();
  } catch {
    // No connection, or no JSON: the built-in value serves.
  }
  return ownValue<unknown>(staticData, key);
}
