import { NOT_CONNECTED, UNKNOWN_CHAIN } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { within } from '@/base/within';
import type { ChainInfo } from '@/chain-registry/types';
import { NOT_SUPPORTED } from '@/core/messages/contract';
import { type EvmSignatureMethod, evmSignatureMethods } from '@/core/messages/records/confirmations';
import type { EvmRequest, EvmState } from '@/core/messages/records/pages';
import { findKnownChain, withSwitch } from '../chains/chainRules';
import type { Networks } from '../chains/networks';
import type { Asker, SignatureQuestions } from '../confirmations/askForSignature';
import type { Connections } from '../connections/connections';
import { evmSide } from '../connections/openChainLink';
import { isEvmForm } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { distinct, join, type Source } from '../state/observable';
import type { Transactions } from '../transactions/transactions';
import type { Connector } from './connectSite';
import { readNetworkOffer, type SiteOffers } from './siteOffers';
import { type EvmChain, readSiteOrder } from './siteOrder';
import { accountsOf, type Site, withSwitchedOn } from './siteRules';
import type { SiteList } from './sites';
import { toPageError } from './toPageError';

/** What the node answers itself: nothing of it needs a key or the user. */
const nodeMethods: ReadonlySet<string> = new Set([
  'eth_blobBaseFee',
  'eth_blockNumber',
  'eth_call',
  'eth_createAccessList',
  'eth_estimateGas',
  'eth_feeHistory',
  'eth_gasPrice',
  'eth_getBalance',
  'eth_getBlockByHash',
  'eth_getBlockByNumber',
  'eth_getBlockReceipts',
  'eth_getBlockTransactionCountByHash',
  'eth_getBlockTransactionCountByNumber',
  'eth_getCode',
  'eth_getFilterChanges',
  'eth_getFilterLogs',
  'eth_getLogs',
  'eth_getProof',
  'eth_getStorageAt',
  'eth_getTransactionByBlockHashAndIndex',
  'eth_getTransactionByBlockNumberAndIndex',
  'eth_getTransactionByHash',
  'eth_getTransactionCount',
  'eth_getTransactionReceipt',
  'eth_maxPriorityFeePerGas',
  'eth_newBlockFilter',
  'eth_newFilter',
  'eth_syncing',
  'eth_uninstallFilter',
  'web3_clientVersion',
]);

/** In ms, with the time that a chain may need to be connected. */
const NODE_TIMEOUT = 19_000;

const signatureMethods: readonly string[] = evmSignatureMethods;
export const isSignatureMethod = (method: string): method is EvmSignatureMethod => signatureMethods.includes(method);

/**
 * Which parameter names the signer, and which one is signed. By the standard the account comes second in some methods and
 * first in the others, but sites mix that up; a message may also look like an address.
 */
export function splitSignParams(method: EvmSignatureMethod, params: readonly unknown[]): [unknown, unknown] {
  const [first, second] = params;
  const isAddress = (param: unknown) => typeof param === 'string' && isEvmForm(param);
  const isSecond = ['personal_sign', 'eth_signTypedData', 'eth_signTypedData_v1'].includes(method);
  const isSignerFirst = isAddress(first) && !(isSecond && isAddress(second));
  return isSignerFirst ? [first, second] : [second, first];
}

const record = (value: unknown) => (isRecord(value) ? value : {});
const toHex = (value: number) => `0x${value.toString(16)}`;

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  sites: SiteList;
  connector: Connector;
  signatures: SignatureQuestions;
  offers: SiteOffers;
  transactions: Transactions;
  /** Slug of the network that sites begin with. */
  firstChain: string;
}

