import { SwapStepType } from '@/base/enums/swap';
import { DEFAULT_SWAP_FIRST_STEP, MOCK_SWAP_FEE } from '@/base/swap/constants';
import type { ChainAsset } from '@/chain-registry/types';
import type {
  SwapPair,
  SwapProcess,
  SwapQuoteResponse,
  SwapRequest,
  SwapRequestResult,
} from '@/core/messages/records/swap';
import type { Networks } from '../chains/networks';
import type { Connections } from '../connections/connections';
import type { NetworkModes } from '../settings/networkModes';
import { distinct, join, type Source } from '../state/observable';
import { checkRecipient, type Sources } from '../transactions/sources';
import type { Transactions } from '../transactions/transactions';
import { createChainflip } from './chainflip';
import { createHydradx } from './hydradx';
import { findPairs } from './pairs';
import type { SwapProvider } from './provider';
import { createQuotes } from './quotes';

interface Areas {
  networks: () => Networks;
  connections: () => Connections;
  sources: Sources;
  transactions: Transactions;
  networkModes: NetworkModes;
}

export function createSwaps({ networks, connections, transactions, networkModes }: Areas) {
  const maps = () => networks().maps.get();

  function chainOf({ originChain }: ChainAsset) {
    const chain = maps().chainInfoMap[originChain];
    if (!chain) throw new Error(`There is no network "${originChain}"`);
    return chain;
  }

  async function openApi(slug: string) {
    const link = await connections().use(slug);
    if (link.kind !== 'substrate') throw new Error('Network is disconnected');
    return link.api();
  }

  const providers: readonly SwapProvider[] = [
    createChainflip(networkModes.ethereum, { chainOf, checkAddress: checkRecipient }),
    createHydradx(networkModes.ethereum, openApi),
  ];

  const pairs: Source<SwapPair[]> = distinct(
    join(networks().references, networks().maps, (references, current) => findPairs(references, current, providers)),
  );
  const quotes = createQuotes({
    networks,
    transactions,
    providers,
    findPair: (slug) => pairs.get().find((pair) => pair.slug === slug),
  });

  async function plan(_request: SwapRequest, { optimalQuote }: SwapQuoteResponse): Promise<SwapProcess> {
    return {
      steps: [DEFAULT_SWAP_FIRST_STEP, { id: 1, name: 'Swap', type: SwapStepType.SWAP }],
      totalFee: [MOCK_SWAP_FEE, optimalQuote?.feeInfo ?? MOCK_SWAP_FEE],
    };
  }

  return {
    pairs,

    async start(request: SwapRequest): Promise<SwapRequestResult> {
      const quote = await quotes.answer(request);
      return { process: await plan(request, quote), quote };
    },

    quote: (request: SwapRequest) => quotes.answer(request),
  };
}

export type Swaps = ReturnType<typeof createSwaps>;
