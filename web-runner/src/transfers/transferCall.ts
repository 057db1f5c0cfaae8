import { BasicTxErrorType } from '@/base/enums/errorTypes';
import {
  _getContractAddressOfToken,
  _isAssetFungibleToken,
  _isNativeToken,
  _isNativeTokenTransferredByEvm,
  _isTokenWasmSmartContract,
} from '@/chain-registry/assets';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { StoredAccount } from '../keyring/account';
import { isEvmForm } from '../keyring/addresses';
import type { Route } from '../substrate/locations';
import type { ChainCall, FamilyName } from '../transactions/family';
import { problem } from '../transactions/problems';

/** In which way a token is sent. Chains with two sides take EVM accounts on the EVM side, where the token is there too. */
export function familyOf(chain: ChainInfo, asset: ChainAsset, account: Pick<StoredAccount, 'address'>): FamilyName {
  if (!_isAssetFungibleToken(asset)) throw problem(BasicTxErrorType.UNSUPPORTED);
  if (chain.bitcoinInfo) return 'bitcoin';
  if (!chain.substrateInfo) return 'evm';
  const hasEvmSide = _isNativeToken(asset)
    ? _isNativeTokenTransferredByEvm(asset)
    : _getContractAddressOfToken(asset) !== '';
  return chain.evmInfo && isEvmForm(account.address) && hasEvmSide ? 'evm' : 'substrate';
}

const word = (value: string | bigint) =>
  (typeof value === 'string' ? value.slice(2).toLowerCase() : value.toString(16)).padStart(64, '0');

/** `transfer(address,uint256)` with its arguments. */
const tokenTransferData = (to: string, amount: bigint) => `0xa9059cbb${word(to)}${word(amount)}`;

/** `safeTransferFrom(address,address,uint256)`: a contract that knows no pieces does not get one. */
export const pieceTransferData = (from: string, to: string, id: bigint) =>
  `0x42842e0e${word(from)}${word(to)}${word(id)}`;

/** The call that brings an amount to an address, for whoever pays out: transfers, swaps, deposits. */
export function transferCall(family: FamilyName, asset: ChainAsset, to: string, amount: bigint): ChainCall {
  if (family === 'bitcoin') return { family, to, value: amount };
  if (family === 'evm') {
    const contract = _getContractAddressOfToken(asset);
    return _isNativeToken(asset)
      ? { family, to, value: amount }
      : { family, to: contract, value: 0n, data: tokenTransferData(to, amount), isTokenMethod: true };
  }
  return {
    family,
    async make(api, sender) {
      const { writeTransfer, sendInkToken } = await import('../substrate/substrateApi');
      return _isTokenWasmSmartContract(asset)
        ? sendInkToken(api, sender, _getContractAddressOfToken(asset), to, amount)
        : writeTransfer(api, asset, to, amount);
    },
  };
}

/** The same to another chain, which only the Substrate side can do. */
export function crossChainCall(route: Route, to: string, amount: bigint): ChainCall {
  return {
    family: 'substrate',
    async make(api, { address }) {
      const { writeCrossChainTransfer, rehearse } = await import('../substrate/substrateApi');
      const extrinsic = writeCrossChainTransfer(api, route, to, amount);
      await rehearse(api, extrinsic, address);
      return extrinsic;
    },
  };
}