/** The requests of a page's EVM provider. */
export function createEvmRequests(areas: Areas) {
  const { keyring, networks, connections, sites, connector, signatures, offers, transactions, firstChain } = areas;

  /** The network that a site talks to. */
  function chainOf(url: string): EvmChain {
    const { chainInfoMap } = networks().maps.get();
    const chain = chainInfoMap[sites.find(url)?.chain ?? firstChain] ?? chainInfoMap[firstChain];
    if (!chain?.evmInfo) throw new Error(UNKNOWN_CHAIN);
    return { ...chain, evmInfo: chain.evmInfo };
  }

  /** The site's accounts, the current one first. */
  function readAccounts(url: string): string[] {
    const addresses = accountsOf(sites.find(url), keyring.accounts.get(), 'evm').map(({ address }) => address);
    const { currentAddress } = keyring.list.get();
    return [
      ...addresses.filter((address) => address === currentAddress),
      ...addresses.filter((address) => address !== currentAddress),
    ];
  }

  async function askNode(url: string, request: { method: string; params: unknown[] }): Promise<unknown> {
    const chain = chainOf(url);
    const ask = async () => {
      const { client } = await evmSide(await connections().use(chain.slug), chain);
      return client.request(request as never);
    };
    return within(NODE_TIMEOUT, ask());
  }

  function useChain(url: string, chain: ChainInfo): null {
    const site = sites.find(url);
    if (!site?.isAllowed) throw new Error(NOT_CONNECTED);
    if (site.chain !== chain.slug) sites.put({ ...site, chain: chain.slug });
    return null;
  }

  const findChain = (chainId: number) => findKnownChain(networks().maps.get(), { evmChainId: chainId });

  function readChainId(asked: unknown): number {
    const chainId = Number(record(asked)['chainId']);
    if (!Number.isSafeInteger(chainId) || chainId <= 0) throw new Error(UNKNOWN_CHAIN);
    return chainId;
  }

  function switchChain(url: string, asked: unknown): null {
    const chain = findChain(readChainId(asked));
    if (!chain || !networks().maps.get().chainStateMap[chain.slug]?.active) throw new Error(UNKNOWN_CHAIN);
    return useChain(url, chain);
  }

  /** A network that is on already keeps the tokens as the user has arranged them. */
  async function switchOn(site: Site, { slug }: ChainInfo): Promise<void> {
    const maps = networks().maps.get();
    if (maps.chainStateMap[slug]?.active) return;
    sites.put(withSwitchedOn(site, slug));
    await networks().change(withSwitch(maps, slug, true, true));
  }

  async function addChain(asker: Asker, asked: unknown): Promise<null> {
    const { url } = asker;
    sites.check(url);
    const site = sites.find(url);
    if (!site) throw new Error(NOT_CONNECTED);
    const chainId = readChainId(asked);
    const known = findChain(chainId);
    if (known) await switchOn(site, known);
    else await offers.addNetwork(asker, await readNetworkOffer(record(asked), chainId));
    const chain = findChain(chainId);
    if (!chain) throw new Error(UNKNOWN_CHAIN);
    return useChain(url, chain);
  }

  async function sendTransaction(asker: Asker, asked: unknown): Promise<string> {
    const accountFor = (address: unknown) => sites.accountFor(asker.url, address);
    const chain = chainOf(asker.url);
    const order = readSiteOrder(networks().maps.get(), chain, asked, accountFor);
    const hash = await transactions.submitForSite(order, asker);
    const site = sites.find(asker.url);
    // The user has a use for this network.
    if (site?.switchedOn?.includes(chain.slug))
      sites.put({ ...site, switchedOn: site.switchedOn.filter((slug) => slug !== chain.slug) });
    return hash;
  }

  async function watchAsset(asker: Asker, asked: unknown): Promise<boolean> {
    sites.check(asker.url);
    const { type, options } = record(asked);
    return offers.addToken(asker, chainOf(asker.url), type, record(options)['address']);
  }

  async function answer(asker: Asker, method: string, params: unknown[]): Promise<unknown> {
    const { url } = asker;
    if (isSignatureMethod(method)) {
      const [address, data] = splitSignParams(method, params);
      return signatures.evmMessage(asker, sites.accountFor(url, address), method, data);
    }
    switch (method) {
      case 'eth_chainId':
        return toHex(chainOf(url).evmInfo.evmChainId);
      case 'net_version':
        return String(chainOf(url).evmInfo.evmChainId);
      case 'eth_accounts':
        return readAccounts(url);
      case 'eth_requestAccounts': {
        await connector.connect({ ...asker, kind: 'evm' });
        const accounts = readAccounts(url);
        if (accounts.length === 0) throw new Error(NOT_CONNECTED); // pages take the first one unseen
        return accounts;
      }
      case 'eth_sendTransaction':
        return transactions.findHash(asker) ?? sendTransaction(asker, params[0]);
      case 'wallet_switchEthereumChain':
        return switchChain(url, params[0]);
      case 'wallet_addEthereumChain':
        return addChain(asker, params[0]);
      case 'wallet_watchAsset':
        return watchAsset(asker, Array.isArray(params) ? params[0] : params);
      default:
        if (nodeMethods.has(method)) return askNode(url, { method, params });
        throw new Error(NOT_SUPPORTED);
    }
  }

  return {
    /** What a site's library follows. */
    stateOf: (url: string): Source<EvmState> =>
      distinct(
        join(
          join(sites.stored, keyring.list, () => readAccounts(url)),
          networks().maps,
          (accounts) => ({
            accounts,
            chainId: toHex(chainOf(url).evmInfo.evmChainId),
          }),
        ),
      ),

    /** Never fails: errors are answers, with the codes that pages know. */
    async request(asker: Asker, { method, params }: EvmRequest): Promise<unknown> {
      try {
        return { result: (await answer(asker, method, (params ?? []) as unknown[])) ?? null };
      } catch (error) {
        return { error: toPageError(error) };
      }
    },
  };
}
