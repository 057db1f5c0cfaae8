import { BRIDGE_ADDRESS, BTC_RECEIVE_ADDRESS } from '@/base/settings';
import { _getContractAddressOfToken, _isNativeToken } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import type { NetworkModes } from '@/core/assets/useNetworkModes';
import type { ContractCall, TransferRequest } from '@/core/messages/records/transactions';
import type { BridgeApprovalState } from './bridgeSteps';
import { isHalvernToken } from './bridgeTokens';

/** What a press is about. */
export interface Movement {
  /** Address of the sender. */
  from: string;
  token: ChainAsset;
  /** In the token's smallest unit. */
  amount: string;
}

const inputsOf = {
  depositETH: [],
  approve: [
    { name: 'spender', type: 'address' },
    { name: 'amount', type: 'uint256' },
  ],
  depositERC20: [
    { name: 'token', type: 'address' },
    { name: 'amount', type: 'uint256' },
  ],
};

function call(method: keyof typeof inputsOf, ...args: string[]): ContractCall {
  const stateMutability = method === 'depositETH' ? 'payable' : 'nonpayable';
  return {
    method,
    args,
    abi: [{ type: 'function', name: method, inputs: inputsOf[method], outputs: [], stateMutability }],
  };
}

export const isBitcoinChain = (chain: string): boolean => chain === 'bitcoin' || chain === 'btc_test';

/** The token's contract on the main network takes a new approval only when the old one was set back to nothing. */
export const needsReset = ({ originChain, symbol }: ChainAsset, modes: NetworkModes): boolean =>
  modes.eth === 'mainnet' && originChain === 'ethereum' && symbol.toUpperCase() === 'USDT';

/** Less of it does not pay for its way home. */
const LEAST_BITCOIN = 10_000n;
export const isTooLittle = ({ token, amount }: Omit<Movement, 'from'>): boolean =>
  token.originChain === 'halvernDevelopment' &&
  (token.symbol.toUpperCase() === 'HBTC' || token.metadata?.assetId === '1') &&
  BigInt(amount || 0) < LEAST_BITCOIN;

/** What the engine is asked for. `max`: the most that the sender can transfer of a Halvern token. */
export function makeBridgeRequest(
  { from, token, amount }: Movement,
  step: BridgeApprovalState,
  max: string,
): TransferRequest {
  const { slug: tokenSlug, originChain: chain } = token;
  const request = { from, networkKey: chain, chain, tokenSlug, value: amount, transferAll: false };
  if (isHalvernToken(token)) return { ...request, to: '', transferAll: amount === max };
  if (isBitcoinChain(chain)) return { ...request, to: BTC_RECEIVE_ADDRESS };
  if (_isNativeToken(token)) return { ...request, to: BRIDGE_ADDRESS, customContract: call('depositETH') };

  const contract = _getContractAddressOfToken(token);
  if (!contract) throw new Error('Token contract address not found');
  if (step === 'resetting')
    return { ...request, to: contract, value: '0', customContract: call('approve', BRIDGE_ADDRESS, '0') };
  if (step === 'approved' || step === 'depositing')
    return { ...request, to: BRIDGE_ADDRESS, customContract: call('depositERC20', contract, amount) };
  return { ...request, to: contract, customContract: call('approve', BRIDGE_ADDRESS, amount) };
}
