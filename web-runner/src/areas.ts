/*
 * Builds the engine's areas in the order in which they depend on each other, and merges their
 * handlers into one object. Areas wrapped in "once" are built at their first call; the others,
 * such as the keyring, the queue and the transactions, exist at once. Those early ones receive the
 * networks and connections as functions, so that handing them over starts nothing. One keyring and
 * one queue are shared throughout.
 */
import { createAddressBookHandlers } from './address-book/addressBookHandlers';
import { createNameHandlers } from './address-book/nameHandlers';
import { createBalanceHandlers } from './balances/balanceHandlers';
import { createBalances } from './balances/balances';
import { learnLeastBalances } from './chains/learnLeastBalances';
import { createMetadata } from './chains/metadata';
import { createNetworkHandlers } from './chains/networkHandlers';
import { createNetworks } from './chains/networks';
import { followChainList } from './chains/refreshList';
import { createSignatureQuestions } from './confirmations/askForSignature';
import { createConfirmationHandlers } from './confirmations/confirmationHandlers';
import { createQueue } from './confirmations/queue';
import { createConnections } from './connections/connections';
import { createBondingHandlers } from './earning/bondingHandlers';
import { createEarning } from './earning/earning';
import { createEarningActions } from './earning/earningActions';
import { createEarningHandlers } from './earning/earningHandlers';
import { firstAnswers } from './feeds/firstAnswers';
import { createArchive } from './history/archive';
import { createHistoryHandlers } from './history/historyHandlers';
import { createIndexedHistory } from './history/indexedHistory';
import { createAccountHandlers } from './keyring/accountHandlers';
import { createAutoLock } from './keyring/autoLock';
import { createKeyring } from './keyring/keyring';
import { createKeyringHandlers } from './keyring/keyringHandlers';
import { createNewAccountHandlers } from './keyring/newAccountHandlers';
import { seedHandlers } from './keyring/seedHandlers';
import { createNftHandlers } from './nfts/nftHandlers';
import { createNfts } from './nfts/nfts';
import { createPageHandlers } from './pages/pageHandlers';
import { createPriceHandlers } from './prices/priceHandlers';
import { createPrices } from './prices/prices';
import { createNetworkModeHandlers, type NetworkModes } from './settings/networkModes';
import { createSettings } from './settings/settings';
import { createQrSignerHandlers } from './signing/qrSignerHandlers';
import { once } from './state/once';
import type { Database } from './storage/database';
import type { Records } from './storage/records';
import { createSwapHandlers } from './swap/swapHandlers';
import { createSwaps } from './swap/swaps';
import { createSources } from './transactions/sources';
import { createTransactions } from './transactions/transactions';
import { createTransferHandlers } from './transfers/transferHandlers';
import { createTransfers } from './transfers/transfers';
import type { AreaHandlers, AreaType } from './transport/call';
import { createSessionRequests } from './wallet-connect/sessionRequests';
import { createWalletConnect } from './wallet-connect/walletConnect';
import { createWalletConnectHandlers } from './wallet-connect/walletConnectHandlers';

