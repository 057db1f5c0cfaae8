/**
 * The contract between the app and the engine: every message type with its request, its reply and, for subscriptions,
 * its later pushes. Amounts are integer texts in the token's smallest unit, times ms since 1970, chains and tokens are
 * named by slug. A reply of `unknown` is not read: only success or failure counts.
 */
import type { AccountAuthType, KeyringState, KeyType, WalletAccount } from '@/base/records/accounts';
import type {
  AssetRefMap,
  AssetRegistry,
  AssetSettingMap,
  ChainInfoMap,
  ChainStateMap,
  ChainStatusMap,
  MultiChainAssetMap,
} from '@/chain-registry/types';
import type * as accounts from '@/core/messages/records/accounts';
import type * as balances from '@/core/messages/records/balances';
import type * as campaigns from '@/core/messages/records/campaigns';
import type * as chains from '@/core/messages/records/chains';
import type * as confirmationKinds from '@/core/messages/records/confirmationKinds';
import type * as confirmations from '@/core/messages/records/confirmations';
import type * as earning from '@/core/messages/records/earning';
import type * as history from '@/core/messages/records/history';
import type * as nfts from '@/core/messages/records/nfts';
import type * as pages from '@/core/messages/records/pages';
import type { PriceData, CurrencyCode } from '@/core/messages/records/prices';
import type * as qrSigner from '@/core/messages/records/qrSigner';
import type * as settings from '@/core/messages/records/settings';
import type * as swap from '@/core/messages/records/swap';
import type * as transactions from '@/core/messages/records/transactions';
import type { StorageBackup } from '@/core/messages/records/transport';
import type * as walletConnect from '@/core/messages/records/walletConnect';

/** A request without data. */
export type Nothing = Record<string, never>;

interface Answered<Request, Reply = unknown> {
  request: Request;
  reply: Reply;
}

/** A subscription whose first answer and later pushes have the same form. */
interface Subscribed<Request, Value> extends Answered<Request, Value> {
  push: Value;
}

type Feed<Value> = Subscribed<Nothing, Value>;
interface Transaction<Request> extends Answered<Request, transactions.TransactionResponse> {
  transaction: true;
}

/** Nothing sends it today, so the engine need not serve it. `Request` is what a caller would give. */
interface Dormant<Request = Record<string, unknown>> extends Answered<Request> {
  dormant: true;
}

interface DormantFeed extends Feed<unknown> {
  dormant: true;
}

interface ControlMessages {
  'mobile(ping)': Answered<Nothing, 'mobile:ping'>;
  'mobile(storage.backup)': Answered<Nothing, StorageBackup>;
  'mobile(storage.restore)': Answered<StorageBackup>;
  /** The id of a subscription, or of a page's request. */
  'pri(subscription.cancel)': Answered<string, boolean>;
  'pri(cron.reload)': Answered<{ data: 'balance' | 'staking' }>;
  'mobile(cron.start)': Dormant;
  'mobile(cron.stop)': Dormant;
  'mobile(cron.restart)': Dormant;
  'mobile(subscription.start)': Dormant;
  'mobile(subscription.stop)': Dormant;
  'mobile(subscription.restart)': Dormant;
  'mobile(cronAndSubscription.init)': Dormant;
  'mobile(cronAndSubscription.start)': Dormant;
  'mobile(cronAndSubscription.stop)': Dormant;
  'mobile(cronAndSubscription.restart)': Dormant;
  'mobile(cronAndSubscription.activeService.subscribe)': DormantFeed;
}

interface KeyringMessages {
  'pri(keyring.subscribe)': Feed<KeyringState>;
  /** A wrong password is a `status` of false, never an error. */
  'pri(keyring.unlock)': Answered<{ password: string }, accounts.KeyringAnswer>;
  'pri(keyring.lock)': Answered<Nothing>;
  'pri(keyring.change)': Answered<accounts.ChangeMasterPasswordRequest, accounts.KeyringAnswer>;
  'pri(keyring.migrate)': Answered<accounts.AddressAndPassword, accounts.KeyringAnswer>;
  'pri(keyring.reset)': Answered<Record<string, unknown>>;
  /** `result`: the seed words, one blank between them. */
  'pri(keyring.export.mnemonic)': Answered<accounts.AddressAndPassword, { result: string }>;
}

interface SeedMessages {
  'pri(seed.createV2)': Answered<{ types: KeyType[]; length?: number; seed?: string }, { seed: string }>;
  'pri(seed.validateV2)': Answered<{ suri: string; types: KeyType[] }>;
  'pri(seed.btc)': Answered<Nothing, { seed: string }>;
  'pri(seed.btcValid)': Answered<{ suri: string }>;
  'pri(privateKey.validateV2)': Answered<{ suri: string; types: KeyType[] }>;
  'pri(accounts.checkPublicAndSecretKey)': Answered<
    { publicKey: string; secretKey: string },
    { isValid: boolean; isEthereum: boolean }
  >;
  'pri(seed.create)': Dormant<{ length?: number; seed?: string; type?: KeyType }>;
  'pri(seed.validate)': Dormant<{ suri: string; type?: KeyType }>;
}

