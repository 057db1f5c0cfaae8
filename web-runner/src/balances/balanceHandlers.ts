/*
 * Answers the app's requests about balances: the feed of all balances, the free balance of one
 * address, and the call to reload. Free balances are asked of the chain through a watch that is
 * bound to the current connection and begun anew when that changes. The single request and the
 * subscription share this path; the first ends the watch after one answer, the second keeps it
 * until it is cancelled.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { within } from '@/base/within';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { AmountData, FreeBalanceRequest } from '@/core/messages/records/balances';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections, Links } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import type { Earning } from '../earning/earning';
import { findAccount, type StoredAccount } from '../keyring/account';
import { readAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { later } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { BalanceArea } from './balances';
import { addressesOn } from './holdings';
import type { BalanceWatch } from './watch';
import { watchHoldings } from './watchHoldings';

/** Checks end by themselves within this time. */
const TIME_LIMIT = 20_000;

interface Areas {
  /**
   * Getters, so that an area is fetched when a request needs it and not when the handlers are
   * made.
   */
  networks: () => Networks;
  connections: () => Connections;
  balances: () => BalanceArea;
  keyring: Keyring;
  earning: () => Pick<Earning, 'refresh'>;
}

export function createBalanceHandlers({ networks, connections, balances, keyring, earning }: Areas) {
  function findToken({ networkKey, token }: FreeBalanceRequest): { chain: ChainInfo; asset: ChainAsset } {
    const maps = networks().maps.get();
    const chain = maps.chainInfoMap[networkKey];
    const asset = token ? maps.assetRegistry[token] : findNativeToken(maps, networkKey);
    // This also catches a missing asset, since undefined never equals the network's key, and a
    // token that belongs to another chain.
    if (!chain || asset?.originChain !== networkKey) throw new Error('The network has no such token');
    return { chain, asset };
  }

  /** One of the wallet's accounts, or another one. A text that is not an address would make the chain look broken. */
  function findOwner(text: string): Pick<StoredAccount, 'address' | 'bitcoin'> {
    // The wallet's own accounts come first because they carry their Bitcoin addresses, which an
    // address alone does not give.
    const account = findAccount(keyring.accounts.get(), text);
    if (account) return account;
    const address = readAddress(text);
    if (!address) throw new Error('This is not a valid address');
    return { address };
  }

  /** Asks the chain itself: a form must not rely on what was true some seconds ago. */
  function followFree(request: FreeBalanceRequest, tell: (amount: AmountData) => void) {
    const { address, networkKey } = request;
    const { chain, asset } = findToken(request);
    const { symbol, decimals } = asset;
    // Amounts leave as text in the token's smallest unit: 0n becomes "0". Without an argument the
    // amount is zero.
    const toAmount = (free = 0n): AmountData => ({ value: free.toString(), symbol, decimals: decimals ?? 0 });
    // An account of a kind that the chain does not know gives an empty list, just as "all
    // accounts" does. An invalid text throws here, before any connection is asked for.
    const addresses = isAccountAll(address) ? [] : addressesOn(chain, findOwner(address));

    let isOver = false;
    let link: ChainLink | undefined;
    let watch: BalanceWatch | undefined;
    let endFollowing = () => {};
    async function start(resolve: (amount: AmountData) => void, reject: (error: Error) => void): Promise<void> {
      // With nobody to ask about, the answer is zero and no connection is opened.
      if (addresses.length === 0) {
        resolve(toAmount());
        return;
      }
      const { links, use } = connections();
      /** A connection that breaks is opened again, and with it the watch: otherwise the old balance would stay. */
      const follow = (all: Links) => {
        const opened = all.get(networkKey);
        // The links of other chains change too; only a new link for this chain may restart the
        // watch.
        if (opened === link) return;
        watch?.stop();
        link = opened;
        watch =
          opened &&
          watchHoldings(opened, chain, [{ account: address, asset, addresses }], (news) => {
            // One holding was asked for, so the first value is the whole answer.
            const [amounts] = news.values();
            if (!amounts) {
              // This only matters for the first answer: once the promise is settled, a further
              // resolve or reject has no effect.
              reject(new Error('This balance cannot be read'));
              return;
            }
            resolve(toAmount(amounts.free));
            // An ended watch may still have been waiting for an answer.
            if (opened === link && !isOver) tell(toAmount(amounts.free));
          });
      };
      await use(networkKey);
      // If the request ended while the connection was opening, stop has already run, and a watch
      // begun now would never be ended.
      if (isOver) return;
      endFollowing = links.watch(follow);
      // Takes up the link that is already open, without waiting for the next change.
      follow(links.get());
    }

    function stop(): void {
      isOver = true;
      endFollowing();
      watch?.stop();
    }
    // A failure to connect rejects the first answer instead of getting lost in the async function.
    const first = new Promise<AmountData>((resolve, reject) => void start(resolve, reject).catch(reject));
    // The limit covers the first answer only. It does not end the watch, so callers must call stop
    // themselves.
    return { first: within(TIME_LIMIT, first), stop };
  }

  return {
    'pri(balance.getSubscription)': feed(
      later(() => balances().balances),
      () => balances().wasRead,
    ),

    'pri(freeBalance.get)': (request) => {
      const { first, stop } = followFree(request, () => undefined);
      // Ends the watch in each case: after an answer, an error or the time limit.
      return first.finally(stop);
    },

    'pri(freeBalance.subscribe)': async (request, { id, onCancel, push }) => {
      const { first, stop } = followFree(request, (amount) => push({ ...amount, id }));
      // Registered before the wait, so that a cancel during it takes effect.
      onCancel(stop);
      // A failed start ends the watch, while the await below passes the same error on to the
      // caller.
      first.catch(stop);
      const amount = await first;
      // Whoever watches what they can spend is about to spend it: the chain's calls take seconds to load.
      const link = connections().links.get().get(request.networkKey);
      // A failure is ignored here, since the balance itself is already known.
      if (link?.kind === 'substrate') link.api().catch(() => undefined);
      return { ...amount, id };
    },

    'pri(cron.reload)': async ({ data }) => {
      // Any other kind of data reloads nothing and is still answered with true.
      if (data === 'balance') await balances().refresh();
      if (data === 'staking') earning().refresh();
      return true;
    },
  } satisfies Partial<AreaHandlers>;
}
