import type { ApiPromise } from '@polkadot/api';
import { hexToU8a } from '@polkadot/util';
import {
  _getTokenOnChainInfo,
  _getXcmAssetMultilocation,
  _isBridgedToken,
  _isNativeToken,
} from '@/chain-registry/assets';
import { _BALANCE_CHAIN_GROUP } from '@/chain-registry/constants';
import { _AssetType } from '@/chain-registry/types';
import type { SubstrateLink } from '../substrate/openSubstrate';
import type { Amounts, Holding } from './holdings';
import {
  assetAccountKeys,
  readAssetAccount,
  readSystemAccount,
  readTokenAccount,
  systemAccountKey,
} from './substrateStorage';
import { type BalanceWatch, inBatches, type Tell } from './watch';

/** Where a balance lies, and how it is read. */
interface Place {
  keys: readonly string[];
  read: (value: Uint8Array | null) => Amounts;
}

/** One change of a storage key: its new value in hexadecimal. */
type Change = [key: string, value: string | null];
interface ChangeSet {
  changes: Change[];
}

/** Nodes take only so much in one request. */
const BATCH = 1000;
const LOOK_AGAIN = 6_000;

const { kintsugi, bifrost, centrifuge, genshiro, equilibrium_parachain: equilibrium } = _BALANCE_CHAIN_GROUP;
const tokenModuleChains: readonly string[] = [...kintsugi, ...bifrost, ...centrifuge];
/** Their accounts have a form of their own. */
const unknownChains: readonly string[] = [...genshiro, ...equilibrium];

/** Chains that write their tokens' names in a way of their own: only their metadata show the key. */
function findTokenPlace({ query }: ApiPromise, { asset, addresses }: Holding): Place | null {
  const [address] = addresses;
  try {
    if (_isBridgedToken(asset)) {
      const key = query.foreignAssets!.account!.key(_getXcmAssetMultilocation(asset), address);
      return { keys: [key], read: readAssetAccount };
    }
    const id = _getTokenOnChainInfo(asset) ?? asset.metadata?.assetId;
    return { keys: [(query.tokens ?? query.ormlTokens)!.accounts!.key(address, id)], read: readTokenAccount };
  } catch {
    return null; // the chain has no such module, or does not know the token
  }
}

async function findPlace(link: SubstrateLink, holding: Holding): Promise<Place | null> {
  const { asset, addresses } = holding;
  const { originChain: chain, metadata, assetType } = asset;
  const [address = ''] = addresses;
  if (unknownChains.includes(chain)) return null;
  if (_isNativeToken(asset) && !kintsugi.includes(chain))
    return { keys: [systemAccountKey(address)], read: readSystemAccount };
  if (assetType === _AssetType.PSP22) return null;
  if (metadata?.assetId && !_isBridgedToken(asset) && !tokenModuleChains.includes(chain))
    return { keys: assetAccountKeys(metadata.assetId, address), read: readAssetAccount };
  return findTokenPlace(await link.api(), holding);
}

/** Has the chain report every change of the balances, all accounts and tokens in one subscription. */
export function watchSubstrateBalances(link: SubstrateLink, holdings: readonly Holding[], tell: Tell): BalanceWatch {
  const { rpc } = link;
  const values = new Map<string, Uint8Array | null>();
  let isStopped = false;
  let cleanUps: (() => void)[] = [];

  const places = Promise.all(holdings.map(async (holding) => ({ holding, place: await findPlace(link, holding) })));

  async function take(changes: readonly Change[]): Promise<void> {
    for (const [key, value] of changes) values.set(key, value === null ? null : hexToU8a(value));
    const news = (await places).flatMap(({ holding, place }): [Holding, Amounts | null][] => {
      if (!place) return [[holding, null]];
      const { keys, read } = place;
      const isKnown = keys.every((key) => values.has(key));
      return isKnown ? [[holding, read(keys.map((key) => values.get(key)).find(Boolean) ?? null)]] : [];
    });
    if (!isStopped) tell(new Map(news));
  }

  const batches = places.then((found) =>
    inBatches(
      found.flatMap(({ place }) => place?.keys ?? []),
      BATCH,
    ),
  );

  async function refresh(): Promise<void> {
    const answers = await Promise.all(
      (await batches).map((keys) => rpc.send<ChangeSet[]>('state_queryStorageAt', [keys])),
    );
    await take(answers.flat().flatMap(({ changes }) => changes));
  }

  async function receive(news: unknown): Promise<void> {
    try {
      await take((news as ChangeSet).changes);
    } catch {
      link.close(); // the other side sends nonsense
    }
  }

  async function subscribe(keys: readonly string[]): Promise<void> {
    const id = await rpc.subscribe('state_storage', 'state_subscribeStorage', [keys], (error, result) => {
      if (!error) void receive(result);
    });
    const unsubscribe = () => void rpc.unsubscribe('state_storage', 'state_unsubscribeStorage', id).catch(() => false);
    if (isStopped) unsubscribe();
    else cleanUps.push(unsubscribe);
  }

  async function start(): Promise<void> {
    if (rpc.hasSubscriptions) {
      await Promise.all((await batches).map(subscribe));
      return;
    }
    const timer = setInterval(() => void refresh().catch(link.close), LOOK_AGAIN);
    cleanUps.push(() => clearInterval(timer));
    await refresh();
  }

  // A chain that cannot report the balances is of no use: the connection is opened again later.
  start().catch(link.close);

  return {
    refresh,
    stop() {
      isStopped = true;
      cleanUps.forEach((cleanUp) => cleanUp());
      cleanUps = [];
    },
  };
}