interface NewAccountMessages {
  'pri(accounts.create.suriV2)': Answered<accounts.CreateAccountSuriRequest, accounts.AddressByKeyType>;
  'pri(accounts.create.substrate.silent)': Answered<
    Omit<accounts.CreateAccountSuriRequest, 'suri'>,
    accounts.AddressByKeyType
  >;
  'pri(accounts.create.btc)': Answered<{ name: string; seed: string }, { addressMap: accounts.BitcoinAddressMap }>;
  'pri(accounts.create.withSecret)': Answered<
    accounts.CreateAccountWithSecretRequest,
    accounts.CreateAccountWithSecretAnswer
  >;
  /** An empty list: the account was added. */
  'pri(accounts.create.externalV2)': Answered<accounts.CreateAccountExternalRequest, accounts.AccountExternalError[]>;
  /** `address`: the parent. */
  'pri(derivation.createV3)': Answered<{ address: string }>;
  'pri(json.account.info)': Answered<accounts.AccountBackupFile, accounts.AccountBackupInfo>;
  'pri(json.restoreV2)': Answered<accounts.RestoreAccountRequest>;
  'pri(json.batchRestoreV2)': Answered<accounts.RestoreAccountsRequest>;
  'pri(derivation.validate)': Dormant<{ parentAddress: string; parentPassword: string; suri: string }>;
  'pri(derivation.validateV2)': Dormant;
  'pri(derivation.create)': Dormant<{
    genesisHash?: string | null;
    name: string;
    parentAddress: string;
    parentPassword: string;
    password: string;
    suri: string;
  }>;
  'pri(derivation.createV2)': Dormant<{
    genesisHash?: string | null;
    name: string;
    parentAddress: string;
    suri: string;
    isAllowed?: boolean;
  }>;
  'pri(derivation.create.multiple)': Dormant;
  'pri(derivation.getList)': Dormant;
  'pri(accounts.create.suri)': Dormant<{
    genesisHash?: string | null;
    name: string;
    password: string;
    suri: string;
    type?: KeyType;
  }>;
  'pri(accounts.create.external)': Dormant<{ address: string; genesisHash: string; name: string }>;
  'pri(accounts.create.hardware)': Dormant<{
    accountIndex: number;
    address: string;
    addressOffset: number;
    genesisHash: string;
    hardwareType: string;
    name: string;
  }>;
  'pri(accounts.create.hardwareV2)': Dormant;
  'pri(accounts.create.hardwareMultiple)': Dormant;
  'pri(json.restore)': Dormant<{ file: accounts.AccountBackupFile; password: string; address: string }>;
  'pri(json.batchRestore)': Dormant<{ file: accounts.AccountBackupFile; password: string; address: string }>;
}

interface AccountMessages {
  'pri(accounts.subscribeWithCurrentAddress)': Feed<accounts.AccountsWithCurrentAddress>;
  /** Further fields of the account's record may accompany the address. */
  'pri(currentAccount.saveAddress)': Answered<Pick<WalletAccount, 'address'>>;
  'pri(accounts.edit)': Answered<{ address: string; name: string }>;
  'pri(accounts.forget)': Answered<{ address: string; lockAfter: boolean }>;
  'pri(accounts.export)': Answered<accounts.AddressAndPassword, { exportedJson: accounts.AccountBackupFile }>;
  'pri(accounts.exportPrivateKey)': Answered<accounts.AddressAndPassword, { privateKey: string; publicKey: string }>;
  'pri(accounts.batchExport)': Dormant<{ addresses: string[]; password: string }>;
  'pri(account.isLocked)': Dormant<{ address: string }>;
  'pri(accounts.get.meta)': Dormant;
  'pri(accounts.show)': Dormant<{ address: string; isShowing: boolean }>;
  'pri(accounts.tie)': Dormant<{ address: string; genesisHash: string | null }>;
  'pri(accounts.validate)': Dormant<accounts.AddressAndPassword>;
  'pri(accounts.subscribe)': DormantFeed;
  'pri(accounts.subscribeAccountsInputAddress)': DormantFeed;
  'pri(accounts.updateCurrentAddress)': Dormant;
}

interface AddressBookMessages {
  'pri(accounts.subscribeAddresses)': Feed<accounts.AddressBook>;
  /** `accountId`: the address as it was typed. */
  'pri(accounts.saveRecent)': Answered<{ accountId: string; chain?: string }>;
  'pri(accounts.editContact)': Answered<{ address: string; meta: { name: string } }>;
  'pri(accounts.deleteContact)': Answered<{ address: string }>;
  /** "" when there is none; likewise below. */
  'pri(accounts.resolveDomainToAddress)': Answered<accounts.ResolveDomainRequest, string>;
  'pri(accounts.resolveAddressToDomain)': Answered<accounts.ResolveAddressRequest, string>;
}

