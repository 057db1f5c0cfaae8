/*
 * Answers from the stored tokens where it can, and otherwise reads the contract over the chain's
 * connection. `validateToken` turns whatever `readContract` throws into `contractError`, so
 * callers get an answer, not a rejection, when a read fails.
 */
import { cutName } from '@/base/siteLimits';
import { within } from '@/base/within';
import type { ValidateAssetAnswer, ValidateAssetRequest } from '@/core/messages/records/chains';
import type { Connections } from '../connections/connections';
import { evmSide } from '../connections/openChainLink';
import { areDecimals } from './areDecimals';
import type { NetworkMaps } from './networkMaps';
import { findContractToken } from './tokenRules';

/**
 * In milliseconds; it covers connecting as well as reading.
 */
const TIME_LIMIT = 19_000;

async function readContract(maps: NetworkMaps, connections: Connections, request: ValidateAssetRequest) {
  const { contractAddress, originChain, type } = request;
  const chain = maps.chainInfoMap[originChain];
  if (!chain) throw new Error('The wallet has no such network');
  const link = await connections.use(originChain);
  // These two standards are read through the EVM side of the link; other types need a Substrate
  // link and are read as ink! contracts.
  if (type === 'ERC20' || type === 'ERC721') {
    const { readEvmContract } = await import('../evm/evm');
    return readEvmContract(await evmSide(link, chain), contractAddress, type);
  }
  if (link.kind !== 'substrate') throw new Error('This network has no such contracts');
  const { readInkContract } = await import('../substrate/substrate');
  return readInkContract(link.rpc, contractAddress, type);
}

/** Looks whether a contract is a token, and whether the wallet knows it already. */
export async function validateToken(
  maps: NetworkMaps,
  connections: Connections,
  request: ValidateAssetRequest,
): Promise<ValidateAssetAnswer> {
  const known = findContractToken(maps, request);
  if (known) {
    const { name, symbol, decimals } = known;
    // No connection is opened here. A stored token without decimals reports 0.
    return { isExist: true, contractError: false, name, symbol, decimals: decimals ?? 0 };
  }
  try {
    const facts = await within(TIME_LIMIT, readContract(maps, connections, request));
    // The contract reports this number itself, so it is tested before it is passed on.
    if (!areDecimals(facts.decimals)) throw new Error('This contract has an invalid number of decimals');
    const { name, symbol, decimals } = facts;
    return { isExist: false, contractError: false, name: cutName(name), symbol: cutName(symbol), decimals };
  } catch {
    // An unknown network, a timeout and bad decimals all look the same to the caller.
    return { isExist: false, contractError: true, name: '', symbol: '', decimals: 0 };
  }
}