/** Brings the areas to life once the storage is there, and joins their handlers. */
export function createAreas(records: Records, database: Database, networkModes: NetworkModes) {
  const { settings, handlers: settingsHandlers } = createSettings(records);
  const keyring = createKeyring(records, networkModes.bitcoin);
  const autoLock = createAutoLock(keyring, settings);
  const queue = createQueue();

  // These begin with the first request that needs them: the engine is ready without waiting for the chain lists.
  const lists = once(() => {
    // Creating the networks and following their list happen in one step, so whoever asks first,
    // for either result, starts both, and they are started once.
    const started = createNetworks(records);
    return { networks: started, wereRead: followChainList(started, database) };
  });
  // Both getters go through the same "lists", so they speak of the same networks. Calling either
  // one ends the laziness.
  const networks = () => lists().networks;
  const whenListsRead = () => lists().wereRead;
  const connections = once(() => {
    // The first use of the connections also creates the networks, whose maps they are built on.
    const started = createConnections(networks().maps);
    learnLeastBalances(networks(), started);
    return started;
  });
  // The map is read inside the function, at each call, so the metadata sees the chains as they are
  // then and building it does not start the lists.
  const metadata = createMetadata(database, () => networks().maps.get().chainInfoMap);
  // The arguments are evaluated at the first call, so asking for balances also brings up the
  // networks and the connections.
  const balances = once(() => createBalances(networks(), connections(), keyring, database));
  const prices = once(() => createPrices(records, database, networks()));

  // These look at once for what an earlier run has left unfinished.
  const sources = createSources({ keyring, networks, connections });
  // This has to exist before the transactions, which hand their old entries over to it.
  const archive = createArchive(database, keyring);
  const transactions = createTransactions({
    sources,
    records,
    // The arrow function keeps "archive" as the receiver of the call; passing the bare method
    // would lose it.
    archive: (old) => archive.put(old),
    queue,
    keyring,
    networks,
    connections,
  });
  // Transfers and session requests are both given the transactions, so they can only be built
  // after them.
  const transfers = createTransfers({ networks, sources, transactions });
  const signatures = createSignatureQuestions(queue, keyring);
  // WalletConnect is handed this function ready made, hence the order of the two lines.
  const answerRequest = createSessionRequests({ keyring, networks, signatures, transactions });
  const walletConnect = createWalletConnect({ records, database, queue, keyring, networks, answerRequest });

  // Here the getters themselves are passed on, not their results, so building the history does not
  // by itself build the balances.
  const history = once(() => createIndexedHistory({ keyring, networks, connections, balances, database }));
  // Unlike the history, this takes the results of the getters: the first call creates the networks
  // and connections if nothing else has.
  const nfts = once(() =>
    createNfts({ networks: networks(), connections: connections(), keyring, transactions, database }),
  );
  const earning = once(() => createEarning({ networks: networks(), connections: connections(), keyring, database }));
  // The actions exist from the start but hold only the getter, so the earning area still waits for
  // its first use.
  const earningActions = createEarningActions(earning, transactions);

  const swaps = once(() =>
    createSwaps({ keyring, networks, connections, sources, transactions, transfers, networkModes }),
  );

  // Order matters in this object: a later spread replaces an earlier handler of the same name. The
  // first answers therefore come first, where an area's own handler can take their place. The
  // annotated type makes the compiler complain when a request is left without a handler.
  const handlers: AreaHandlers<AreaType> = {
    ...firstAnswers,
    ...createKeyringHandlers(keyring),
    ...seedHandlers,
    ...createNewAccountHandlers(keyring),
    ...createAccountHandlers(keyring),
    ...createAddressBookHandlers(records, keyring),
    ...createNameHandlers(connections),
    ...settingsHandlers,
    ...createNetworkModeHandlers(networkModes),
    ...createNetworkHandlers(networks, connections, metadata, whenListsRead),
    ...createBalanceHandlers({ networks, connections, balances, keyring, earning }),
    ...createPriceHandlers(prices),
    ...createConfirmationHandlers(queue, keyring),
    ...createQrSignerHandlers(keyring, connections),
    ...createTransferHandlers(transfers),
    ...createHistoryHandlers({ transactions, archive, keyring, findIndexed: history }),
    ...createEarningHandlers(earning, earningActions),
    ...createBondingHandlers(earning, earningActions),
    ...createNftHandlers({ networks, nfts, transactions }),
    ...createSwapHandlers(swaps, whenListsRead),
    ...createPageHandlers({
      records,
      database,
      queue,
      keyring,
      networks,
      connections,
      metadata,
      networkModes,
      transactions,
    }),
    ...createWalletConnectHandlers(walletConnect, queue),
  };

  // The connections leave as a getter too, so a caller that invokes it starts them and the
  // networks.
  return { handlers, autoLock, connections };
}

/**
 * Derived from the function, so the type follows by itself when the returned object changes.
 */
export type Areas = ReturnType<typeof createAreas>;
