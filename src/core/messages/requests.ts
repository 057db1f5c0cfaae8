/**
 * The app's requests to the engine, one function for each message type. A function settles with the engine's reply;
 * a callback receives the later values of a subscription.
 */
import type { KeyType } from '@/base/records/accounts';
import type { AccountBackupFile, AccountBackupInfo } from '@/core/messages/records/accounts';
import type { CompletableKind, CompleteConfirmationRequest } from '@/core/messages/records/confirmationKinds';
import type { ConfirmationAnswer } from '@/core/messages/records/confirmations';
import type { CurrencyCode } from '@/core/messages/records/prices';
import type { AutoLockTime, LanguageCode } from '@/core/messages/records/settings';
import { sendMessage } from './client';
import type { MessageType, PushOf, RequestlessType, RequestOf, SubscriptionType } from './contract';

/** A request without data. */
const ask =
  <Type extends RequestlessType>(message: Type) =>
  () =>
    sendMessage(message);

/** A request whose data the caller gives as they travel. */
const send =
  <Type extends MessageType>(message: Type) =>
  (request: RequestOf<Type>) =>
    sendMessage(message, request);

/**
 * The value type follows from the message type, so a callback written for another message does not
 * compile.
 */
type Callback<Type extends MessageType> = (value: PushOf<Type>) => void;

/** A subscription without data. */
const follow =
  <Type extends RequestlessType & SubscriptionType>(message: Type) =>
  (callback: Callback<Type>) =>
    sendMessage(message, undefined, callback);

/** A subscription whose data the caller gives. */
const followWith =
  <Type extends SubscriptionType>(message: Type) =>
  (request: RequestOf<Type>, callback: Callback<Type>) =>
    sendMessage(message, request, callback);

// Control of the engine
export const restartCronServices = send('mobile(cron.restart)');
/**
 * `send` runs once, when the module loads, and fixes the message type. Nothing goes to the engine
 * until the function it returned is called with the data.
 */
export const startCronServices = send('mobile(cron.start)');
export const stopCronServices = send('mobile(cron.stop)');
/**
 * Written out because `follow` passes no id. Here the caller picks the id of the subscription, so
 * it knows the id before an answer arrives. The values are `unknown`: check their shape before
 * use.
 */
export const subscribeActiveCronAndSubscriptionServiceMap = (callback: (value: unknown) => void, id: string) =>
  sendMessage('mobile(cronAndSubscription.activeService.subscribe)', undefined, callback, id);
/**
 * This one and the three below send messages of their own for both kinds of services together;
 * they do not call the separate cron and subscription functions one after the other.
 */
export const initCronAndSubscription = send('mobile(cronAndSubscription.init)');
export const restartCronAndSubscriptionServices = send('mobile(cronAndSubscription.restart)');
export const startCronAndSubscriptionServices = send('mobile(cronAndSubscription.start)');
export const stopCronAndSubscriptionServices = send('mobile(cronAndSubscription.stop)');
export const checkWebRunnerLives = ask('mobile(ping)');
export const mobileBackup = ask('mobile(storage.backup)');
export const mobileRestore = send('mobile(storage.restore)');
export const restartSubscriptionServices = send('mobile(subscription.restart)');
export const startSubscriptionServices = send('mobile(subscription.start)');
export const stopSubscriptionServices = send('mobile(subscription.stop)');
export const reloadCron = send('pri(cron.reload)');
export { cancelSubscription } from './client';

// Keyring and master password
export const keyringChangeMasterPassword = send('pri(keyring.change)');
export const keyringExportMnemonic = send('pri(keyring.export.mnemonic)');
export const keyringLock = ask('pri(keyring.lock)');
export const keyringMigrateMasterPassword = send('pri(keyring.migrate)');
export const resetWallet = send('pri(keyring.reset)');
/**
 * As with each function made by `follow`, the first state is the value of the returned promise and
 * the callback gets the later ones. A caller that uses only the callback misses the state at the
 * start.
 */
export const keyringStateSubscribe = follow('pri(keyring.subscribe)');
export const keyringUnlock = send('pri(keyring.unlock)');

