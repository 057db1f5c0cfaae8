import { assetPicture } from './pictures';
import type { _AssetType, ChainAsset, ChainInfo, MultiChainAsset } from './types';

/** A token as it is stored. Chain, type and symbol are part of its slug; a group's tokens share the group's price. */
export type AssetRow = Pick<ChainAsset, 'name'> &
  Partial<Pick<ChainAsset, 'decimals' | 'priceId' | 'minAmount' | 'metadata' | 'multiChainAsset'>>;

type Table<Row> = Readonly<Record<string, Row>>;

export function makeAssetTable(
  rows: Table<AssetRow>,
  chains: Table<ChainInfo>,
  groups: Table<MultiChainAsset>,
): Record<string, ChainAsset> {
  function makeAsset(slug: string, row: AssetRow): ChainAsset {
    const [originChain = '', assetType = '', symbol = ''] = slug.split('-');
    const group = row.multiChainAsset ? groups[row.multiChainAsset] : undefined;
    return {
      originChain,
      slug,
      name: row.name,
      symbol,
      decimals: row.decimals ?? null,
      priceId: (group ?? row).priceId ?? null,
      minAmount: row.minAmount ?? null,
      assetType: assetType as _AssetType,
      metadata: row.metadata ?? null,
      multiChainAsset: row.multiChainAsset ?? null,
      hasValue: !chains[originChain]?.isTestnet,
      icon: assetPicture(slug),
    };
  }
  return Object.fromEntries(Object.entries(rows).map(([slug, row]) => [slug, makeAsset(slug, row)]));
}
