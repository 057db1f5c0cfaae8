/** Amounts are integer texts in their token's smallest unit, times ms since 1970, slippage a fraction (0.01 is 1 %). */
import type { SwapFeeType, SwapProviderId, SwapStepType } from '@/base/enums/swap';

export interface SwapPair {
  /** `from`, three underscores, `to`. */
  slug: string;
  /** Asset slugs. Each direction is a pair of its own. */
  from: string;
  to: string;
  /** The same token on another chain, which a cross-chain step brings in. */
  metadata?: { alternativeAsset?: string };
}

export interface SwapRequest {
  address: string;
  pair: SwapPair;
  fromAmount: string;
  slippage: number;
  recipient?: string;
}

export interface SwapStep {
  /** Equals the step's index. */
  id: number;
  name: string;
  type: SwapStepType;
}

export interface SwapFeeComponent {
  tokenSlug: string;
  amount: string;
  feeType: SwapFeeType;
}

export interface SwapFeeInfo {
  feeComponent: SwapFeeComponent[];
  defaultFeeToken: string;
  /** Asset slugs; the first is proposed. */
  feeOptions: string[];
}

/** Step 0 is the filling of the form: it sends no transaction. */
export interface SwapProcess {
  steps: SwapStep[];
  /** One record for each step. */
  totalFee: SwapFeeInfo[];
}

export interface SwapProvider {
  id: SwapProviderId;
  name: string;
}

/** One provider's offer. */
export interface SwapQuote {
  pair: SwapPair;
  fromAmount: string;
  /** Whole target tokens for one whole source token. */
  rate: number;
  provider: SwapProvider;
  aliveUntil: number;
  /** Asset slugs, from the source to the target. */
  route: { path: string[] };
  feeInfo: SwapFeeInfo;
  isLowLiquidity: boolean;
  /** Seconds. */
  estimatedArrivalTime?: number;
}

/** An error as it travels. */
export interface SerializedError {
  name: string;
  message: string;
  code?: number;
}

export interface SwapQuoteResponse {
  quotes: SwapQuote[];
  optimalQuote?: SwapQuote;
  aliveUntil: number;
  error?: SerializedError;
}

export interface SwapRequestResult {
  process: SwapProcess;
  quote: SwapQuoteResponse;
}

export interface SwapStepRequest {
  process: SwapProcess;
  /** 1 or more. */
  currentStep: number;
  quote: SwapQuote;
  address: string;
  /** 0 for the Chainflip providers. */
  slippage: number;
  /** "" when there is none. */
  recipient: string;
}

export interface SwapValidationRequest {
  address: string;
  process: SwapProcess;
  selectedQuote: SwapQuote;
  /** "" when there is none. */
  recipient: string;
}

/** What a swap transaction carries, in the confirmation and in the history. */
export interface SwapTxData {
  quote: SwapQuote;
  slippage: number;
  address: string;
  recipient?: string;
  process: SwapProcess;
  provider: SwapProvider;
  /** Chainflip: the deposit channel that the explorer link names. */
  depositChannelId?: string;
}
