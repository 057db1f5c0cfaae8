import { REJECTED } from '@/base/errors/pageErrors';
import { cutName, siteLimits } from '@/base/siteLimits';
import { _generateCustomProviderKey, _parseMetadataForSmartContractAsset } from '@/chain-registry/keys';
import type { ChainInfo } from '@/chain-registry/types';
import type { ContractAssetType } from '@/core/messages/records/chains';
import { findKnownChain, withNewChain } from '../chains/chainRules';
import type { Networks } from '../chains/networks';
import { findContractToken, withToken } from '../chains/tokenRules';
import { validateToken } from '../chains/validateToken';
import type { Asker } from '../confirmations/askForSignature';
import { FinalError, type Queue } from '../confirmations/queue';
import type { Connections } from '../connections/connections';
import { canonicalAddress } from '../keyring/addresses';
import { askEvmChainId } from './askEvmChainId';

/** What a site asks the wallet to add. */
interface NetworkOffer {
  chainId: number;
  name: string;
  symbol: string;
  decimals: number;
  endpoint: string;
  blockExplorer?: string;
}

const tokenTypes: readonly unknown[] = ['ERC20', 'ERC721', 'PSP22', 'PSP34'] satisfies ContractAssetType[];
const isTokenType = (type: unknown): type is ContractAssetType => tokenTypes.includes(type);

/** The user's refusal is an answer, just like their approval. */
export const asDecision = (answer: Promise<true>): Promise<boolean> =>
  answer.catch((error: unknown) => {
    if (error instanceof Error && error.message === REJECTED) return false;
    throw error;
  });

const isText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';
const isEndpoint = (value: unknown): value is string =>
  isText(value) && value.length <= siteLimits.address && /^(https?|wss):\/\/[^/]/.test(value);
const record = (value: unknown) => (value ?? {}) as Readonly<Record<string, unknown>>;

const DECIMALS = 18;

/**
 * Reads the parameters of "wallet_addEthereumChain". What the public list says about a network counts, not the site's
 * word: that could make a valuable coin look like play money. Other coins have the usual decimals, or amounts would look
 * smaller than they are.
 */
export async function readNetworkOffer(
  asked: Readonly<Record<string, unknown>>,
  chainId: number,
): Promise<NetworkOffer> {
  const { chainName, rpcUrls, nativeCurrency, blockExplorerUrls } = asked;
  const { symbol: coinSymbol, decimals } = record(nativeCurrency);
  const { findEvmNetwork } = await import('../evm/evmNetworks');
  const listed = findEvmNetwork(chainId);
  const { name, symbol } = listed ?? { name: chainName, symbol: coinSymbol };
  const endpoint = Array.isArray(rpcUrls) ? rpcUrls.find(isEndpoint) : undefined;
  const [blockExplorer] = Array.isArray(blockExplorerUrls) ? blockExplorerUrls.filter(isEndpoint) : [];
  if (!isText(name) || !isText(symbol) || !endpoint) throw new Error('The site does not describe the network in full');
  if (!listed && decimals !== DECIMALS) throw new Error('The coin of a new network needs 18 decimals');
  return {
    chainId,
    name: cutName(name),
    symbol: cutName(symbol),
    decimals: listed?.decimals ?? DECIMALS,
    endpoint,
    blockExplorer,
  };
}

/** Networks and tokens that sites want the wallet to know. */
export function createSiteOffers(queue: Queue, networks: () => Networks, connections: () => Connections) {
  return {
    /** Settles once the network is there and switched on. */
    async addNetwork({ url, onCancel }: Asker, offer: NetworkOffer): Promise<void> {
      const { chainId, name, symbol, decimals, endpoint, blockExplorer = '' } = offer;
      const checkChain = async (found: number | null) => {
        if (found !== null && found !== chainId) throw new FinalError('The address leads to another network');
      };
      // A silent provider is shown to the user, who cannot approve it.
      await checkChain(await askEvmChainId(endpoint).catch(() => null));
      const currentProvider = _generateCustomProviderKey(0);
      const chainEditInfo = {
        slug: '',
        currentProvider,
        providers: { [currentProvider]: endpoint },
        name,
        symbol,
        blockExplorer,
        chainType: 'EVM' as const,
      };
      const chainSpec = {
        genesisHash: '',
        decimals,
        addressPrefix: 0,
        paraId: 0,
        evmChainId: chainId,
        existentialDeposit: '0',
      };
      await queue.ask({
        kind: 'addNetworkRequest',
        record: { url, isInternal: false, payload: { mode: 'insert', chainEditInfo, chainSpec } },
        async approve({ begin }) {
          await checkChain(await askEvmChainId(endpoint));
          begin();
          const maps = networks().maps.get();
          // It may have come from elsewhere while the question waited.
          if (!findKnownChain(maps, chainSpec)) await networks().change(withNewChain(maps, chainEditInfo, chainSpec));
        },
        onWithdraw: onCancel,
      });
    },

    /** Name, symbol and decimals are the contract's own: a site's false number of decimals would spoil every amount. */
    async addToken({ url, onCancel }: Asker, chain: ChainInfo, type: unknown, address: unknown): Promise<boolean> {
      if (!isTokenType(type) || typeof address !== 'string') throw new Error('The wallet does not know such tokens');
      const asked = { contractAddress: canonicalAddress(address), originChain: chain.slug, type };
      const maps = networks().maps;
      const { isExist, contractError, name, symbol, decimals } = await validateToken(maps.get(), connections(), asked);
      if (contractError) throw new Error('The network has no such token, or cannot be reached');
      const slug = isExist ? (findContractToken(maps.get(), asked)?.slug ?? '') : '';
      return asDecision(
        queue.ask({
          kind: 'addTokenRequest',
          record: { url, isInternal: false, payload: { ...asked, name, symbol, decimals, slug } },
          async approve({ begin }) {
            if (slug) throw new Error('The token already exists.');
            begin();
            const token = {
              originChain: chain.slug,
              slug: '',
              name,
              symbol,
              decimals,
              priceId: null,
              minAmount: null,
              assetType: type,
              metadata: _parseMetadataForSmartContractAsset(asked.contractAddress),
              multiChainAsset: null,
              hasValue: !chain.isTestnet,
              icon: '',
            };
            if (!(await networks().change(withToken(maps.get(), token)))) throw new Error('The token cannot be added');
            return true as const;
          },
          onWithdraw: onCancel,
        }),
      );
    },
  };
}

export type SiteOffers = ReturnType<typeof createSiteOffers>;
