import { ownValue } from '@/base/ownValue';
import { _STAKING_ERA_LENGTH_MAP } from '@/chain-registry/constants';

/** Asset hubs stake in the eras of their relay chains. */
const relayChains: Readonly<Record<string, string>> = { statemint: 'polkadot', statemine: 'kusama' };

export const getEraHours = (chain: string): number =>
  ownValue(_STAKING_ERA_LENGTH_MAP, ownValue(relayChains, chain) ?? chain) ?? _STAKING_ERA_LENGTH_MAP['default']!;