// Seeds, keys and their validation
export const checkPublicAndPrivateKey = (publicKey: string, secretKey: string) =>
  sendMessage('pri(accounts.checkPublicAndSecretKey)', { publicKey, secretKey });
/**
 * All three arguments are strings, so the compiler does not notice when two are swapped. The path
 * comes second here, between the parent's address and password.
 */
export const validateDerivationPath = (parentAddress: string, suri: string, parentPassword: string) =>
  sendMessage('pri(derivation.validate)', { parentAddress, parentPassword, suri });
export const validateDerivePathV2 = send('pri(derivation.validateV2)');
export const validateMetamaskPrivateKeyV2 = (suri: string, types: KeyType[]) =>
  sendMessage('pri(privateKey.validateV2)', { suri, types });
export const generateBTCSeed = ask('pri(seed.btc)');
export const validateBTCSeed = (suri: string) => sendMessage('pri(seed.btcValid)', { suri });
/**
 * An argument left out is undefined, which JSON cannot hold, so its field is absent from the
 * request. No default is filled in here; `createSeed(12)` travels as a length alone.
 */
export const createSeed = (length?: number, seed?: string, type?: KeyType) =>
  sendMessage('pri(seed.create)', { length, seed, type });
/**
 * The length and the seed have to be written even when undefined, since the required `types` comes
 * after them.
 */
export const createSeedV2 = (length: number | undefined, seed: string | undefined, types: KeyType[]) =>
  sendMessage('pri(seed.createV2)', { length, seed, types });
export const validateSeed = (suri: string, type?: KeyType) => sendMessage('pri(seed.validate)', { suri, type });
export const validateSeedV2 = (suri: string, types: KeyType[]) => sendMessage('pri(seed.validateV2)', { suri, types });

// Creating, importing and deriving accounts
export const createBTCAccount = (name: string, seed: string) => sendMessage('pri(accounts.create.btc)', { name, seed });
export const createAccountExternal = (name: string, address: string, genesisHash: string) =>
  sendMessage('pri(accounts.create.external)', { address, genesisHash, name });
export const createAccountExternalV2 = send('pri(accounts.create.externalV2)');
/**
 * The two numbers stand side by side and swap without a compile error: 1, 0 travels as
 * `accountIndex` 1 and `addressOffset` 0, while 0, 1 asks for index 0 with offset 1. The four
 * texts are just as easily mixed up.
 */
export const createAccountHardware = (
  address: string,
  hardwareType: string,
  accountIndex: number,
  addressOffset: number,
  name: string,
  genesisHash: string,
) =>
  sendMessage('pri(accounts.create.hardware)', {
    accountIndex,
    address,
    addressOffset,
    genesisHash,
    hardwareType,
    name,
  });
export const createAccountHardwareMultiple = send('pri(accounts.create.hardwareMultiple)');
export const createAccountHardwareV2 = send('pri(accounts.create.hardwareV2)');
export const createSubstrateAccountSilently = send('pri(accounts.create.substrate.silent)');
/**
 * For `genesisHash`, undefined and null make different requests: undefined drops the field, null
 * travels as null.
 */
export const createAccountSuri = (
  name: string,
  password: string,
  suri: string,
  type?: KeyType,
  genesisHash?: string | null,
) => sendMessage('pri(accounts.create.suri)', { genesisHash, name, password, suri, type });
export const createAccountSuriV2 = send('pri(accounts.create.suriV2)');
export const createAccountWithSecret = send('pri(accounts.create.withSecret)');
/**
 * The third argument travels as `parentPassword` and the fifth as `password`. Both are plain
 * strings, so giving them in the wrong order shows up only in the engine's answer.
 */
export const deriveAccount = (
  parentAddress: string,
  suri: string,
  parentPassword: string,
  name: string,
  password: string,
  genesisHash?: string | null,
) => sendMessage('pri(derivation.create)', { genesisHash, name, parentAddress, parentPassword, password, suri });
export const deriveMultiple = send('pri(derivation.create.multiple)');
export const deriveAccountV2 = send('pri(derivation.createV2)');
export const deriveAccountV3 = send('pri(derivation.createV3)');
export const getListDeriveAccounts = send('pri(derivation.getList)');
export const jsonGetAccountInfo = send('pri(json.account.info)');
export const batchRestore = (file: AccountBackupFile, password: string, address: string) =>
  sendMessage('pri(json.batchRestore)', { file, password, address });
