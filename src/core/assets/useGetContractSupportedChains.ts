import { _isChainSupportEvmNft, _isChainSupportWasmNft } from '@/chain-registry/chains';
import { _ChainStatus, type ChainInfo, type ChainInfoMap } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

const hasNftContracts = (chain: ChainInfo) => _isChainSupportEvmNft(chain) || _isChainSupportWasmNft(chain);

export const getContractSupportedChains = (chainInfoMap: ChainInfoMap): ChainInfoMap =>
  Object.fromEntries(
    Object.entries(chainInfoMap).filter(
      ([, chain]) => chain.chainStatus === _ChainStatus.ACTIVE && hasNftContracts(chain),
    ),
  );

/** The chains on which token and NFT contracts can be imported, by slug. The whitelist doesn't limit them. */
export const useGetContractSupportedChains = (): ChainInfoMap =>
  getContractSupportedChains(useAppSelector(({ chainStore }) => chainStore.chainInfoMap));
