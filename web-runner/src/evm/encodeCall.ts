import { type Abi, encodeFunctionData, type Hex } from 'viem';
import type { ContractCall } from '@/core/messages/records/transactions';

/** The arguments are texts. An empty one would pass as the number 0. */
export function encodeCall({ method, args, abi }: ContractCall): Hex {
  if (args.some((each) => each === '')) throw new Error(`The call of "${method}" is incomplete`);
  return encodeFunctionData({ abi: abi as Abi, functionName: method, args });
}
