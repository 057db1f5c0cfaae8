import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { _isNativeToken } from '@/chain-registry/assets';
import { _AssetRefPath } from '@/chain-registry/types';
import type {
  CrossChainTransferRequest,
  MaxTransferableRequest,
  TransactionResponse,
  TransferRequest,
  TypedTxData,
} from '@/core/messages/records/transactions';
import type { Networks } from '../chains/networks';
import { canonicalAddress } from '../keyring/addresses';
import type { Route } from '../substrate/locations';
import type { ChainCall } from '../transactions/family';
import { mostOf, type Terms } from '../transactions/funds';
import { inTime, problem, toResponse } from '../transactions/problems';
import { checkRecipientAddress, type PaymentSource, type Sources, tooLittle } from '../transactions/sources';
import type { Order, Transactions } from '../transactions/transactions';
import { canGoHome, orderContractCall, orderWayHome } from './bridgeOrders';
import { readAmount } from './readAmount';
import { crossChainCall, familyOf, transferCall } from './transferCall';

interface Areas {
  networks: () => Networks;
  sources: Sources;
  transactions: Transactions;
}

/** What a screen has asked for, on one chain or across two. */
interface Wish {
  source: PaymentSource;
  to: string;
  /** As typed. */
  value: string;
  /** Everything that can go, though never more than `value`. */
  transferAll: boolean;
  makeCall: (to: string, amount: bigint) => ChainCall;
  describe: (amount: bigint) => TypedTxData;
  info?: Order['info'];
  checkArrival: (amount: bigint, terms: Terms) => Promise<void>;
}

export function createTransfers({ networks, sources, transactions }: Areas) {
  /** The most that can be sent. While the recipient isn't known the dearest kind is counted. */
  async function findMost(source: PaymentSource, makeCall: Wish['makeCall'], to?: string): Promise<bigint> {
    const { account, chain, asset, coin } = source;
    const readFee = async () => {
      if (asset.slug !== coin.slug) return 0n; // it is paid in another coin
      const call: ChainCall = chain.bitcoinInfo
        ? { family: 'bitcoin', to: to ?? '', value: 'all' }
        : makeCall(to ?? account.address, chain.substrateInfo ? 10n ** 18n : 0n);
      return transactions.readFee({ chain: chain.slug, from: account.address, call });
    };
    const [funds, fee] = await Promise.all([sources.readFunds(source), readFee()]);
    return mostOf({ ...funds, fee });
  }

  async function send(requestId: string, wish: Wish): Promise<TransactionResponse> {
    const { source, to, value, transferAll, makeCall, describe, info, checkArrival } = wish;
    const { account, chain, asset } = source;
    const asked = readAmount(value);
    // The fee may have risen since the user has seen the most that can go.
    const most = transferAll ? await inTime(findMost(source, makeCall, to)) : asked;
    const amount = most < asked ? most : asked;
    if (amount === 0n) throw problem(BasicTxErrorType.NOT_ENOUGH_BALANCE);

    return transactions.submit(requestId, {
      ...describe(amount),
      chain: chain.slug,
      from: account.address,
      call: makeCall(to, amount),
      spends: { token: asset.slug, amount },
      to,
      info,
      sameAs: [value, ...(transferAll ? ['all'] : [])].map((each) => [
        canonicalAddress(to),
        asset.slug,
        each,
        ...(info ? [info] : []), // the way to another chain
      ]),
      check: (terms) => checkArrival(amount, terms),
    });
  }

  async function transfer(requestId: string, request: TransferRequest): Promise<TransactionResponse> {
    const { from, to, tokenSlug, value, transferAll, networkKey } = request;
    const source = sources.find(from, networkKey, tokenSlug);
    const { account, chain, asset } = source;
    if (to === '' && canGoHome(source)) return transactions.submit(requestId, orderWayHome(source, request, sources));
    await checkRecipientAddress(chain, to);
    if (request.customContract)
      return transactions.submit(requestId, await orderContractCall(source, request, request.customContract));
    const family = familyOf(chain, asset, account);
    return send(requestId, {
      source,
      to,
      value,
      transferAll,
      makeCall: (recipient, amount) => transferCall(family, asset, recipient, amount),
      describe: (amount) => ({
        extrinsicType: _isNativeToken(asset) ? ExtrinsicType.TRANSFER_BALANCE : ExtrinsicType.TRANSFER_TOKEN,
        data: { from, to, value: amount.toString(), tokenSlug, transferAll },
      }),
      checkArrival: (amount, terms) => sources.checkArrival(source, to, amount, terms),
    });
  }

  /** The way of a token to another chain, if the lists have one. */
  function findRoute({ chain, asset }: PaymentSource, destination: string): Route {
    const { chainInfoMap, assetRegistry } = networks().maps.get();
    const reference = Object.values(networks().references.get()).find(
      ({ srcAsset, destChain, path }) =>
        srcAsset === asset.slug && destChain === destination && path === _AssetRefPath.XCM,
    );
    const [destAsset, destChain] = [assetRegistry[reference?.destAsset ?? ''], chainInfoMap[destination]];
    if (!destAsset || !destChain || !chain.substrateInfo) throw problem(BasicTxErrorType.UNSUPPORTED);
    return { asset, destAsset, chain, destChain };
  }

  async function transferAcross(requestId: string, request: CrossChainTransferRequest): Promise<TransactionResponse> {
    const { from, to, tokenSlug, value, transferAll, originNetworkKey, destinationNetworkKey } = request;
    const source = sources.find(from, originNetworkKey, tokenSlug);
    const route = findRoute(source, destinationNetworkKey);
    await checkRecipientAddress(route.destChain, to);
    return send(requestId, {
      source,
      to,
      value,
      transferAll,
      makeCall: (recipient, amount) => crossChainCall(route, recipient, amount),
      describe: (amount) => ({
        extrinsicType: ExtrinsicType.TRANSFER_XCM,
        data: { from, to, value: amount.toString(), tokenSlug, transferAll, destinationNetworkKey },
      }),
      info: { originalChain: originNetworkKey, destinationChain: destinationNetworkKey },
      async checkArrival(amount) {
        const least = BigInt(route.destAsset.minAmount ?? 0) + (await sources.readArrivalFee(route, to, amount));
        if (amount <= least) throw tooLittle(source.asset, least + 1n);
      },
    });
  }

  return {
    findRoute,
    transfer: (requestId: string, request: TransferRequest) => transfer(requestId, request).catch(toResponse),
    transferAcross: (requestId: string, request: CrossChainTransferRequest) =>
      transferAcross(requestId, request).catch(toResponse),

    async readMost(request: MaxTransferableRequest): Promise<{ value: string }> {
      const { address, networkKey, token, isXcmTransfer, destChain } = request;
      const source = sources.find(address, networkKey, token);
      const { account, chain, asset } = source;
      const route = isXcmTransfer ? findRoute(source, destChain) : null;
      const makeCall: Wish['makeCall'] = (to, amount) =>
        route ? crossChainCall(route, to, amount) : transferCall(familyOf(chain, asset, account), asset, to, amount);
      return { value: (await inTime(findMost(source, makeCall))).toString() };
    },
  };
}

export type Transfers = ReturnType<typeof createTransfers>;