interface SettingsMessages {
  'pri(settings.subscribe)': Feed<settings.UiSettings>;
  'pri(settings.changeBalancesVisibility)': Answered<Nothing>;
  'pri(settings.saveLanguage)': Answered<{ language: settings.LanguageCode }>;
  'pri(settings.saveAutoLockTime)': Answered<{ autoLockTime: settings.AutoLockTime }>;
  'pri(settings.notification)': Dormant;
  'pri(settings.saveAccountAllLogo)': Subscribed<Record<string, unknown>, unknown> & { dormant: true };
  'pri(settings.saveBrowserConfirmationType)': Dormant;
  'pri(settings.saveTheme)': Dormant;
  'pri(settings.saveCamera)': Dormant;
  'pri(settings.saveUnlockType)': Dormant;
  'pri(settings.saveEnableChainPatrol)': Dormant;
  'pri(settings.saveShowZeroBalance)': Dormant;
  'pri(settings.saveShowBalance)': Dormant;
  'pri(window.open)': Dormant;
}

interface ChainMessages {
  'pri(chainService.subscribeChainInfoMap)': Feed<ChainInfoMap>;
  /** The app drops an empty map; likewise below. */
  'pri(chainService.subscribeChainStateMap)': Feed<ChainStateMap>;
  'pri(chainService.subscribeChainStatusMap)': Feed<ChainStatusMap>;
  'pri(settings.logo.chains.subscribe)': Feed<chains.LogoMap>;
  /** True promises the matching pushes; false means that nothing was changed. Likewise below. */
  'pri(chainService.enableChain)': Answered<{ chainSlug: string; enableTokens: boolean }, boolean>;
  'pri(chainService.disableChain)': Answered<string, boolean>;
  'pri(chainService.validateCustomChain)': Answered<chains.ValidateChainRequest, chains.ChainValidationResult>;
  'pri(chainService.upsertChain)': Answered<chains.UpsertChainRequest, boolean>;
  'pri(chainService.removeChain)': Answered<string, boolean>;
  'pri(networkMode.getEth)': Answered<Nothing, settings.NetworkMode>;
  'pri(networkMode.getBtc)': Answered<Nothing, settings.NetworkMode>;
  /** By genesis hash. */
  'pri(metadata.get)': Answered<string, chains.MetadataDefinition | null>;
  'pri(metadata.list)': Dormant<Nothing>;
  'pri(chainService.enableChains)': Dormant<{ chainSlugs: string[]; enableTokens: boolean }>;
  'pri(chainService.disableChains)': Dormant;
  'pri(chainService.disableAllChains)': Dormant<Nothing>;
  'pri(chainService.resetDefaultChains)': Dormant<Nothing>;
  'pri(chainService.getSupportedContractTypes)': Dormant<Nothing>;
  'pri(chainService.recoverSubstrateApi)': Dormant;
}

interface TokenMessages {
  'pri(chainService.subscribeAssetRegistry)': Feed<AssetRegistry>;
  'pri(chainService.subscribeMultiChainAssetMap)': Feed<MultiChainAssetMap>;
  'pri(chainService.subscribeXcmRefMap)': Feed<AssetRefMap>;
  'pri(assetSetting.getSubscription)': Feed<AssetSettingMap>;
  'pri(settings.logo.assets.subscribe)': Feed<chains.LogoMap>;
  /** By asset slug. */
  'pri(buyService.tokens.subscribe)': Feed<Record<string, chains.BuyableToken>>;
  /** By service key. */
  'pri(buyService.services.subscribe)': Feed<Record<string, chains.BuyService>>;
  'pri(assetSetting.update)': Answered<chains.UpdateAssetSettingRequest, boolean>;
  'pri(chainService.validateCustomAsset)': Answered<chains.ValidateAssetRequest, chains.ValidateAssetAnswer>;
  'pri(chainService.upsertCustomAsset)': Answered<chains.CustomAsset, boolean>;
  'pri(chainService.deleteCustomAsset)': Answered<string, boolean>;
}

interface TransferMessages {
  'pri(accounts.transfer)': Transaction<transactions.TransferRequest>;
  'pri(accounts.crossChainTransfer)': Transaction<transactions.CrossChainTransferRequest>;
  'pri(transfer.getMaxTransferable)': Answered<transactions.MaxTransferableRequest, { value: string }>;
  /** Is the address verified on the Halvern network? */
  'pri(address.verified)': Answered<string, boolean>;
  'pri(transfer.checkReferenceCount)': Dormant;
  'pri(transfer.checkSupporting)': Dormant;
  'pri(transfer.getExistentialDeposit)': Dormant;
}

interface BalanceMessages {
  'pri(balance.getSubscription)': Feed<balances.Balances>;
  'pri(price.getSubscription)': Feed<PriceData>;
  'pri(settings.savePriceCurrency)': Answered<{ currency: CurrencyCode }>;
  'pri(freeBalance.get)': Answered<balances.FreeBalanceRequest, balances.AmountData>;
  'pri(freeBalance.subscribe)': Subscribed<balances.FreeBalanceRequest, balances.SubscribedFreeBalance>;
  'pri(balance.getBalance)': Dormant<Nothing>;
  'pri(price.getPrice)': Dormant<Nothing>;
}

