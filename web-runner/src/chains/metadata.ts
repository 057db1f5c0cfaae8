import { isRecord } from '@/base/isRecord';
import { cutName } from '@/base/siteLimits';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import type { MetadataDefinition } from '@/core/messages/records/chains';
import type { Database } from '../storage/database';
import { areDecimals } from './areDecimals';

/** The definitions that the user has taken from sites, by genesis hash. */
const OFFERED = 'metadata';

function toDefinition({ name, evmInfo }: ChainInfo, info: NonNullable<ChainInfo['substrateInfo']>): MetadataDefinition {
  return {
    chain: name,
    genesisHash: info.genesisHash,
    icon: 'polkadot',
    ss58Format: info.addressPrefix,
    chainType: evmInfo ? 'ethereum' : 'substrate',
    specVersion: 0,
    tokenDecimals: info.decimals,
    tokenSymbol: info.symbol,
    types: {},
  };
}

function findListed(chains: ChainInfoMap, genesisHash: string): MetadataDefinition | null {
  const chain = Object.values(chains).find(({ substrateInfo }) => substrateInfo?.genesisHash === genesisHash);
  return genesisHash && chain?.substrateInfo ? toDefinition(chain, chain.substrateInfo) : null;
}

/**
 * What a site offers as a chain's definition; throws when it isn't one. Its types and calls, a million characters,
 * are left out: the wallet reads them from the chain itself.
 */
export function readDefinition(offered: unknown): MetadataDefinition {
  const definition = (isRecord(offered) ? offered : {}) as object as MetadataDefinition;
  const { chain, chainType, genesisHash, icon, specVersion, ss58Format, tokenDecimals, tokenSymbol, types } =
    definition;
  const isSound =
    [chain, tokenSymbol, genesisHash].every((text) => typeof text === 'string' && text !== '') &&
    /^0x[\da-f]{64}$/.test(genesisHash) &&
    [specVersion, ss58Format].every((number) => Number.isInteger(number) && number >= 0) &&
    areDecimals(tokenDecimals) &&
    isRecord(types);
  if (!isSound) throw new Error('The site does not describe the network in full');
  return {
    chain: cutName(chain),
    genesisHash,
    icon: cutName(icon),
    chainType: chainType === 'ethereum' ? chainType : 'substrate',
    specVersion,
    ss58Format,
    tokenDecimals,
    tokenSymbol: cutName(tokenSymbol),
    types: {},
  };
}

/** Definitions of Substrate chains: those of the wallet's own list, and what sites have brought. */
export function createMetadata(database: Database, chains: () => ChainInfoMap) {
  const readOffered = async () => ((await database.get(OFFERED)) ?? {}) as Readonly<Record<string, MetadataDefinition>>;

  /** Earlier builds kept all that sites had sent, and it travelled with each backup. */
  async function shorten(): Promise<void> {
    const offered = await readOffered();
    const shortened = Object.fromEntries(Object.entries(offered).map(([hash, one]) => [hash, readDefinition(one)]));
    if (JSON.stringify(shortened).length < JSON.stringify(offered).length) await database.set(OFFERED, shortened);
  }
  const isShort = shorten().catch(() => undefined);

  return {
    /** Null for chains that the wallet does not know. */
    async find(genesisHash: string): Promise<MetadataDefinition | null> {
      const offered = await readOffered();
      const found = Object.hasOwn(offered, genesisHash) ? offered[genesisHash] : undefined;
      const listed = findListed(chains(), genesisHash);
      if (!found || !listed) return found ?? listed;
      const { ss58Format, tokenDecimals, tokenSymbol } = listed;
      return { ...found, ss58Format, tokenDecimals, tokenSymbol };
    },

    async list(): Promise<{ genesisHash: string; specVersion: number }[]> {
      return Object.values(await readOffered()).map(({ genesisHash, specVersion }) => ({ genesisHash, specVersion }));
    },

    async store(definition: MetadataDefinition): Promise<void> {
      await isShort;
      await database.set(OFFERED, { ...(await readOffered()), [definition.genesisHash]: definition });
    },
  };
}

export type Metadata = ReturnType<typeof createMetadata>;
