import type { ApiPromise } from '@polkadot/api';
import { expandMetadata, Metadata, TypeRegistry } from '@polkadot/types';
import contracts from '@polkadot/types-support/metadata/static-substrate-contracts-node';
import assetHub from '@polkadot/types-support/metadata/v15/asset-hub-polkadot-hex';
import polkadot from '@polkadot/types-support/metadata/v15/polkadot-hex';

/** The calls of a real chain, out of its metadata. */
function readCalls(file: string): Pick<ApiPromise, 'tx' | 'registry'> {
  const registry = new TypeRegistry();
  // An option and a length come first.
  const metadata = new Metadata(registry, `0x${file.slice(file.indexOf('6d657461'))}`);
  registry.setMetadata(metadata);
  return { registry, tx: expandMetadata(registry, metadata).tx } as unknown as Pick<ApiPromise, 'tx' | 'registry'>;
}

export const realCalls = {
  polkadot: readCalls(polkadot),
  statemint: readCalls(assetHub),
  contracts: readCalls(contracts),
};
