import { BasicTxErrorType, TransferTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicType } from '@/base/enums/transaction';
import { within } from '@/base/within';
import { _isNativeToken } from '@/chain-registry/assets';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { AmountData } from '@/core/messages/records/balances';
import type {
  MaxTransferableRequest,
  TransactionResponse,
  TransferRequest,
} from '@/core/messages/records/transactions';
import type { Amounts } from '../balances/holdings';
import { addressesOn } from '../balances/holdings';
import { readBalance } from '../balances/readBalance';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import type { StoredAccount } from '../keyring/account';
import { canonicalAddress, isEvmForm, readAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { exactAmount } from '../transactions/exactAmount';
import type { FamilyName } from '../transactions/family';
import { Problem, problem, toResponse } from '../transactions/problems';
import type { Transactions } from '../transactions/transactions';
import { checkFunds, type Funds, mostOf } from './funds';
import { familyOf, transferCall } from './transferCall';

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  transactions: Transactions;
}

/** Who sends what. */
interface Source {
  account: StoredAccount;
  chain: ChainInfo;
  asset: ChainAsset;
  coin: ChainAsset;
  family: FamilyName;
}

/** Smaller outputs are not passed on by Bitcoin nodes. */
const BITCOIN_MINIMUM = 546n;
const TIME_LIMIT = 20_000;

const smaller = (one: bigint, other: bigint) => (one < other ? one : other);

/** A positive whole number. */
export function readAmount(text: string): bigint {
  if (!/^\d+$/.test(text)) throw new Problem('Amount is invalid');
  const amount = BigInt(text);
  if (amount === 0n) throw new Problem('Amount must be greater than 0');
  return amount;
}