/**
 * `isAllowed` has no default, unlike `lockAfter` or `enableTokens` elsewhere in this module, so
 * each caller has to decide. In place of the single address of `batchRestore` this takes a list of
 * account records.
 */
export const batchRestoreV2 = (
  file: AccountBackupFile,
  password: string,
  accountsInfo: AccountBackupInfo[],
  isAllowed: boolean,
) => sendMessage('pri(json.batchRestoreV2)', { file, password, accountsInfo, isAllowed });
/**
 * Has the same parameters as `batchRestore`, so calling the wrong one of the two compiles; they
 * differ in the message type alone.
 */
export const jsonRestore = (file: AccountBackupFile, password: string, address: string) =>
  sendMessage('pri(json.restore)', { file, password, address });
export const jsonRestoreV2 = send('pri(json.restoreV2)');

// Managing accounts and contacts
export const accountIsLocked = (address: string) => sendMessage('pri(account.isLocked)', { address });
/**
 * One password goes with the whole list of addresses.
 */
export const exportAccounts = (addresses: string[], password: string) =>
  sendMessage('pri(accounts.batchExport)', { addresses, password });
export const removeContactAddress = (address: string) => sendMessage('pri(accounts.deleteContact)', { address });
export const editAccount = (address: string, name: string) => sendMessage('pri(accounts.edit)', { address, name });
/**
 * A contact's name travels inside `meta`, while `editAccount` sends it beside the address. The two
 * records are not interchangeable.
 */
export const editContactAddress = (address: string, name: string) =>
  sendMessage('pri(accounts.editContact)', { address, meta: { name } });
export const exportAccount = (address: string, password: string) =>
  sendMessage('pri(accounts.export)', { address, password });
export const exportAccountPrivateKey = (address: string, password: string) =>
  sendMessage('pri(accounts.exportPrivateKey)', { address, password });
/**
 * The flag is sent even when the caller leaves it out: `forgetAccount('5x')` travels with
 * `lockAfter: false`. Changing the default would change the request of each caller that gives just
 * an address.
 */
export const forgetAccount = (address: string, lockAfter = false) =>
  sendMessage('pri(accounts.forget)', { address, lockAfter });
export const getAccountMeta = send('pri(accounts.get.meta)');
export const resolveAddressToDomain = send('pri(accounts.resolveAddressToDomain)');
export const resolveDomainToAddress = send('pri(accounts.resolveDomainToAddress)');
export const saveRecentAccountId = (accountId: string, chain?: string) =>
  sendMessage('pri(accounts.saveRecent)', { accountId, chain });
export const showAccount = (address: string, isShowing: boolean) =>
  sendMessage('pri(accounts.show)', { address, isShowing });
export const subscribeAccounts = follow('pri(accounts.subscribe)');
export const subscribeAccountsInputAddress = follow('pri(accounts.subscribeAccountsInputAddress)');
export const subscribeAccountsWithCurrentAddress = follow('pri(accounts.subscribeWithCurrentAddress)');
/**
 * To send no chain the caller must pass null outright. The type refuses undefined, which would
 * drop the field instead of sending null.
 */
export const tieAccount = (address: string, genesisHash: string | null) =>
  sendMessage('pri(accounts.tie)', { address, genesisHash });
export const validateAccount = (address: string, password: string) =>
  sendMessage('pri(accounts.validate)', { address, password });
export const saveCurrentAccountAddress = send('pri(currentAccount.saveAddress)');

// Site access and metadata requests. `url` is a site's id. The changes come through the feed of site records.
export const approveAuthRequest = (id: string) => sendMessage('pri(authorize.approve)', { id });
/**
 * The list of accounts is required here, whereas `approveAuthRequest` names the request and
 * nothing else. An empty list compiles and is passed on as it is.
 */
