/*
 * Checks an endpoint before it is used, either for a new chain or, when `existedChainSlug` is
 * given, for one in `chainInfoMap`. `validateChain` first refuses what the maps alone can rule
 * out, then lets `readConstants` try the address as Substrate, EVM and, over HTTP, Bitcoin, and
 * last holds the reported `Constants` against the maps. A probe that does not fit gives null or
 * rejects; if none fits, the answer is CONNECTION_FAILURE.
 */
import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import { within } from '@/base/within';
import {
  _CHAIN_VALIDATION_ERROR,
  type ChainValidationResult,
  type ValidateChainRequest,
} from '@/core/messages/records/chains';
import { readBitcoinNetwork } from '../connections/esplora';
import type { SubstrateLink } from '../substrate/openSubstrate';
import { areDecimals } from './areDecimals';
import { findKnownChain, isNetwork, type NetworkIdentity } from './chainRules';
import type { NetworkMaps } from './networkMaps';

/**
 * In milliseconds, for the whole probe: the Substrate and EVM attempts run one after the other and
 * share it.
 */
const TIME_LIMIT = 19_000;

/** What an endpoint reports about its network. */
type Constants = Omit<ChainValidationResult, 'success' | 'error'> & Pick<NetworkIdentity, 'bitcoinNetwork'>;

/**
 * Fills the required fields of a refusal that has nothing to report.
 */
const noConstants: Constants = { name: '', symbol: '', decimals: 0 };
const { EXISTED_PROVIDER, EXISTED_CHAIN, INVALID_PROVIDER, CONNECTION_FAILURE } = _CHAIN_VALIDATION_ERROR;
const { PROVIDER_NOT_SAME_CHAIN, INJECT_SCRIPT_DETECTED, INVALID_INFO_TYPE } = _CHAIN_VALIDATION_ERROR;

async function readEvmConstants(rpc: ProviderInterface): Promise<Constants | null> {
  // The hex answer becomes a number, so "0x38" gives 56. A failed call becomes 0, which the next
  // line refuses like any other impossible id.
  const evmChainId = Number(await rpc.send('eth_chainId', []).catch(() => 0));
  if (!Number.isSafeInteger(evmChainId) || evmChainId <= 0) return null;
  const { findEvmNetwork } = await import('../evm/evmNetworks');
  // Nodes do not know what their network is called.
  const known = findEvmNetwork(evmChainId) ?? { name: `Network ${evmChainId}`, symbol: 'ETH', decimals: 18 };
  return { ...known, evmChainId, existentialDeposit: '0' };
}

/** Chains with several currencies name their own one first. */
const first = (value: unknown): unknown => (Array.isArray(value) ? (value as unknown[])[0] : value);

async function readSubstrateConstants({ rpc, api }: SubstrateLink): Promise<Constants | null> {
  const [name, properties] = await Promise.all([
    rpc.send<string>('system_chain', []),
    rpc.send<Record<string, unknown> | null>('system_properties', []),
  ]);
  const { consts, query, registry, genesisHash } = await api();
  // Accounts of the EVM form: the wallet treats such a chain as an EVM network.
  if (registry.createType('AccountId').encodedLength === 20) return readEvmConstants(rpc);
  // A chain without the `parachainInfo` pallet yields 0, and `paraId` is then left out of the
  // result.
  const paraId = Number(((await query.parachainInfo?.parachainId?.()) ?? 0).toString());
  // The casts check nothing: the node may send other types, and `findNetworkError` tests them
  // later. Missing properties or empty lists fall back to the defaults; decimals of [10, 12] give
  // 10.
  return {
    name,
    symbol: (first(properties?.['tokenSymbol']) ?? 'UNIT') as string,
    decimals: (first(properties?.['tokenDecimals']) ?? 12) as number,
    addressPrefix: registry.chainSS58 ?? 42,
    genesisHash: genesisHash.toHex(),
    existentialDeposit: consts.balances?.existentialDeposit?.toString() ?? '0',
    ...(paraId > 0 && { paraId }),
  };
}

async function readBitcoinConstants(endpoint: string): Promise<Constants | null> {
  const bitcoinNetwork = await readBitcoinNetwork(endpoint).catch(() => null);
  return bitcoinNetwork && { name: 'Bitcoin', symbol: 'BTC', decimals: 8, bitcoinNetwork };
}

