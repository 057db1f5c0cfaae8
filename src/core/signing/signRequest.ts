/*
 * Turns a confirmed QR request into a signature and a readable transaction. signRequest finds the
 * network, makes sure that it is active and the sender known, and then has the engine sign and
 * parse at the same time. The password goes no further than the signing call. The result fits the
 * `requestSigned` event of the scanner's reducer.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import type { WalletAccount } from '@/base/records/accounts';
import { _isChainEvmCompatible, findChainInfoByChainId, findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo, ChainInfoMap, ChainStateMap } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { parseEVMTransaction, parseSubstrateTransaction, qrSignEvm, qrSignSubstrate } from '@/core/messages/requests';
import type { QrRequest } from './codes/readPayload';
import type { SignedRequest } from './scannerState';

export interface ChainMaps {
  chainInfoMap: ChainInfoMap;
  chainStateMap: ChainStateMap;
}

/** The network that a request is for. Messages of EVM accounts name none: any EVM network will do. */
export function getNetworkJsonByInfo({ chainInfoMap, chainStateMap }: ChainMaps, request: QrRequest): ChainInfo | null {
  if (!request.isEthereumStructure)
    return findNetworkJsonByGenesisHash(chainInfoMap, request.genesisHash, isEthereumAddress(request.senderAddress));
  // A transaction without a chain id falls through to the choice below.
  if (request.type === 'transaction' && request.evmChainId)
    return findChainInfoByChainId(chainInfoMap, request.evmChainId);
  const evmChains = Object.values(chainInfoMap).filter(_isChainEvmCompatible);
  // An active network is preferred. The first inactive one is still returned, so that signRequest
  // can name it in its error; null means there is no EVM network at all.
  return evmChains.find(({ slug }) => chainStateMap[slug]?.active) ?? evmChains[0] ?? null;
}

async function sign(request: QrRequest, networkKey: string, password: string): Promise<string> {
  const { senderAddress: address, dataToSign, type } = request;
  if (request.isEthereumStructure) {
    const chainId = request.type === 'transaction' ? request.evmChainId : undefined;
    return (await qrSignEvm({ address, password, message: dataToSign, type, chainId })).signature;
  }
  // The slice below drops "0x", and for messages one more byte: "0x01ab…" becomes "ab…" for a
  // message and "01ab…" for a transaction.
  const { signature } = await qrSignSubstrate({ address, data: dataToSign, savePass: false, password, networkKey });
  // The byte that names the kind of signature belongs to transactions only.
  return signature.slice(type === 'message' ? 4 : 2);
}

async function parse(request: QrRequest, networkKey: string): Promise<SignedRequest['parsedTx']> {
  if (request.type === 'message') return null;
  // The Substrate parser gets `rawPayload`, since `dataToSign` may be a mere hash that can't be
  // read back.
  return request.isEthereumStructure
    ? parseEVMTransaction(request.dataToSign)
    : parseSubstrateTransaction({ data: request.rawPayload, networkKey });
}

/** Has the engine sign what another wallet asks for. Throws, with a text for the user, when it can't be. */
export async function signRequest(
  request: QrRequest,
  maps: ChainMaps,
  accounts: WalletAccount[],
  password: string,
): Promise<SignedRequest> {
  // These checks come first, so a request that fails them never reaches the engine.
  const network = getNetworkJsonByInfo(maps, request);
  if (!network) throw new Error('Signing Error: network could not be found.');
  if (!maps.chainStateMap[network.slug]?.active)
    throw new Error(`Signing Error: Network ${network.name.replace(' Relay Chain', '')} is not active.`);
  if (!findAccountByAddress(accounts, request.senderAddress))
    throw new Error('Signing Error: sender could not be found.');
  // When either call fails the whole request fails, even if the signature was already made.
  const [signedData, parsedTx] = await Promise.all([
    sign(request, network.slug, password),
    parse(request, network.slug),
  ]);
  return { signedData, parsedTx };
}
