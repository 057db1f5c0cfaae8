import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { packagedLogos } from '@/assets/packagedLogos';
import type { PackagedPicture } from '@/assets/packagedPicture';
import { AssetLogoMap, ChainLogoMap } from '@/chain-registry';
import type { LogoMap } from '@/core/messages/records/chains';

/** A web address, or a picture that ships with the app. */
type Pictures = Record<string, string | PackagedPicture>;

export interface LogoMapsState {
  /** By chain slug. */
  chainLogoMap: Pictures;
  /** By asset slug in lower case. */
  assetLogoMap: Pictures;
}

const {
  default: defaultLogo,
  stellaswap,
  chain_flip_mainnet,
  chain_flip_testnet,
  hydradx_mainnet,
  hydradx_testnet,
} = packagedLogos;
/** Swap providers are looked up among the chains, whatever the engine calls their logos. */
const providerLogos = { stellaswap, chain_flip_mainnet, chain_flip_testnet, hydradx_mainnet, hydradx_testnet };

const initialState: LogoMapsState = {
  chainLogoMap: { ...ChainLogoMap, default: defaultLogo },
  assetLogoMap: { ...AssetLogoMap, default: defaultLogo },
};

const logoMaps = createSlice({
  name: 'logoMaps',
  initialState,
  reducers: {
    updateChainLogoMaps: (state, { payload }: PayloadAction<LogoMap>) => {
      state.chainLogoMap = { ...ChainLogoMap, ...payload, ...providerLogos, default: defaultLogo };
    },
    updateAssetLogoMaps: (state, { payload }: PayloadAction<LogoMap>) => {
      state.assetLogoMap = { ...AssetLogoMap, ...payload, default: defaultLogo };
    },
  },
});

export const { updateChainLogoMaps, updateAssetLogoMaps } = logoMaps.actions;
export default logoMaps.reducer;