export function createTransfers({ keyring, networks, connections, transactions }: Areas) {
  function findSource(from: string, chainSlug: string, token: string): Source {
    const maps = networks().maps.get();
    const chain = maps.chainInfoMap[chainSlug];
    const asset = maps.assetRegistry[token];
    const coin = findNativeToken(maps, chainSlug);
    if (!chain || !coin || asset?.originChain !== chainSlug) throw problem(TransferTxErrorType.INVALID_TOKEN);
    const account = keyring.find(from);
    if (addressesOn(chain, account).length === 0) throw new Problem('This account cannot be used on this network');
    return { account, chain, asset, coin, family: familyOf(chain, asset, account) };
  }

  async function checkRecipient({ chain, family }: Source, to: string): Promise<void> {
    const address = readAddress(to);
    const { isAddressOn } = family === 'bitcoin' ? await import('../bitcoin/bitcoin') : { isAddressOn: () => false };
    const fits =
      family === 'bitcoin'
        ? isAddressOn(chain.isTestnet ? 'testnet' : 'mainnet', to)
        : address !== null && isEvmForm(address) === Boolean(chain.evmInfo);
    if (!fits) throw new Problem('Invalid recipient');
  }

  /** What the account has and must keep; asked all at once. */
  async function readFunds(source: Source): Promise<Omit<Funds, 'amount' | 'fee'> & { needsAccount: boolean }> {
    const { account, chain, asset, coin, family } = source;
    const link = await connections().use(chain.slug);
    const read = (each: ChainAsset) => readBalance(link, chain, each, addressesOn(chain, account));
    const readAllTerms = async () => {
      if (family !== 'substrate' || link.kind !== 'substrate')
        return { coinMinimum: 0n, tokenMinimum: 0n, needsAccount: false };
      const api = await link.api();
      return (await import('../substrate/substrateApi')).readTerms(api, asset);
    };
    const coinAmounts = read(coin);
    const [inCoin, inToken, terms] = await Promise.all([
      coinAmounts,
      asset.slug === coin.slug ? coinAmounts : read(asset),
      readAllTerms(),
    ]);
    return { ...terms, coin: inCoin, token: inToken };
  }

  /** Coins that the recipient's account could not keep would be lost. */
  async function checkArrival(source: Source, to: string, amount: bigint, minimum: bigint, needsAccount: boolean) {
    const { chain, asset, coin, family } = source;
    const least: AmountData = { value: '', symbol: asset.symbol, decimals: asset.decimals ?? 0 };
    const refuse = (lacking: bigint) => {
      throw new Problem(`You must transfer at least ${exactAmount({ ...least, value: lacking.toString() })}`);
    };
    if (family === 'bitcoin' && amount < BITCOIN_MINIMUM) refuse(BITCOIN_MINIMUM);
    if (family !== 'substrate') return;
    const link = await connections().use(chain.slug);
    const whole = async (each: ChainAsset) => {
      const { free, locked }: Amounts = await readBalance(link, chain, each, [canonicalAddress(to)]);
      return free + locked;
    };
    if (amount < minimum) {
      const held = await whole(asset);
      if (held + amount < minimum) refuse(minimum - held);
    }
    if (needsAccount && (await whole(coin)) === 0n)
      throw new Problem(`The recipient needs some ${coin.symbol} first to receive ${asset.symbol}`);
  }

  /** The most that can be sent. While the recipient isn't known the dearest kind is counted. */
  async function findMost(source: Source, to?: string): Promise<bigint> {
    const { account, chain, asset, coin, family } = source;
    const isCoin = asset.slug === coin.slug;
    const readFee = async () => {
      if (!isCoin) return 0n; // it is paid in another coin
      const call =
        family === 'bitcoin'
          ? ({ family, to: to ?? '', value: 'all' } as const)
          : transferCall(family, asset, to ?? account.address, family === 'evm' ? 0n : 10n ** 18n);
      return transactions.readFee({ chain: chain.slug, from: account.address, call });
    };
    const [funds, fee] = await Promise.all([readFunds(source), readFee()]);
    return mostOf({ ...funds, fee });
  }

  async function transfer(request: TransferRequest): Promise<TransactionResponse> {
    const { from, to, tokenSlug, transferAll, networkKey } = request;
    const asked = readAmount(request.value);
    const source = findSource(from, networkKey, tokenSlug);
    const { account, asset, family } = source;
    await checkRecipient(source, to);
    // Never more than the user has seen, and less when the fee has risen since.
    const amount = transferAll ? smaller(asked, await within(TIME_LIMIT, findMost(source, to))) : asked;
    if (amount === 0n) throw problem(BasicTxErrorType.NOT_ENOUGH_BALANCE);

    const recipient = canonicalAddress(to);
    const { symbol, decimals } = asset;
    return transactions.submit({
      chain: networkKey,
      from: account.address,
      extrinsicType: _isNativeToken(asset) ? ExtrinsicType.TRANSFER_BALANCE : ExtrinsicType.TRANSFER_TOKEN,
      data: { from, to, value: amount.toString(), tokenSlug, transferAll },
      call: transferCall(family, asset, to, amount),
      history: { to, amount: { value: amount.toString(), symbol, decimals: decimals ?? 0 } },
      sameAs: [[recipient, tokenSlug, request.value], ...(transferAll ? [[recipient, tokenSlug, 'all']] : [])],
      async check(fee) {
        const { needsAccount, ...funds } = await readFunds(source);
        // Without the amount itself the network may refuse to tell its fee.
        if (amount > funds.token.free) throw problem(BasicTxErrorType.NOT_ENOUGH_BALANCE);
        const [estimateFee] = await Promise.all([
          fee,
          checkArrival(source, to, amount, funds.tokenMinimum, needsAccount),
        ]);
        checkFunds({ ...funds, amount, fee: estimateFee });
      },
    });
  }

  return {
    transfer: (request: TransferRequest) => transfer(request).catch(toResponse),

    async readMost({ address, networkKey, token }: MaxTransferableRequest): Promise<{ value: string }> {
      const most = await within(TIME_LIMIT, findMost(findSource(address, networkKey, token)));
      return { value: most.toString() };
    },
  };
}

export type Transfers = ReturnType<typeof createTransfers>;