async function readNodeConstants(endpoint: string, signal: AbortSignal): Promise<Constants | null> {
  const { openSocket, openSubstrate } = await import('../substrate/substrate');
  // Substrate goes first; only when that link cannot be opened is the address tried as an EVM
  // node.
  const substrate = await openSubstrate(endpoint, '', signal).catch(() => null);
  if (substrate) {
    // After a finished read `close` runs twice, in `finally` and again when `validateChain`
    // aborts, so it has to bear a second call.
    signal.addEventListener('abort', substrate.close);
    return readSubstrateConstants(substrate).finally(substrate.close);
  }
  const socket = await openSocket(endpoint, signal);
  return readEvmConstants(socket.rpc).finally(socket.close);
}

/** Asks an address for its network, whatever kind that is. Nothing stays open. */
async function readConstants(endpoint: string, signal: AbortSignal): Promise<Constants | null> {
  // Started alongside the node probe and perhaps never awaited. That leaves no unhandled
  // rejection, because a failed Bitcoin read resolves to null.
  const bitcoin = endpoint.startsWith('http') ? readBitcoinConstants(endpoint) : null;
  const node = await readNodeConstants(endpoint, signal).catch(() => null);
  return node ?? bitcoin;
}

const withoutSlash = (endpoint: string) => endpoint.replace(/\/+$/, '');

/** Why an endpoint is refused before it is asked. */
export function findProviderError(
  { chainInfoMap }: NetworkMaps,
  { provider, existedChainSlug }: ValidateChainRequest,
): _CHAIN_VALIDATION_ERROR | null {
  // The scheme must be in lower case and followed by something other than a slash.
  if (!/^(https?|wss?):\/\/[^/]/.test(provider)) return INVALID_PROVIDER;
  // With a slug only that chain's endpoints count; one listed under another chain goes on to
  // `findNetworkError`.
  const chains = Object.values(chainInfoMap).filter(({ slug }) => !existedChainSlug || slug === existedChainSlug);
  const isKnown = chains.some(({ providers }) =>
    Object.values(providers).some((endpoint) => withoutSlash(endpoint) === withoutSlash(provider)),
  );
  return isKnown ? EXISTED_PROVIDER : null;
}

/** Why the network that an endpoint leads to is refused. */
export function findNetworkError(
  maps: NetworkMaps,
  constants: Constants,
  existedChainSlug?: string,
): _CHAIN_VALIDATION_ERROR | null {
  const { name, symbol, decimals } = constants;
  const isSound = typeof name === 'string' && typeof symbol === 'string' && areDecimals(decimals);
  // Has to come before the markup test, which takes both values for strings.
  if (!isSound) return INVALID_INFO_TYPE;
  if (/[<>]|script:/i.test(name + symbol)) return INJECT_SCRIPT_DETECTED;
  if (!existedChainSlug) return findKnownChain(maps, constants) ? EXISTED_CHAIN : null;
  const wanted = maps.chainInfoMap[existedChainSlug];
  // A slug that the maps lack is answered like a mismatch.
  return wanted && isNetwork(wanted, constants) ? null : PROVIDER_NOT_SAME_CHAIN;
}

/** Finds out whether a new endpoint can be used. Stores nothing. */
export async function validateChain(maps: NetworkMaps, request: ValidateChainRequest): Promise<ChainValidationResult> {
  const refused = findProviderError(maps, request);
  if (refused) return { success: false, error: refused, ...noConstants };
  const attempt = new AbortController();
  const constants = await within(TIME_LIMIT, readConstants(request.provider, attempt.signal)).catch(() => null);
  // Reached after success, failure and timeout alike, as the `catch` above turns rejections into
  // null.
  attempt.abort();
  if (!constants) return { success: false, error: CONNECTION_FAILURE, ...noConstants };
  const error = findNetworkError(maps, constants, request.existedChainSlug);
  // A text with markup in it is not handed on.
  if (error === INJECT_SCRIPT_DETECTED || error === INVALID_INFO_TYPE) return { success: false, error, ...noConstants };
  // EXISTED_CHAIN and PROVIDER_NOT_SAME_CHAIN still carry the constants that were read.
  return error ? { success: false, error, ...constants } : { success: true, ...constants };
}
