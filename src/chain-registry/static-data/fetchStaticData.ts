import { fetchPublished } from '@/base/fetchPublished';
import { ownValue } from '@/base/ownValue';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { isProductionBranch } from '../settings';
import { staticData } from './staticData';

const defaultFile = isProductionBranch ? 'list.json' : 'preview.json';

/** The newest value of a piece of static data; the built-in one (nothing for an unknown key) when that fails. */
export const fetchStaticData = (key: string, file?: string): Promise<unknown> =>
  fetchPublished(`${STATIC_DATA_DOMAIN}/${key}/${file || defaultFile}`).catch(() => ownValue<unknown>(staticData, key));