export const approveAuthRequestV2 = (id: string, accounts: string[]) =>
  sendMessage('pri(authorize.approveV2)', { id, accounts });
export const cancelAuthRequestV2 = (id: string) => sendMessage('pri(authorize.cancelV2)', { id });
/**
 * The boolean comes first, the other way round than in the record. Swapped arguments do not
 * compile, since their types differ.
 */
export const changeAuthorization = (connectValue: boolean, url: string) =>
  sendMessage('pri(authorize.changeSite)', { url, connectValue });
export const changeAuthorizationAll = (connectValue: boolean) =>
  sendMessage('pri(authorize.changeSiteAll)', { connectValue });
export const changeAuthorizationBlock = send('pri(authorize.changeSiteBlock)');
/**
 * The address and the site's id are both strings on either side of the boolean, so they can be
 * swapped unnoticed: ('5x', true, site) is right, (site, true, '5x') compiles as well.
 */
export const changeAuthorizationPerAccount = (address: string, connectValue: boolean, url: string) =>
  sendMessage('pri(authorize.changeSitePerAccount)', { address, url, connectValue });
export const changeAuthorizationPerSite = send('pri(authorize.changeSitePerSite)');
export const forgetAllSite = ask('pri(authorize.forgetAllSite)');
export const forgetSite = (url: string) => sendMessage('pri(authorize.forgetSite)', { url });
/**
 * Settles once with the list as it is now. A screen that has to keep up with changes needs
 * `subscribeAuthUrl`.
 */
export const getAuthList = ask('pri(authorize.list)');
export const getAuthListV2 = ask('pri(authorize.listV2)');
export const rejectAuthRequest = (id: string) => sendMessage('pri(authorize.reject)', { id });
/**
 * Refusing and cancelling are separate messages with the same data, an id. Neither function stands
 * in for the other.
 */
export const rejectAuthRequestV2 = (id: string) => sendMessage('pri(authorize.rejectV2)', { id });
export const subscribeAuthorizeRequests = follow('pri(authorize.requests)');
export const subscribeAuthorizeRequestsV2 = follow('pri(authorize.requestsV2)');
export const subscribeAuthUrl = follow('pri(authorize.subscribe)');
/**
 * Takes the id from the caller, as `follow` offers no way to pass one. A record without a site has
 * `until` 0, which lies before any present time, so testing `until` against the clock covers that
 * case too.
 */
export const subscribeRestingSite = (callback: Callback<'pri(authorize.restingSite)'>, id: string) =>
  sendMessage('pri(authorize.restingSite)', undefined, callback, id);
export const toggleAuthorization = send('pri(authorize.toggle)');
export const approveMetaRequest = (id: string) => sendMessage('pri(metadata.approve)', { id });
/**
 * Goes through `sendMessage` at each call. `getMetadata`, exported below, instead keeps the answer
 * for each hash and lets calls made meanwhile share one request, but asks again after a failure.
 */
export const getAllMetadata = ask('pri(metadata.list)');
export { getMetadata } from './metadata';
export const rejectMetaRequest = (id: string) => sendMessage('pri(metadata.reject)', { id });
export const subscribeMetadataRequests = follow('pri(metadata.requests)');

// Signing, confirmations and signing for another wallet
export const completeConfirmation = (kind: CompletableKind, answer: ConfirmationAnswer) =>
  sendMessage('pri(confirmations.complete)', { [kind]: answer } as CompleteConfirmationRequest);
export const subscribeConfirmations = follow('pri(confirmations.subscribe)');
/**
 * The caller builds the whole record here. `completeConfirmation` above does that itself: it puts
 * the answer under its kind, as in `{ addTokenRequest: answer }`, and needs the cast because the
 * compiler does not tie a computed key to the matching field.
 */
export const completeConfirmationBitcoin = send('pri(confirmationsBitcoin.complete)');
export const parseEVMTransactionInput = send('pri(evm.transaction.parse.input)');
export const qrSignEvm = send('pri(qr.sign.evm)');
export const qrSignSubstrate = send('pri(qr.sign.substrate)');
export const parseEVMTransaction = (data: string) => sendMessage('pri(qr.transaction.parse.evm)', { data });
export const parseSubstrateTransaction = send('pri(qr.transaction.parse.substrate)');
/**
 * The record is filled by name, but the arguments run id, `savePass`, password. Id and password
 * are both strings and can be swapped without a compile error.
 */
