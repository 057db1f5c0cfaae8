/*
 * Accepts a network for NFT transfers on one of three grounds: an EVM chain, wasm contracts, or a
 * listed key.
 */
import { SUPPORTED_TRANSFER_SUBSTRATE_CHAIN } from '@/base/constants';
import { ContractType } from '@/base/enums/chain';
import type { NetworkRecord } from './NetworkRecord';

export const isNftTransferSupported = (networkKey: string, network: NetworkRecord): boolean =>
  Boolean(network.isEthereum) ||
  Boolean(network.supportSmartContract?.includes(ContractType.wasm)) ||
  SUPPORTED_TRANSFER_SUBSTRATE_CHAIN.includes(networkKey);
