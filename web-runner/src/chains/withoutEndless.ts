import { _isCustomAsset, _isCustomChain } from '@/chain-registry/keys';
import { withoutChain, withSwitch } from './chainRules';
import type { NetworkMaps } from './networkMaps';
import { withoutToken } from './tokenRules';

/** In characters. An honest record has a thousand. */
const LONGEST_RECORD = 50_000;

const isEndless = (record: object) => JSON.stringify(record).length > LONGEST_RECORD;

/** Without the networks and tokens that sites added with endless names, from a time when names were not cut. */
export function withoutEndless(maps: NetworkMaps): NetworkMaps {
  let sound = maps;
  for (const chain of Object.values(maps.chainInfoMap))
    if (_isCustomChain(chain.slug) && isEndless(chain))
      sound = withoutChain(withSwitch(sound, chain.slug, false) ?? sound, chain.slug) ?? sound;
  for (const token of Object.values(sound.assetRegistry))
    if (_isCustomAsset(token.slug) && isEndless(token)) sound = withoutToken(sound, token.slug) ?? sound;
  return sound;
}