export const approveSignPassword = (id: string, savePass: boolean, password: string) =>
  sendMessage('pri(signing.approve.password)', { id, password, savePass });
export const approveSignPasswordV2 = send('pri(signing.approve.passwordV2)');
/**
 * Carries a finished signature and no password, for when the signing was done elsewhere.
 */
export const approveSignSignature = (id: string, signature: string) =>
  sendMessage('pri(signing.approve.signature)', { id, signature });
export const cancelSignRequest = (id: string) => sendMessage('pri(signing.cancel)', { id });
/**
 * Takes the id of a signing request, not an address; `accountIsLocked` is the one that asks by
 * address.
 */
export const isSignLocked = (id: string) => sendMessage('pri(signing.isLocked)', { id });
export const subscribeSigningRequests = follow('pri(signing.requests)');

// Transfers
export const makeCrossChainTransfer = send('pri(accounts.crossChainTransfer)');
/**
 * Settles after the user's decision, so the wait may be long. A resolved promise does not mean
 * success: an answer with one entry in `errors` resolves too, so test for an `id` and two empty
 * lists. The other requests that make a transaction, such as those for NFTs, staking and swaps,
 * answer in the same form.
 */
export const makeTransfer = send('pri(accounts.transfer)');
export const checkVerifiedUser = send('pri(address.verified)');
export const evmNftSubmitTransaction = send('pri(evmNft.submitTransaction)');
export const substrateNftSubmitTransaction = send('pri(substrateNft.submitTransaction)');
export const transferCheckReferenceCount = send('pri(transfer.checkReferenceCount)');
export const transferCheckSupporting = send('pri(transfer.checkSupporting)');
export const transferGetExistentialDeposit = send('pri(transfer.getExistentialDeposit)');
export const getMaxTransfer = send('pri(transfer.getMaxTransferable)');

// Balances, prices, NFTs, history and transactions
export const getBalance = ask('pri(balance.getBalance)');
/**
 * Needs request data, although `getBalance` goes without any. The data come first, then the
 * callback, as in each function made by `followWith`.
 */
export const subscribeBalance = followWith('pri(balance.getSubscription)');
export const getFreeBalance = send('pri(freeBalance.get)');
export const subscribeFreeBalance = followWith('pri(freeBalance.subscribe)');
export const getNft = send('pri(nft.getNft)');
export const subscribeNft = followWith('pri(nft.getSubscription)');
/**
 * A feed apart from that of the items, which refer to a collection by `chain` and `collectionId`.
 * Nothing here orders the two, so an item may arrive before its collection.
 */
export const subscribeNftCollection = follow('pri(nftCollection.getSubscription)');
export const getPrice = ask('pri(price.getPrice)');
export const subscribePrice = followWith('pri(price.getSubscription)');
export const subscribeHistory = follow('pri(transaction.history.getSubscription)');
/** So many entries of the history are asked for at a time. */
export const HISTORY_PAGE = 500;
/**
 * Chain and address are both strings and stand the other way round than in the record, so a swap
 * goes unnoticed by the compiler. `most` counts from the newest entry and is no offset: after 500,
 * asking for 1000 brings the first 500 again with up to 500 older ones. Replace the list with the
 * answer rather than appending to it. `most` stands last so that it can be left out.
 */
export const subscribeTransactionHistory = (
  chain: string,
  address: string,
  callback: Callback<'pri(transaction.history.subscribe)'>,
  most = HISTORY_PAGE,
) => sendMessage('pri(transaction.history.subscribe)', { address, chain, most }, callback);
export const getTransaction = send('pri(transactions.getOne)');
export const subscribeTransactions = follow('pri(transactions.subscribe)');

