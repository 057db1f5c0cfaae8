import type { AccountAuthType } from '@/base/records/accounts';
import { cutName } from '@/base/siteLimits';
import { COMMON_CHAIN_SLUGS } from '@/chain-registry/wellKnown';
import type { PageAccount, PageTokenRequest } from '@/core/messages/records/pages';
import { findKnownChain } from '../chains/chainRules';
import { type Metadata, readDefinition } from '../chains/metadata';
import type { Networks } from '../chains/networks';
import { type Asker, createSignatureQuestions } from '../confirmations/askForSignature';
import type { Queue } from '../confirmations/queue';
import type { Connections } from '../connections/connections';
import type { Keyring } from '../keyring/keyring';
import type { NetworkModes } from '../settings/networkModes';
import { distinct, join } from '../state/observable';
import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import type { Transactions } from '../transactions/transactions';
import type { AreaHandlers, Call } from '../transport/call';
import { feed } from '../transport/feed';
import { createConnector } from './connectSite';
import { createEvmRequests } from './evmRequests';
import { createPhishingCheck } from './phishing';
import { createSiteAccessHandlers } from './siteAccessHandlers';
import { asDecision, createSiteOffers } from './siteOffers';
import { accountsOf } from './siteRules';
import { createSites } from './sites';

interface Areas {
  records: Records;
  database: Database;
  queue: Queue;
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  metadata: Metadata;
  networkModes: NetworkModes;
  transactions: Transactions;
}

// Whatever a page posts arrives as it is: the types say what it should be.
const kinds: readonly AccountAuthType[] = ['substrate', 'evm', 'both'];
const readKind = (asked: unknown): AccountAuthType => kinds.find((kind) => kind === asked) ?? 'both';
const readText = (asked: unknown): string => (typeof asked === 'string' ? asked : '');

/** What dApp pages ask for. The transport has seen to it that each of these requests comes from a page. */
export function createPageHandlers(areas: Areas) {
  const { records, database, queue, keyring, networks, connections, metadata, networkModes, transactions } = areas;
  const sites = createSites(records, keyring);
  const connector = createConnector(queue, sites, keyring);
  const signatures = createSignatureQuestions(queue, keyring);
  const offers = createSiteOffers(queue, networks, connections);
  const { ETHEREUM, ETHEREUM_SEPOLIA } = COMMON_CHAIN_SLUGS;
  const firstChain = networkModes.ethereum === 'mainnet' ? ETHEREUM : ETHEREUM_SEPOLIA;
  const evm = createEvmRequests({
    keyring,
    networks,
    connections,
    sites,
    connector,
    signatures,
    offers,
    transactions,
    firstChain,
  });

  const phishing = createPhishingCheck(database);

  const askerOf = ({ id, origin = '', onCancel }: Call): Asker => ({ url: origin, requestId: id, onCancel });

  const accountsFor = (url: string, kind: AccountAuthType) =>
    distinct(
      join(sites.stored, keyring.accounts, (_sites, accounts) =>
        accountsOf(sites.find(url), accounts, kind).map(({ address, name, type, genesisHash }): PageAccount => ({
          address,
          name,
          type,
          genesisHash: genesisHash ?? null,
        })),
      ),
    );

  return {
    ...createSiteAccessHandlers(sites, queue, keyring),
    'pri(authorize.approveV2)': async ({ id, accounts }) => {
      await queue.approve('authorizeRequest', id, { accounts });
      return true;
    },
    'pri(authorize.cancelV2)': ({ id }) => {
      queue.refuse('authorizeRequest', id);
      return true;
    },
    'pri(authorize.rejectV2)': ({ id }) => {
      connector.block(id);
      return true;
    },

    'pub(phishing.redirectIfDenied)': (_request, { origin = '' }) => phishing.isDenied(origin),
    'pub(site.authorize)': ({ name, accountAuthType }, call) =>
      connector.connect({ ...askerOf(call), kind: readKind(accountAuthType), name: cutName(name) }),
    'pub(accounts.list)': ({ accountAuthType }, { origin = '' }) =>
      accountsFor(origin, readKind(accountAuthType)).get(),
    'pub(accounts.subscribe)': ({ accountAuthType }, call) =>
      feed(accountsFor(call.origin ?? '', readKind(accountAuthType)))(undefined, call),
    'pub(sign.payload)': async (payload, call) => {
      const asker = askerOf(call);
      return signatures.substrateTransaction(asker, sites.accountFor(asker.url, payload.address), payload);
    },
    'pub(sign.raw)': async ({ address, data }, call) => {
      const asker = askerOf(call);
      return signatures.substrateMessage(asker, sites.accountFor(asker.url, address), address, readText(data));
    },
    'pub(metadata.list)': () => metadata.list(),
    'pub(metadata.provide)': (offered, call) => {
      const { url, onCancel } = askerOf(call);
      sites.check(url);
      const definition = readDefinition(offered);
      return asDecision(
        queue.ask({
          kind: 'metadataRequest',
          record: { url, request: definition },
          async approve({ begin }) {
            begin();
            await metadata.store(definition);
            return true as const;
          },
          onWithdraw: onCancel,
        }),
      );
    },
    'pub(token.add)': async (request, call) => {
      const { genesisHash, tokenInfo }: Partial<PageTokenRequest> = request;
      const asker = askerOf(call);
      sites.check(asker.url);
      const chain = findKnownChain(networks().maps.get(), { genesisHash });
      if (!chain) throw new Error('The wallet does not know this network');
      return offers.addToken(asker, chain, tokenInfo?.type, tokenInfo?.contractAddress);
    },
    'evm(request)': (request, call) => evm.request(askerOf(call), request),
    'evm(events.subscribe)': (request, call) => feed(evm.stateOf(call.origin ?? ''))(request, call),
  } satisfies Partial<AreaHandlers>;
}