interface HistoryMessages {
  'pri(transaction.history.getSubscription)': Feed<history.TransactionHistoryItem[]>;
  'pri(transaction.history.subscribe)': {
    request: history.HistoryRequest;
    reply: history.SubscribedHistory;
    push: history.TransactionHistoryItem[];
  };
  /** The answer to the transaction's request of the same id, swallowed by a restart. An error: nothing was sent. */
  'pri(transactions.findAnswer)': Answered<Nothing, transactions.TransactionResponse>;
  'pri(transactions.getOne)': Dormant;
}

interface ConfirmationMessages {
  /** The app ignores the first answer of this feed and of the two below: the push right after it counts. */
  'pri(authorize.requestsV2)': Feed<confirmations.AuthorizeRequest[]>;
  'pri(metadata.requests)': Feed<confirmations.MetadataRequest[]>;
  'pri(signing.requests)': Feed<confirmations.SigningRequest[]>;
  'pri(confirmations.subscribe)': Feed<confirmationKinds.ConfirmationQueues>;
  'pri(confirmationsBitcoin.subscribe)': Feed<confirmationKinds.BitcoinConfirmationQueues>;
  'pri(transactions.subscribe)': Feed<transactions.InternalTransactionMap>;
  /** `accounts`: the site's complete new set of addresses. */
  'pri(authorize.approveV2)': Answered<{ id: string; accounts: string[] }>;
  'pri(authorize.cancelV2)': Answered<{ id: string }>;
  'pri(authorize.rejectV2)': Answered<{ id: string }>;
  'pri(metadata.approve)': Answered<{ id: string }>;
  'pri(metadata.reject)': Answered<{ id: string }>;
  'pri(signing.approve.passwordV2)': Answered<{ id: string }>;
  'pri(signing.approve.password)': Answered<confirmations.SignWithPasswordRequest>;
  'pri(signing.approve.signature)': Answered<{ id: string; signature: string }>;
  'pri(signing.cancel)': Answered<{ id: string }>;
  'pri(confirmations.complete)': Answered<confirmationKinds.CompleteConfirmationRequest>;
  'pri(confirmationsBitcoin.complete)': Answered<confirmations.CompleteBitcoinConfirmationRequest>;
  'pri(signing.isLocked)': Dormant<{ id: string }>;
  'pri(evm.transaction.parse.input)': Dormant;
}

interface NftMessages {
  'pri(nft.getSubscription)': Feed<{ nftList: nfts.NftItem[] }>;
  'pri(nftCollection.getSubscription)': Feed<nfts.NftCollection[]>;
  'pri(evmNft.submitTransaction)': Transaction<nfts.NftTransferRequest>;
  'pri(substrateNft.submitTransaction)': Transaction<nfts.NftTransferRequest>;
  'pri(nft.getNft)': Dormant;
}

interface QrSignerMessages {
  'pri(qr.sign.substrate)': Answered<qrSigner.QrSignSubstrateRequest, qrSigner.QrSignature>;
  'pri(qr.sign.evm)': Answered<qrSigner.QrSignEvmRequest, qrSigner.QrSignature>;
  'pri(qr.transaction.parse.evm)': Answered<{ data: string }, qrSigner.ParsedEvmTransaction>;
  'pri(qr.transaction.parse.substrate)': Answered<qrSigner.ParseSubstrateRequest, qrSigner.ParsedSubstrateTransaction>;
}

interface SiteAccessMessages {
  'pri(authorize.subscribe)': Feed<pages.AuthUrls>;
  /** `url`: the site's id. */
  'pri(authorize.changeSite)': Answered<{ url: string; connectValue: boolean }>;
  'pri(authorize.changeSiteAll)': Answered<{ connectValue: boolean }>;
  'pri(authorize.changeSitePerAccount)': Answered<pages.ChangeSitePerAccountRequest>;
  'pri(authorize.changeSitePerSite)': Answered<pages.ChangeSitePerSiteRequest>;
  'pri(authorize.changeSiteBlock)': Answered<pages.ChangeSiteBlockRequest>;
  /** By site id. */
  'pri(authorize.toggle)': Answered<string, { list: pages.AuthUrls }>;
  'pri(authorize.forgetSite)': Answered<{ url: string }>;
  'pri(authorize.forgetAllSite)': Answered<Nothing>;
  'pri(authorize.restingSite)': Feed<pages.RestingSite>;
  'pri(authorize.approve)': Dormant<{ id: string }>;
  'pri(authorize.reject)': Dormant<{ id: string }>;
  'pri(authorize.list)': Dormant<Nothing>;
  'pri(authorize.listV2)': Dormant<Nothing>;
  'pri(authorize.requests)': DormantFeed;
}

