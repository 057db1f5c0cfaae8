import { SwapFeeType, SwapStepType } from '@/base/enums/swap';
import { QLError } from '@/base/errors/QLError';
import { DEFAULT_SWAP_FIRST_STEP, MOCK_SWAP_FEE } from '@/base/swap/constants';
import { within } from '@/base/within';
import type { ChainAsset } from '@/chain-registry/types';
import type {
  SerializedError,
  SwapFeeInfo,
  SwapPair,
  SwapProcess,
  SwapQuote,
  SwapRequest,
  SwapRequestResult,
  SwapStepRequest,
  SwapValidationRequest,
} from '@/core/messages/records/swap';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import type { Networks } from '../chains/networks';
import { withTokenSetting } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import type { Keyring } from '../keyring/keyring';
import type { NetworkModes } from '../settings/networkModes';
import { distinct, join, type Source } from '../state/observable';
import { toResponse } from '../transactions/problems';
import { checkRecipientAddress, type Sources } from '../transactions/sources';
import type { Transactions } from '../transactions/transactions';
import type { Transfers } from '../transfers/transfers';
import { createChainflip } from './chainflip';
import { createCrossing } from './crossing';
import { followSwaps } from './followSwaps';
import { createHydradx } from './hydradx';
import { findPairs } from './pairs';
import type { SwapProvider } from './provider';
import { createQuotes } from './quotes';
import { createSteps } from './steps';

/** The other chain's calls may have to be loaded first. Only somebody who lacks something waits for that. */
const PLAN_LIMIT = 12_000;

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  sources: Sources;
  transactions: Transactions;
  transfers: Transfers;
  networkModes: NetworkModes;
}

/** What the user's plan consists of: each step has a name, and what it costs. */
function makeProcess(steps: readonly { name: string; type: SwapStepType; fee: SwapFeeInfo }[]): SwapProcess {
  return {
    steps: [DEFAULT_SWAP_FIRST_STEP, ...steps.map(({ name, type }, index) => ({ id: index + 1, name, type }))],
    totalFee: [MOCK_SWAP_FEE, ...steps.map(({ fee }) => fee)],
  };
}

export function createSwaps(areas: Areas) {
  const { networks, connections, sources, transactions, networkModes } = areas;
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

  function showToken(tokenSlug: string): void {
    const isShown = maps().assetSettingMap[tokenSlug]?.visible;
    if (!isShown) void networks().change(withTokenSetting(maps(), { tokenSlug, assetSetting: { visible: true } }));
  }

  const providers: readonly SwapProvider[] = [
    createChainflip(networkModes.ethereum, { chainOf, checkAddress: checkRecipientAddress }),
    createHydradx(networkModes.ethereum, openApi),
  ];
  followSwaps({ transactions, providers, assets: () => maps().assetRegistry, showToken });

  const pairs: Source<SwapPair[]> = distinct(
    join(networks().references, networks().maps, (references, current) => findPairs(references, current, providers)),
  );
  const findPair = (slug: string) => pairs.get().find((pair) => pair.slug === slug);
  const quotes = createQuotes({ networks, transactions, providers, findPair });
  const crossing = createCrossing(areas);
  const steps = createSteps({ ...areas, quotes, crossing });

  /** The step that brings in what the account lacks, if there is one that would do. */
  async function planCrossing({ address }: SwapRequest, quote: SwapQuote) {
    if (!quote.pair.metadata?.alternativeAsset) return [];
    const given = quotes.find(quote);
    const { originChain, slug } = given.wish.from;
    const found = await crossing.plan(sources.find(address, originChain, slug), given);
    if (!found) return [];
    const { fee, from } = found;
    const coin = from.coin.slug;
    const feeComponent = [{ tokenSlug: coin, amount: fee.toString(), feeType: SwapFeeType.NETWORK_FEE }];
    const feeInfo: SwapFeeInfo = { feeComponent, defaultFeeToken: coin, feeOptions: [coin] };
    return [{ name: 'Cross-chain transfer', type: SwapStepType.XCM, fee: feeInfo }];
  }

  return {
    pairs,

    async plan(request: SwapRequest): Promise<SwapRequestResult> {
      const quote = await quotes.answer(request);
      const { optimalQuote } = quote;
      const crossings = optimalQuote
        ? await within(PLAN_LIMIT, planCrossing(request, optimalQuote)).catch(() => [])
        : [];
      const last = { name: 'Swap', type: SwapStepType.SWAP, fee: optimalQuote?.feeInfo ?? MOCK_SWAP_FEE };
      return { process: makeProcess([...crossings, last]), quote };
    },

    quote: (request: SwapRequest) => quotes.answer(request),

    /** The reasons against a swap; an empty list lets it begin. */
    validate: (request: SwapValidationRequest): Promise<SerializedError[]> =>
      steps.validate(request).then(
        () => [],
        (error: unknown) => [
          error instanceof QLError ? error.toJSON() : (toResponse(error).errors[0] as SerializedError),
        ],
      ),

    step: (requestId: string, request: SwapStepRequest): Promise<TransactionResponse> =>
      steps.handle(requestId, request).catch(toResponse),
  };
}

export type Swaps = ReturnType<typeof createSwaps>;
