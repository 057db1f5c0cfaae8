import { _isCustomAsset, _isCustomChain } from '@/chain-registry/keys';
import type { ChainInfo } from '@/chain-registry/types';
import { withoutChain, withSwitch } from './chainRules';
import type { NetworkMaps } from './networkMaps';
import { withoutToken } from './tokenRules';

/** In characters. An honest record has a thousand. */
const LONGEST_RECORD = 50_000;
/** No coin of an EVM network has more. */
const MOST_DECIMALS = 18;

const isEndless = (record: object) => JSON.stringify(record).length > LONGEST_RECORD;
const makesAmountsSmall = ({ evmInfo }: ChainInfo) => !!evmInfo && evmInfo.decimals > MOST_DECIMALS;

/** Without what sites added while the wallet took their word: endless names, and decimals that make amounts look small. */
export function withoutLies(maps: NetworkMaps): NetworkMaps {
  let sound = maps;
  for (const chain of Object.values(maps.chainInfoMap))
    if (_isCustomChain(chain.slug) && (isEndless(chain) || makesAmountsSmall(chain)))
      sound = withoutChain(withSwitch(sound, chain.slug, false) ?? sound, chain.slug) ?? sound;
  for (const token of Object.values(sound.assetRegistry))
    if (_isCustomAsset(token.slug) && isEndless(token)) sound = withoutToken(sound, token.slug) ?? sound;
  return sound;
}
