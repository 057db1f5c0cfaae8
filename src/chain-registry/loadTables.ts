import { makeAssetTable } from './assetTable';
import { makeChainTable } from './chainTable';
import { makeGroupTable } from './groupTable';
import { makeReferenceTable } from './referenceTable';
import type { ChainInfo, MultiChainAsset } from './types';

// Each call makes new records. `require` inside the functions keeps the data out of the app's start: Metro, esbuild
// and Jest run a module when it is first asked for.

export const loadChains = () => makeChainTable(require('./data/chains.json'));
export const loadGroups = () => makeGroupTable(require('./data/groups').groups);
export const loadReferences = () => makeReferenceTable(require('./data/references'));
export const loadAssets = (
  chains: Readonly<Record<string, ChainInfo>>,
  groups: Readonly<Record<string, MultiChainAsset>>,
) => makeAssetTable(require('./data/assets.json'), chains, groups);
