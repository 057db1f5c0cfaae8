import type { ApiPromise } from '@polkadot/api';
import { expandMetadata, Metadata, TypeRegistry } from '@polkadot/types';
import contracts from '@polkadot/types-support/metadata/static-substrate-contracts-node';
import assetHub from '@polkadot/types-support/metadata/v15/asset-hub-polkadot-hex';
import polkadot from '@polkadot/types-support/metadata/v15/polkadot-hex';
import { ChainInfoMap } from '@/chain-registry/tables';
import { checkCalls } from '../substrate/checkCalls';

/** An option and a length come first. */
const readMetadata = (registry: TypeRegistry, file: string) =>
  new Metadata(registry, `0x${file.slice(file.indexOf('6d657461'))}`);

/** The calls of a real chain, out of its metadata. */
function readCalls(file: string, chain = ''): Pick<ApiPromise, 'tx' | 'registry'> {
  const registry = new TypeRegistry();
  const metadata = readMetadata(registry, file);
  registry.setMetadata(metadata);
  const { tx } = expandMetadata(registry, metadata) as unknown as ApiPromise;
  checkCalls(tx, ChainInfoMap[chain]?.substrateInfo?.genesisHash ?? '');
  return { registry, tx };
}

export const realCalls = {
  polkadot: readCalls(polkadot, 'polkadot'),
  statemint: readCalls(assetHub, 'statemint'),
  contracts: readCalls(contracts),
};

export const readPolkadotMetadata = (): Metadata => readMetadata(new TypeRegistry(), polkadot);
