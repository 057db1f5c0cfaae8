import {
  type Abi,
  decodeFunctionData,
  encodeFunctionData,
  erc1155Abi,
  erc20Abi,
  erc2612Abi,
  erc721Abi,
  getAbiItem,
  type Hex,
  parseAbi,
  slice,
  weth9Abi,
} from 'viem';
import type { DecodedArgument, DecodedCall } from '@/core/messages/records/confirmations';

/** The calls that the wallet can read. Of equal ones the first gives the names. */
const knownCalls = [
  ...erc20Abi,
  ...parseAbi(['function depositETH() payable', 'function depositERC20(address token, uint256 amount)']),
  ...erc721Abi,
  ...erc1155Abi,
  ...erc2612Abi,
  ...weth9Abi,
].filter((item) => item.type === 'function');

const toText = (value: unknown): string => (Array.isArray(value) ? value.map(toText).join(', ') : String(value));

/** What a contract is asked to do; null when the wallet cannot say it for certain. */
export function readCall(data: Hex): DecodedCall | null {
  try {
    const item = getAbiItem({ abi: knownCalls, name: slice(data, 0, 4) });
    if (item?.type !== 'function') return null;
    const abi: Abi = [item];
    const { args = [] } = decodeFunctionData({ abi, data });
    // The decoder ignores what comes after the arguments, or between them.
    const again = encodeFunctionData({ abi, functionName: item.name, args });
    if (again !== data.toLowerCase()) return null;
    return {
      methodName: item.name,
      args: item.inputs.map(({ name }, index): DecodedArgument => ({
        name: name ?? '',
        value: toText(args[index]),
      })),
    };
  } catch {
    return null;
  }
}