// Chains, tokens and network modes
export const updateAssetSetting = send('pri(assetSetting.update)');
export const deleteCustomAssets = send('pri(chainService.deleteCustomAsset)');
export const disableAllNetwork = ask('pri(chainService.disableAllChains)');
/**
 * Travels as the bare slug, while `enableChain` sends a record. Wrapping the slug for the sake of
 * symmetry would change the form of the message.
 */
export const disableChain = send('pri(chainService.disableChain)');
export const disableChains = send('pri(chainService.disableChains)');
/**
 * Tokens are included unless the caller says otherwise: `enableChain('polkadot')` sends
 * `enableTokens: true`. `enableChains` has the same default and should keep it, so that one chain
 * and several are treated alike.
 */
export const enableChain = (chainSlug: string, enableTokens = true) =>
  sendMessage('pri(chainService.enableChain)', { chainSlug, enableTokens });
export const enableChains = (chainSlugs: string[], enableTokens = true) =>
  sendMessage('pri(chainService.enableChains)', { chainSlugs, enableTokens });
export const getSupportedContractTypes = ask('pri(chainService.getSupportedContractTypes)');
export const recoverDotSamaApi = send('pri(chainService.recoverSubstrateApi)');
export const removeChain = send('pri(chainService.removeChain)');
export const resetDefaultNetwork = ask('pri(chainService.resetDefaultChains)');
export const subscribeAssetRegistry = follow('pri(chainService.subscribeAssetRegistry)');
export const subscribeChainInfoMap = follow('pri(chainService.subscribeChainInfoMap)');
export const subscribeChainStateMap = follow('pri(chainService.subscribeChainStateMap)');
export const subscribeChainStatusMap = follow('pri(chainService.subscribeChainStatusMap)');
export const upsertChain = send('pri(chainService.upsertChain)');
export const upsertCustomToken = send('pri(chainService.upsertCustomAsset)');
export const validateCustomToken = send('pri(chainService.validateCustomAsset)');
export const validateCustomChain = (provider: string, existedChainSlug?: string) =>
  sendMessage('pri(chainService.validateCustomChain)', { provider, existedChainSlug });
/**
 * Switching on relies on the default of `enableChain`, so it sends `enableTokens: true`. A caller
 * that wants the chain without its tokens has to call `enableChain(slug, false)` itself. The
 * promise is that of whichever request was sent.
 */
export const updateChainActiveState = (chainSlug: string, active: boolean) =>
  active ? enableChain(chainSlug) : disableChain(chainSlug);
export const getBtcNetworkMode = ask('pri(networkMode.getBtc)');
export const getEthNetworkMode = ask('pri(networkMode.getEth)');

// Earning, staking and crowdloans
export const getBondingOptions = (chain: string, type: 'nominated') =>
  sendMessage('pri(bonding.getBondingOptions)', { chain, type });
export const getNominationPoolOptions = send('pri(bonding.getNominationPoolOptions)');
export const submitPoolBonding = send('pri(bonding.nominationPool.submitBonding)');
export const submitPoolUnbonding = send('pri(bonding.nominationPool.submitUnbonding)');
export const submitBonding = send('pri(bonding.submitBondingTransaction)');
export const subscribeChainStakingMetadata = follow('pri(bonding.subscribeChainStakingMetadata)');
export const subscribeStakingNominatorMetadata = follow('pri(bonding.subscribeNominatorMetadata)');
export const unlockDotCheckCanMint = send('pri(campaign.unlockDot.canMint)');
export const getCrowdloan = ask('pri(crowdloan.getCrowdloan)');
/**
 * Both data and callback are required, whereas `getCrowdloan` takes no argument and settles once.
 */
export const subscribeCrowdloan = followWith('pri(crowdloan.getSubscription)');
export const getStaking = send('pri(staking.getStaking)');
export const subscribeStaking = followWith('pri(staking.getSubscription)');
export const submitTuringCancelStakeCompounding = send('pri(staking.submitTuringCancelCompound)');
export const submitTuringStakeCompounding = send('pri(staking.submitTuringCompound)');
export const getStakingReward = ask('pri(stakingReward.getStakingReward)');
export const subscribeStakingReward = followWith('pri(stakingReward.getSubscription)');
export const submitUnbonding = send('pri(unbonding.submitTransaction)');
export const yieldSubmitStakingCancelWithdrawal = send('pri(yield.cancelWithdrawal.submit)');
export const yieldSubmitStakingClaimReward = send('pri(yield.claimReward.submit)');
export const getYieldNativeStakingValidators = send('pri(yield.getNativeStakingValidators)');
export const getYieldNominationPools = send('pri(yield.getStakingNominationPools)');
export const fetchPoolTarget = send('pri(yield.getTargets)');
/**
 * Nothing is remembered here between this call and the three below, so the caller carries the
 * result of one join request over to the next.
 */
