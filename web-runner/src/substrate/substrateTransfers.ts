import type { ApiPromise } from '@polkadot/api';
import {
  _getTokenOnChainInfo,
  _getXcmAssetMultilocation,
  _isBridgedToken,
  _isNativeToken,
} from '@/chain-registry/assets';
import { _BALANCE_CHAIN_GROUP } from '@/chain-registry/constants';
import type { ChainAsset } from '@/chain-registry/types';
import type { Extrinsic } from '../transactions/family';
import type { Terms } from '../transactions/funds';

/** The module that keeps a token, and the token's name in it. */
type Place =
  | { kind: 'coin' }
  | { kind: 'assets'; module: 'assets' | 'foreignAssets'; id: unknown }
  | { kind: 'tokens'; id: unknown };

const { kintsugi, bifrost, centrifuge } = _BALANCE_CHAIN_GROUP;
const tokenModuleChains: readonly string[] = [...kintsugi, ...bifrost, ...centrifuge];

export function findPlace(asset: ChainAsset): Place {
  const { originChain: chain, metadata } = asset;
  if (_isNativeToken(asset) && !kintsugi.includes(chain)) return { kind: 'coin' };
  if (_isBridgedToken(asset)) return { kind: 'assets', module: 'foreignAssets', id: _getXcmAssetMultilocation(asset) };
  if (metadata?.assetId && !tokenModuleChains.includes(chain))
    return { kind: 'assets', module: 'assets', id: metadata.assetId };
  return { kind: 'tokens', id: _getTokenOnChainInfo(asset) ?? metadata?.assetId };
}

const NOT_SUPPORTED = 'This feature is not available with this token';

/** Always an exact amount: the sender's account stays. */
export function writeTransfer({ tx }: ApiPromise, asset: ChainAsset, to: string, amount: bigint): Extrinsic {
  const place = findPlace(asset);
  if (place.kind === 'coin') return tx.balances.transferKeepAlive(to, amount);
  if (place.kind === 'assets') {
    const transfer = tx[place.module]?.transferKeepAlive;
    if (transfer) return transfer(place.id as never, to, amount);
  } else {
    const keepAlive = (tx.tokens ?? tx.ormlTokens)?.transferKeepAlive;
    if (keepAlive) return keepAlive(to, place.id, amount);
    if (tx.currencies?.transfer) return tx.currencies.transfer(to, place.id, amount);
  }
  throw new Error(NOT_SUPPORTED);
}

/** An exact amount, too, and it may be the last: nothing of the token has to stay with the sender. */
export function makeLastTransfer({ tx }: ApiPromise, asset: ChainAsset, to: string, amount: bigint): Extrinsic {
  const place = findPlace(asset);
  const transfer = place.kind === 'assets' && tx[place.module]?.transfer;
  if (!transfer) throw new Error(NOT_SUPPORTED);
  return transfer(place.id as never, to, amount);
}

interface AssetDetails {
  isSome: boolean;
  unwrap: () => { minBalance: { toBigInt: () => bigint }; isSufficient: { isTrue: boolean } };
}

export async function readTerms({ consts, query }: ApiPromise, asset: ChainAsset): Promise<Terms> {
  const coinMinimum = BigInt(consts.balances?.existentialDeposit?.toString() ?? 0);
  const place = findPlace(asset);
  if (place.kind === 'coin') return { coinMinimum, tokenMinimum: coinMinimum, needsAccount: false };
  if (place.kind === 'tokens') return { coinMinimum, tokenMinimum: BigInt(asset.minAmount ?? 0), needsAccount: false };
  const details = (await query[place.module]?.asset?.(place.id)) as unknown as AssetDetails | undefined;
  if (!details?.isSome) throw new Error(NOT_SUPPORTED);
  const { minBalance, isSufficient } = details.unwrap();
  return { coinMinimum, tokenMinimum: minBalance.toBigInt(), needsAccount: !isSufficient.isTrue };
}
