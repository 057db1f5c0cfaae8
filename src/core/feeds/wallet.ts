/*
 * Connects the engine's messages on campaigns, prices, balances, crowdloans, NFTs, history,
 * WalletConnect sessions, buying and swapping to their slices. Most updates reshape the value if
 * needed and dispatch at once through updater. Balances are the exception: they come in bursts, so
 * they go through addLazy, and empty ones are dropped.
 */
import { addLazy } from '@/base/addLazy';
import { isEmptyObject } from '@/base/isEmptyObject';
import type { Balances } from '@/core/messages/records/balances';
import type { CampaignBanner } from '@/core/messages/records/campaigns';
import type { NftItem } from '@/core/messages/records/nfts';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import * as balance from '@/core/store/slices/balance';
import * as buyService from '@/core/store/slices/buyService';
import * as campaign from '@/core/store/slices/campaign';
import * as crowdloan from '@/core/store/slices/crowdloan';
import * as nft from '@/core/store/slices/nft';
import * as price from '@/core/store/slices/price';
import * as swap from '@/core/store/slices/swap';
import * as transactionHistory from '@/core/store/slices/transactionHistory';
import * as walletConnect from '@/core/store/slices/walletConnect';
import { dispatch } from '@/core/store/store';
import { updater } from '@/core/store/updater';
import { makeFeed } from './makeFeed';

/**
 * Finished campaigns are removed before they reach the slice. If all are done, an empty list is
 * stored and the old banners go.
 */
export const updateBanner = updater((banners: CampaignBanner[]) =>
  campaign.updateBanner(banners.filter(({ isDone }) => !isDone)),
);
export const subscribeProcessingCampaign = makeFeed(
  'subscribeProcessingCampaign',
  'campaign',
  'pri(campaign.banner.subscribe)',
  updateBanner,
);

export const updatePrice = updater(price.updatePrice);
export const subscribePrice = makeFeed('subscribePrice', 'price', 'pri(price.getSubscription)', updatePrice);

/**
 * Missing or empty details are skipped, so the balances already shown stay.
 */
export function updateBalance({ details }: Partial<Balances>): void {
  // Ten pushes 100 ms apart, from 0 to 900 ms, change the store twice: at 0 with the first and at
  // 1800 with the last. A stream without pauses still gets through every 3000 ms. Since an update
  // replaces the map, each push has to carry all balances.
  if (details && !isEmptyObject(details)) addLazy('updateBalanceStore', () => dispatch(balance.update(details)), 900);
}
export const subscribeBalance = makeFeed('subscribeBalance', 'balance', 'pri(balance.getSubscription)', updateBalance);

/**
 * Has no check for emptiness, unlike the balances: an empty record is dispatched too.
 */
export const updateCrowdloan = updater(({ details }: { details: Record<string, unknown> }) =>
  crowdloan.update(details),
);
export const subscribeCrowdloan = makeFeed(
  'subscribeCrowdloan',
  'crowdloan',
  'pri(crowdloan.getSubscription)',
  updateCrowdloan,
);

/**
 * The list is unwrapped from nftList, while the collections below are passed on as they come. Both
 * feeds fill the nft slice, so a screen that waits for it needs an answer from each.
 */
export const updateNftItems = updater(({ nftList }: { nftList: NftItem[] }) => nft.updateNftItems(nftList));
export const subscribeNftItems = makeFeed('subscribeNftItems', 'nft', 'pri(nft.getSubscription)', updateNftItems);

export const updateNftCollections = updater(nft.updateNftCollections);
export const subscribeNftCollections = makeFeed(
  'subscribeNftCollections',
  'nft',
  'pri(nftCollection.getSubscription)',
  updateNftCollections,
);

export const updateTxHistory = updater(transactionHistory.update);
export const subscribeTxHistory = makeFeed(
  'subscribeTxHistory',
  'transactionHistory',
  'pri(transaction.history.getSubscription)',
  updateTxHistory,
);

/**
 * Stored by topic, so a session can be looked up without a search. If a topic occurs twice, the
 * later session stays; a session absent from the new list is absent from the new record as well.
 */
export const updateWalletConnectSessions = updater((sessions: WalletConnectSessionRecord[]) =>
  walletConnect.updateSessions(Object.fromEntries(sessions.map((session) => [session.topic, session]))),
);
export const subscribeWalletConnectSessions = makeFeed(
  'subscribeWalletConnectSessions',
  'walletConnect',
  'pri(walletConnect.session.subscribe)',
  updateWalletConnectSessions,
);

/**
 * Tokens and services come in separate messages and in no guaranteed order. Code that needs both
 * should wait for the buyService slice, which covers the two feeds.
 */
export const updateBuyTokens = updater(buyService.updateBuyTokens);
export const subscribeBuyTokens = makeFeed(
  'subscribeBuyTokens',
  'buyService',
  'pri(buyService.tokens.subscribe)',
  updateBuyTokens,
);

export const updateBuyServices = updater(buyService.updateBuyServices);
export const subscribeBuyServices = makeFeed(
  'subscribeBuyServices',
  'buyService',
  'pri(buyService.services.subscribe)',
  updateBuyServices,
);

/**
 * Dispatches each value directly, with neither a delay nor a check for empty content.
 */
export const updateSwapPairs = updater(swap.updateSwapPairs);
export const subscribeSwapPairs = makeFeed(
  'subscribeSwapPairs',
  'swap',
  'pri(swapService.subscribePairs)',
  updateSwapPairs,
);
