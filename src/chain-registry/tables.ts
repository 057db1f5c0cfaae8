import { lazyTable } from './lazyTable';
import { loadAssets, loadChains, loadGroups, loadReferences } from './loadTables';

// The live maps in the store are others: these tables never change.
export const ChainInfoMap = lazyTable(loadChains);
export const MultiChainAssetMap = lazyTable(loadGroups);
export const AssetRefMap = lazyTable(loadReferences);
export const ChainAssetMap = lazyTable(() => loadAssets(ChainInfoMap, MultiChainAssetMap));