interface WalletConnectMessages {
  'pri(walletConnect.requests.connect.subscribe)': Feed<walletConnect.ConnectWCRequest[]>;
  'pri(walletConnect.session.subscribe)': Feed<walletConnect.WalletConnectSessionRecord[]>;
  'pri(walletConnect.connect)': Answered<{ uri: string }>;
  'pri(walletConnect.session.approve)': Answered<walletConnect.ApproveSessionRequest>;
  'pri(walletConnect.session.reject)': Answered<{ id: string }>;
  'pri(walletConnect.session.disconnect)': Answered<{ topic: string }>;
}

interface EarningMessages {
  'pri(yield.subscribePoolInfo)': Feed<earning.YieldPoolInfo[]>;
  'pri(yield.subscribeYieldPosition)': Feed<earning.YieldPositionInfo[]>;
  'pri(yield.subscribeYieldReward)': Feed<{ data: Record<string, earning.EarningRewardItem> }>;
  'pri(yield.subscribeRewardHistory)': Feed<Record<string, earning.EarningRewardHistoryItem>>;
  /** The least share of the estimate that a fast redeem must return, by pool slug; "default" for all others. */
  'pri(yield.minAmountPercent)': Feed<Record<string, number>>;
  'pri(yield.getTargets)': Answered<{ slug: string }, earning.YieldPoolTargets>;
  'pri(yield.join.earlyValidate)': Answered<{ slug: string; address: string }, earning.YieldEarlyValidation>;
  'pri(yield.join.getOptimalPath)': Answered<earning.OptimalYieldPathRequest, earning.OptimalYieldPath>;
  /** An empty list: valid. */
  'pri(yield.join.validateProcess)': Answered<earning.YieldProcessRequest, transactions.TransactionErrorRecord[]>;
  'pri(yield.join.handleStep)': Transaction<earning.YieldStepRequest>;
  'pri(yield.leave.submit)': Transaction<earning.YieldLeaveRequest>;
  'pri(yield.cancelWithdrawal.submit)': Transaction<earning.YieldCancelWithdrawalRequest>;
  'pri(yield.claimReward.submit)': Transaction<earning.YieldClaimRewardRequest>;
  'pri(yield.withdraw.submit)': Transaction<earning.YieldWithdrawRequest>;
  'pri(yield.getNativeStakingValidators)': Dormant;
  'pri(yield.getStakingNominationPools)': Dormant;
  'pri(yield.nominationPool.submitUnstaking)': Dormant;
  'pri(yield.submitRedeem)': Dormant;
}

interface StakingMessages {
  'pri(bonding.subscribeChainStakingMetadata)': Feed<earning.ChainStakingMetadata[]>;
  'pri(bonding.subscribeNominatorMetadata)': Feed<earning.NominatorMetadata[]>;
  'pri(staking.getSubscription)': Feed<{ details: unknown[] }>;
  'pri(stakingReward.getSubscription)': Feed<{ data: Record<string, unknown> }>;
  'pri(crowdloan.getSubscription)': Feed<{ details: Record<string, unknown> }>;
  'pri(bonding.getBondingOptions)': Answered<{ chain: string; type: 'nominated' }, earning.ValidatorInfo[]>;
  /** By chain slug. */
  'pri(bonding.getNominationPoolOptions)': Answered<string, earning.NominationPoolInfo[]>;
  'pri(bonding.submitBondingTransaction)': Transaction<earning.BondingSubmitRequest>;
  'pri(bonding.nominationPool.submitBonding)': Transaction<earning.PoolBondingSubmitRequest>;
  'pri(bonding.nominationPool.submitUnbonding)': Dormant;
  'pri(unbonding.submitTransaction)': Dormant;
  'pri(staking.submitTuringCompound)': Dormant;
  'pri(staking.submitTuringCancelCompound)': Dormant;
  'pri(staking.getStaking)': Dormant;
  'pri(stakingReward.getStakingReward)': Dormant<Nothing>;
  'pri(crowdloan.getCrowdloan)': Dormant<Nothing>;
}

interface CampaignMessages {
  'pri(campaign.banner.subscribe)': Feed<campaigns.CampaignBanner[]>;
  'pri(campaign.unlockDot.canMint)': Answered<campaigns.CanMintRequest>;
  'pri(campaign.banner.complete)': Dormant;
}

interface SwapMessages {
  'pri(swapService.subscribePairs)': Feed<swap.SwapPair[]>;
  'pri(swapService.handleSwapRequest)': Answered<swap.SwapRequest, swap.SwapRequestResult>;
  'pri(swapService.getLatestQuote)': Answered<swap.SwapRequest, swap.SwapQuoteResponse>;
  /** An empty list: valid. */
  'pri(swapService.validateSwapProcess)': Answered<swap.SwapValidationRequest, swap.SerializedError[]>;
  'pri(swapService.handleSwapStep)': Transaction<swap.SwapStepRequest>;
}

