/*
 * Compares an address with the bridge's, ignoring letter case; undefined gives false.
 */
import { BRIDGE_ADDRESS } from '@/base/settings';

export const isBridge = (address: string | undefined): boolean =>
  address?.toLowerCase() === BRIDGE_ADDRESS.toLowerCase();
