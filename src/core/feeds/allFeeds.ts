import * as accounts from './accounts';
import * as chains from './chains';
import type { Feed } from './DataContext';
import * as earning from './earning';
import { getMissionPoolData } from './missions';
import * as requests from './requests';
import * as settings from './settings';
import * as wallet from './wallet';

/** In the order in which the engine receives the subscriptions. */
export const allFeeds: Feed[] = [
  accounts.subscribeAccountsData,
  accounts.subscribeKeyringState,
  accounts.subscribeAddressBook,
  chains.subscribeChainStateMap,
  chains.subscribeChainStatusMap,
  chains.subscribeChainInfoMap,
  chains.subscribeAssetRegistry,
  chains.subscribeMultiChainAssetMap,
  chains.subscribeAssetSettings,
  chains.subscribeXcmRefMap,
  settings.subscribeUiSettings,
  settings.subscribeAuthUrls,
  chains.getChainLogoMaps,
  chains.getAssetsLogoMaps,
  requests.subscribeAuthorizeRequests,
  requests.subscribeMetadataRequests,
  requests.subscribeSigningRequests,
  requests.subscribeConfirmationRequests,
  requests.subscribeConfirmationRequestsBitcoin,
  requests.subscribeTransactionRequests,
  requests.subscribeConnectWCRequests,
  wallet.subscribeProcessingCampaign,
  wallet.subscribePrice,
  wallet.subscribeBalance,
  wallet.subscribeCrowdloan,
  wallet.subscribeNftItems,
  wallet.subscribeNftCollections,
  earning.subscribeStaking,
  earning.subscribeStakingReward,
  earning.subscribeChainStakingMetadata,
  earning.subscribeStakingNominatorMetadata,
  wallet.subscribeTxHistory,
  wallet.subscribeWalletConnectSessions,
  getMissionPoolData,
  wallet.subscribeBuyTokens,
  wallet.subscribeBuyServices,
  earning.subscribeYieldPoolInfo,
  earning.subscribeYieldPositionInfo,
  earning.subscribeYieldReward,
  earning.subscribeRewardHistory,
  earning.subscribeYieldMinAmountPercent,
  wallet.subscribeSwapPairs,
];