/** What dApp pages ask, relayed by the app with the page's address as origin. */
interface PageMessages {
  /** Sent by the app itself at each page load: true for a known phishing site. */
  'pub(phishing.redirectIfDenied)': Answered<null, boolean>;
  'pub(site.authorize)': Answered<{ name: string; accountAuthType?: AccountAuthType }, true>;
  'pub(accounts.list)': Answered<{ accountAuthType?: AccountAuthType }, pages.PageAccount[]>;
  'pub(accounts.subscribe)': Subscribed<{ accountAuthType?: AccountAuthType }, pages.PageAccount[]>;
  'pub(sign.payload)': Answered<confirmations.SignerPayloadJSON, pages.PageSignature>;
  'pub(sign.raw)': Answered<confirmations.SignerPayloadRaw, pages.PageSignature>;
  /** What sites have brought so far: they offer newer ones. */
  'pub(metadata.list)': Answered<Nothing, { genesisHash: string; specVersion: number }[]>;
  'pub(metadata.provide)': Answered<chains.MetadataDefinition, boolean>;
  'pub(token.add)': Answered<pages.PageTokenRequest, boolean>;
  'evm(request)': Answered<pages.EvmRequest>;
  'evm(events.subscribe)': Feed<pages.EvmState>;
}

export interface Messages
  extends
    ControlMessages,
    KeyringMessages,
    SeedMessages,
    NewAccountMessages,
    AccountMessages,
    AddressBookMessages,
    SettingsMessages,
    ChainMessages,
    TokenMessages,
    TransferMessages,
    BalanceMessages,
    HistoryMessages,
    ConfirmationMessages,
    NftMessages,
    QrSignerMessages,
    SiteAccessMessages,
    WalletConnectMessages,
    EarningMessages,
    StakingMessages,
    CampaignMessages,
    SwapMessages,
    PageMessages {}

export type MessageType = keyof Messages;
export type RequestOf<Type extends MessageType> = Messages[Type]['request'];
export type ReplyOf<Type extends MessageType> = Messages[Type]['reply'];
/** `never` for types that are no subscription. */
export type PushOf<Type extends MessageType> = Messages[Type] extends { push: infer Push } ? Push : never;

type TypesWith<Mark> = { [Type in MessageType]: Messages[Type] extends Mark ? Type : never }[MessageType];
export type SubscriptionType = TypesWith<{ push: unknown }>;
/** Not sent today: the engine answers `NOT_SUPPORTED`. */
export type DormantType = TypesWith<{ dormant: true }>;
export type ServedType = Exclude<MessageType, DormantType>;
type TransactionType = TypesWith<{ transaction: true }>;
/** Can be sent without a request. */
export type RequestlessType = {
  [Type in MessageType]: Nothing extends RequestOf<Type> ? Type : never;
}[MessageType];

/**
 * What the engine does for one message type. `Call` is what the engine's transport knows about the request; for a
 * subscription it also holds `push`, which sends a later value: the whole one, and never false, 0, "" or null.
 */
export type Handler<Type extends MessageType, Call = unknown> = (
  request: RequestOf<Type>,
  call: Call & (Type extends SubscriptionType ? { push: (value: PushOf<Type>) => void } : unknown),
) => ReplyOf<Type> | Promise<ReplyOf<Type>>;

/** A handler for each of the types: for all served ones, or for those of one area. */
export type Handlers<Call = unknown, Type extends MessageType = ServedType> = { [T in Type]: Handler<T, Call> };

/** The engine's answer to types that it does not know or serve. */
export const NOT_SUPPORTED = 'This request is not supported';

/** The app's feeds in the order in which it opens them: at once, when a screen first needs them, or never today. */
export const feeds = {
  'pri(accounts.subscribeWithCurrentAddress)': 'at once',
  'pri(keyring.subscribe)': 'at once',
  'pri(accounts.subscribeAddresses)': 'at once',
  'pri(chainService.subscribeChainStateMap)': 'at once',
  'pri(chainService.subscribeChainStatusMap)': 'at once',
  'pri(chainService.subscribeChainInfoMap)': 'at once',
  'pri(chainService.subscribeAssetRegistry)': 'at once',
  'pri(chainService.subscribeMultiChainAssetMap)': 'at once',
  'pri(assetSetting.getSubscription)': 'at once',
  'pri(chainService.subscribeXcmRefMap)': 'at once',
  'pri(settings.subscribe)': 'at once',
  'pri(authorize.subscribe)': 'at once',
  'pri(settings.logo.chains.subscribe)': 'at once',
  'pri(settings.logo.assets.subscribe)': 'at once',
  'pri(authorize.requestsV2)': 'at once',
  'pri(metadata.requests)': 'at once',
  'pri(signing.requests)': 'at once',
  'pri(confirmations.subscribe)': 'at once',
  'pri(confirmationsBitcoin.subscribe)': 'at once',
  'pri(transactions.subscribe)': 'at once',
  'pri(walletConnect.requests.connect.subscribe)': 'at once',
  'pri(campaign.banner.subscribe)': 'at once',
  'pri(price.getSubscription)': 'at once',
  'pri(balance.getSubscription)': 'at once',
  'pri(crowdloan.getSubscription)': 'never',
  'pri(nft.getSubscription)': 'never',
  'pri(nftCollection.getSubscription)': 'never',
  'pri(staking.getSubscription)': 'never',
  'pri(stakingReward.getSubscription)': 'never',
  'pri(bonding.subscribeChainStakingMetadata)': 'never',
  'pri(bonding.subscribeNominatorMetadata)': 'never',
  'pri(transaction.history.getSubscription)': 'later',
  'pri(walletConnect.session.subscribe)': 'later',
  'pri(buyService.tokens.subscribe)': 'at once',
  'pri(buyService.services.subscribe)': 'at once',
  'pri(yield.subscribePoolInfo)': 'at once',
  'pri(yield.subscribeYieldPosition)': 'at once',
  'pri(yield.subscribeYieldReward)': 'later',
  'pri(yield.subscribeRewardHistory)': 'later',
  'pri(yield.minAmountPercent)': 'later',
  'pri(swapService.subscribePairs)': 'at once',
} as const satisfies { [Type in SubscriptionType]?: 'at once' | 'later' | 'never' };
export type FeedType = keyof typeof feeds;

