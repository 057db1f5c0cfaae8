import { ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import { _getContractAddressOfToken } from '@/chain-registry/assets';
import { _AssetType, type ChainAsset } from '@/chain-registry/types';
import type { NftCollection, NftItem } from '@/core/messages/records/nfts';
import type { Networks } from '../chains/networks';
import type { Connections } from '../connections/connections';
import { evmSide } from '../connections/openChainLink';
import { isEvmForm } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { derive, type Source } from '../state/observable';
import { type Database, REBUILDABLE } from '../storage/database';
import { createKeptTable } from '../storage/keptTable';
import type { Transactions } from '../transactions/transactions';
import { fetchDescription, limitPictures } from './description';

const LOOK_AGAIN = 2 * 60 * 60_000;

interface Areas {
  networks: Networks;
  connections: Connections;
  keyring: Keyring;
  transactions: Transactions;
  database: Database;
}

/** The pieces that the wallet's accounts own, of the collections that the user has added. */
export function createNfts({ networks, connections, keyring, transactions, database }: Areas) {
  const pieces = createKeptTable<readonly NftItem[]>(database, `${REBUILDABLE}nfts`);
  /** What is being read or was read already, and over which connection. */
  const read = new Map<string, unknown>();

  const collections = (): ChainAsset[] => {
    const { assetRegistry, assetSettingMap } = networks.maps.get();
    return Object.values(assetRegistry).filter(
      ({ assetType, slug }) => assetType === _AssetType.ERC721 && assetSettingMap[slug]?.visible,
    );
  };

  async function readOne({ originChain: chain, metadata }: ChainAsset, owner: string): Promise<NftItem[]> {
    const info = networks.maps.get().chainInfoMap[chain]!;
    const [link, { readPieces }] = await Promise.all([
      connections.use(chain).then((opened) => evmSide(opened, info)),
      import('../evm/evm'),
    ]);
    const collectionId = metadata?.contractAddress ?? '';
    const found = await readPieces(link, collectionId, owner);
    const items = await Promise.all(
      found.map(async ({ id, uri }) => ({
        id: id.toString(),
        chain,
        collectionId,
        owner,
        type: 'ERC721' as const,
        ...(await fetchDescription(uri)),
      })),
    );
    return limitPictures(items);
  }

  /** Reads what is wanted and was not read over the present connection. What cannot be read stays as it was. */
  function follow(): void {
    const links = connections.links.get();
    const wanted = new Set<string>();
    for (const collection of collections()) {
      for (const { address } of keyring.accounts.get().filter((account) => isEvmForm(account.address))) {
        const key = `${collection.slug} ${address}`;
        const link = links.get(collection.originChain);
        wanted.add(key);
        if (!link || read.get(key) === link) continue;
        read.set(key, link);
        readOne(collection, address).then(
          (items) => read.get(key) === link && pieces.put(key, items),
          () => read.get(key) === link && read.delete(key),
        );
      }
    }
    for (const key of read.keys()) if (!wanted.has(key)) read.delete(key);
    pieces.drop((_, key) => !wanted.has(key));
  }

  function refresh(): void {
    read.clear();
    follow();
  }

  networks.maps.watch(follow);
  keyring.accounts.watch(follow);
  connections.links.watch(follow);
  // A piece that was sent is gone as soon as its transaction is in a block.
  derive(
    transactions.own,
    (own) =>
      own.filter(({ item }) => item.type === ExtrinsicType.SEND_NFT && item.status === ExtrinsicStatus.SUCCESS).length,
  ).watch(refresh);
  setInterval(refresh, LOOK_AGAIN);
  follow();

  return {
    /** Settles when the pieces of the last run are there. */
    wasRead: pieces.wasRead.then(follow),
    items: derive(pieces.rows, (all) => ({ nftList: limitPictures(Object.values(all).flat()) })),
    collections: derive(networks.maps, (): NftCollection[] =>
      collections().map((asset) => ({ chain: asset.originChain, collectionId: _getContractAddressOfToken(asset) })),
    ) satisfies Source<NftCollection[]>,
  };
}

export type Nfts = ReturnType<typeof createNfts>;
