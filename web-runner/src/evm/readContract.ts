import { type Abi, decodeFunctionResult, encodeFunctionData, type Hex, isAddress, parseAbi } from 'viem';
import type { EvmLink } from './openEvm';

const abi: Abi = parseAbi([
  'function name() view returns (string)',
  'function symbol() view returns (string)',
  'function decimals() view returns (uint8)',
  'function balanceOf(address) view returns (uint256)',
  'function supportsInterface(bytes4) view returns (bool)',
]);
/** How a collection of unique tokens makes itself known. */
const COLLECTION: Hex = '0x80ac58cd';

export interface ContractFacts {
  name: string;
  symbol: string;
  decimals: number;
}

/** What a token contract says about itself; throws when it is not a token of that kind. */
export async function readEvmContract(
  { client }: EvmLink,
  address: string,
  type: 'ERC20' | 'ERC721',
): Promise<ContractFacts> {
  if (!isAddress(address, { strict: false })) throw new Error('This is not a contract address');

  async function ask(functionName: string, args: readonly unknown[] = []): Promise<unknown> {
    const data = encodeFunctionData({ abi, functionName, args });
    const answer = await client.request({ method: 'eth_call', params: [{ to: address as Hex, data }, 'latest'] });
    return decodeFunctionResult({ abi, functionName, data: answer });
  }

  if (type === 'ERC721') {
    const [isCollection, name, symbol] = await Promise.all([
      ask('supportsInterface', [COLLECTION]),
      ask('name'),
      ask('symbol'),
    ]);
    if (!isCollection) throw new Error('This contract is not a collection');
    return { name: String(name), symbol: String(symbol), decimals: 0 };
  }
  const [name, symbol, decimals] = await Promise.all([
    ask('name'),
    ask('symbol'),
    ask('decimals'),
    ask('balanceOf', [address]),
  ]);
  return { name: String(name), symbol: String(symbol), decimals: Number(decimals) };
}