type StorageUse = 'keys' | 'changes' | 'reads';

/**
 * What a message does to the engine's storage. "changes": the app backs it up some seconds later. "keys": it copies the
 * keys' part as soon as the answer is there, since a page whose database fails has them on disk only seconds later: a new
 * key could be lost, or a deleted account come back. Subscriptions only read.
 */
export const storageUse = {
  'mobile(ping)': 'reads',
  'mobile(storage.backup)': 'reads',
  'mobile(storage.restore)': 'reads',
  'pri(subscription.cancel)': 'reads',
  'pri(cron.reload)': 'reads',
  'pri(keyring.unlock)': 'reads',
  'pri(keyring.lock)': 'reads',
  'pri(keyring.change)': 'keys',
  'pri(keyring.migrate)': 'keys',
  'pri(keyring.reset)': 'keys',
  'pri(keyring.export.mnemonic)': 'reads',
  'pri(seed.createV2)': 'reads',
  'pri(seed.validateV2)': 'reads',
  'pri(seed.btc)': 'reads',
  'pri(seed.btcValid)': 'reads',
  'pri(privateKey.validateV2)': 'reads',
  'pri(accounts.checkPublicAndSecretKey)': 'reads',
  'pri(accounts.create.suriV2)': 'keys',
  'pri(accounts.create.substrate.silent)': 'keys',
  'pri(accounts.create.btc)': 'keys',
  'pri(accounts.create.withSecret)': 'keys',
  'pri(accounts.create.externalV2)': 'keys',
  'pri(derivation.createV3)': 'keys',
  'pri(json.account.info)': 'reads',
  'pri(json.restoreV2)': 'keys',
  'pri(json.batchRestoreV2)': 'keys',
  'pri(currentAccount.saveAddress)': 'changes',
  'pri(accounts.edit)': 'changes',
  'pri(accounts.forget)': 'keys',
  'pri(accounts.export)': 'reads',
  'pri(accounts.exportPrivateKey)': 'reads',
  'pri(accounts.saveRecent)': 'changes',
  'pri(accounts.editContact)': 'changes',
  'pri(accounts.deleteContact)': 'changes',
  'pri(accounts.resolveDomainToAddress)': 'reads',
  'pri(accounts.resolveAddressToDomain)': 'reads',
  'pri(settings.changeBalancesVisibility)': 'changes',
  'pri(settings.saveLanguage)': 'changes',
  'pri(settings.saveAutoLockTime)': 'changes',
  'pri(chainService.enableChain)': 'changes',
  'pri(chainService.disableChain)': 'changes',
  'pri(chainService.validateCustomChain)': 'reads',
  'pri(chainService.upsertChain)': 'changes',
  'pri(chainService.removeChain)': 'changes',
  'pri(networkMode.getEth)': 'reads',
  'pri(networkMode.getBtc)': 'reads',
  'pri(metadata.get)': 'reads',
  'pri(assetSetting.update)': 'changes',
  'pri(chainService.validateCustomAsset)': 'reads',
  'pri(chainService.upsertCustomAsset)': 'changes',
  'pri(chainService.deleteCustomAsset)': 'changes',
  'pri(accounts.transfer)': 'reads',
  'pri(accounts.crossChainTransfer)': 'reads',
  'pri(transfer.getMaxTransferable)': 'reads',
  'pri(transactions.findAnswer)': 'reads',
  'pri(address.verified)': 'reads',
  'pri(settings.savePriceCurrency)': 'changes',
  'pri(freeBalance.get)': 'reads',
  'pri(authorize.approveV2)': 'changes',
  'pri(authorize.cancelV2)': 'reads',
  'pri(authorize.rejectV2)': 'changes',
  'pri(metadata.approve)': 'changes',
  'pri(metadata.reject)': 'reads',
  'pri(signing.approve.passwordV2)': 'changes',
  'pri(signing.approve.password)': 'changes',
  'pri(signing.approve.signature)': 'changes',
  'pri(signing.cancel)': 'reads',
  'pri(confirmations.complete)': 'changes',
  'pri(confirmationsBitcoin.complete)': 'changes',
  'pri(evmNft.submitTransaction)': 'reads',
  'pri(substrateNft.submitTransaction)': 'reads',
  'pri(qr.sign.substrate)': 'reads',
  'pri(qr.sign.evm)': 'reads',
  'pri(qr.transaction.parse.evm)': 'reads',
  'pri(qr.transaction.parse.substrate)': 'reads',
  'pri(authorize.changeSite)': 'changes',
  'pri(authorize.changeSiteAll)': 'changes',
  'pri(authorize.changeSitePerAccount)': 'changes',
  'pri(authorize.changeSitePerSite)': 'changes',
  'pri(authorize.changeSiteBlock)': 'changes',
  'pri(authorize.toggle)': 'changes',
  'pri(authorize.forgetSite)': 'changes',
  'pri(authorize.forgetAllSite)': 'changes',
  'pri(walletConnect.connect)': 'changes',
  'pri(walletConnect.session.approve)': 'changes',
  'pri(walletConnect.session.reject)': 'reads',
  'pri(walletConnect.session.disconnect)': 'changes',
  'pri(yield.getTargets)': 'reads',
  'pri(yield.join.earlyValidate)': 'reads',
  'pri(yield.join.getOptimalPath)': 'reads',
  'pri(yield.join.validateProcess)': 'reads',
  'pri(yield.join.handleStep)': 'reads',
  'pri(yield.leave.submit)': 'reads',
  'pri(yield.cancelWithdrawal.submit)': 'reads',
  'pri(yield.claimReward.submit)': 'reads',
  'pri(yield.withdraw.submit)': 'reads',
  'pri(bonding.getBondingOptions)': 'reads',
  'pri(bonding.getNominationPoolOptions)': 'reads',
  'pri(bonding.submitBondingTransaction)': 'reads',
  'pri(bonding.nominationPool.submitBonding)': 'reads',
  'pri(campaign.unlockDot.canMint)': 'reads',
  'pri(swapService.handleSwapRequest)': 'reads',
  'pri(swapService.getLatestQuote)': 'reads',
  'pri(swapService.validateSwapProcess)': 'reads',
  'pri(swapService.handleSwapStep)': 'reads',
  'pub(phishing.redirectIfDenied)': 'reads',
  'pub(site.authorize)': 'reads',
  'pub(accounts.list)': 'reads',
  'pub(sign.payload)': 'reads',
  'pub(sign.raw)': 'reads',
  'pub(metadata.list)': 'reads',
  'pub(metadata.provide)': 'reads',
  'pub(token.add)': 'changes',
  /** Sites ask many times a minute. All that they may change unasked is the network that they are on. */
  'evm(request)': 'reads',

  // Not served yet. What they will do to the storage is known already.
  'pri(accounts.create.hardwareV2)': 'keys',
  'pri(accounts.create.hardwareMultiple)': 'keys',
  'pri(derivation.createV2)': 'keys',
  'pri(derivation.create.multiple)': 'keys',
  'pri(accounts.updateCurrentAddress)': 'changes',
  'pri(settings.saveAccountAllLogo)': 'changes',
  'pri(settings.saveBrowserConfirmationType)': 'changes',
  'pri(settings.saveTheme)': 'changes',
  'pri(settings.saveCamera)': 'changes',
  'pri(settings.saveUnlockType)': 'changes',
  'pri(settings.saveEnableChainPatrol)': 'changes',
  'pri(settings.saveShowZeroBalance)': 'changes',
  'pri(settings.saveShowBalance)': 'changes',
  'pri(chainService.enableChains)': 'changes',
  'pri(chainService.disableChains)': 'changes',
  'pri(chainService.disableAllChains)': 'changes',
  'pri(chainService.resetDefaultChains)': 'changes',
  'pri(campaign.banner.complete)': 'changes',
} as const satisfies Partial<Record<MessageType, StorageUse>> &
  Record<Exclude<ServedType, SubscriptionType>, StorageUse>;

/** When the engine restarts before it has answered one of these, the app asks it what has become of the transaction. */
export const transactionTypes = {
  'pri(accounts.transfer)': true,
  'pri(accounts.crossChainTransfer)': true,
  'pri(evmNft.submitTransaction)': true,
  'pri(substrateNft.submitTransaction)': true,
  'pri(yield.join.handleStep)': true,
  'pri(yield.leave.submit)': true,
  'pri(yield.cancelWithdrawal.submit)': true,
  'pri(yield.claimReward.submit)': true,
  'pri(yield.withdraw.submit)': true,
  'pri(bonding.submitBondingTransaction)': true,
  'pri(bonding.nominationPool.submitBonding)': true,
  'pri(swapService.handleSwapStep)': true,
} as const satisfies Record<TransactionType, true>;