export const earlyValidateJoin = send('pri(yield.join.earlyValidate)');
export const getOptimalYieldPath = send('pri(yield.join.getOptimalPath)');
export const submitJoinYieldPool = send('pri(yield.join.handleStep)');
export const validateYieldProcess = send('pri(yield.join.validateProcess)');
export const yieldSubmitLeavePool = send('pri(yield.leave.submit)');
export const yieldSubmitNominationPoolUnstaking = send('pri(yield.nominationPool.submitUnstaking)');
export const yieldSubmitRedeem = send('pri(yield.submitRedeem)');
export const yieldSubmitStakingWithdrawal = send('pri(yield.withdraw.submit)');

// Swap
export const handleSwapRequest = send('pri(swapService.handleSwapRequest)');
/**
 * Quotes expire at their `aliveUntil`, so a form left open past that time needs a fresh one before
 * it goes on.
 */
export const getLatestSwapQuote = send('pri(swapService.getLatestQuote)');
export const validateSwapProcess = send('pri(swapService.validateSwapProcess)');
/**
 * Handles one step at a call, and the caller counts. Step 0 sends no transaction, so a process
 * with the steps 0, 1 and 2 takes two calls, with `currentStep` 1 and then 2. The quote and the
 * process go along each time, since nothing is kept here.
 */
export const handleSwapStep = send('pri(swapService.handleSwapStep)');

// WalletConnect
export const addConnection = send('pri(walletConnect.connect)');
export const approveWalletConnectSession = send('pri(walletConnect.session.approve)');
/**
 * A session is named by its topic, whereas approving names the proposal by its request id. Both
 * are strings, so the compiler does not catch one used for the other.
 */
export const disconnectWalletConnectConnection = (topic: string) =>
  sendMessage('pri(walletConnect.session.disconnect)', { topic });
export const rejectWalletConnectSession = send('pri(walletConnect.session.reject)');

// Settings and campaigns
export const completeBannerCampaign = send('pri(campaign.banner.complete)');
/**
 * Carries no wanted value, so a caller cannot ask for shown or hidden outright. It has to know the
 * present state from the settings first.
 */
export const toggleBalancesVisibility = ask('pri(settings.changeBalancesVisibility)');
export const setNotification = send('pri(settings.notification)');
/**
 * Made with `followWith` although it saves something: its message counts as a subscription, so a
 * callback is required beside the data.
 */
export const saveAccountAllLogo = followWith('pri(settings.saveAccountAllLogo)');
/**
 * 0 is a real choice, the opposite of -1, and must reach this function as it is. A caller that
 * tests the value for truth would take 0 for unset and treat -1 like a number of minutes.
 */
export const saveAutoLockTime = (autoLockTime: AutoLockTime) =>
  sendMessage('pri(settings.saveAutoLockTime)', { autoLockTime });
export const saveBrowserConfirmationType = send('pri(settings.saveBrowserConfirmationType)');
export const saveLanguage = (language: LanguageCode) => sendMessage('pri(settings.saveLanguage)', { language });
/**
 * Price records name their own currency, so a listener can tell whether the numbers it holds are
 * already in the new one.
 */
export const savePriceCurrency = (currency: CurrencyCode) =>
  sendMessage('pri(settings.savePriceCurrency)', { currency });
export const saveTheme = send('pri(settings.saveTheme)');
/**
 * The settings in force at the start come with the promise, so use its value as well as the
 * callback.
 */
export const subscribeSettings = followWith('pri(settings.subscribe)');
export const windowOpen = send('pri(window.open)');
