import { TransferTxErrorType } from '@/base/enums/errorTypes';
import { within } from '@/base/within';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { addressesOn } from '../balances/holdings';
import { readBalance } from '../balances/readBalance';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import type { StoredAccount } from '../keyring/account';
import { canonicalAddress, isEvmForm, readAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import type { Route } from '../substrate/locations';
import { amountOf, exactAmount } from './exactAmount';
import type { Funds, Terms } from './funds';
import { Problem, problem } from './problems';

/** An account's token, and the coin in which its chain takes fees. */
export interface PaymentSource {
  account: StoredAccount;
  chain: ChainInfo;
  asset: ChainAsset;
  coin: ChainAsset;
}

export type SourceFunds = Terms & Pick<Funds, 'coin' | 'token'>;

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
}

/** Smaller outputs are not passed on by Bitcoin nodes. */
const BITCOIN_MINIMUM = 546n;
/** In ms. The other chain may be away, which keeps nobody from sending. */
const ARRIVAL_LIMIT = 5_000;

export const noTerms: Terms = { coinMinimum: 0n, tokenMinimum: 0n, needsAccount: false };

/** Looks at the form alone, the checksum included. */
export async function checkRecipientAddress({ bitcoinInfo, isTestnet, evmInfo }: ChainInfo, to: string): Promise<void> {
  let fits: boolean;
  if (bitcoinInfo) {
    const { isAddressOn } = await import('../bitcoin/bitcoin');
    fits = isAddressOn(isTestnet ? 'testnet' : 'mainnet', to);
  } else {
    const address = readAddress(to);
    fits = address !== null && isEvmForm(address) === Boolean(evmInfo);
  }
  if (!fits) throw new Problem('Invalid recipient');
}

/** `least`: what an account has to hold at the very least. */
export const tooLittle = (asset: ChainAsset, least: bigint): Problem =>
  new Problem(`You must transfer at least ${exactAmount(amountOf(asset, least))}`);

/** What transactions have to know of accounts and their chains. */
export function createSources({ keyring, networks, connections }: Areas) {
  return {
    /** Without a token it is about the chain's own coin. */
    find(from: string, chainSlug: string, token?: string): PaymentSource {
      const maps = networks().maps.get();
      const chain = maps.chainInfoMap[chainSlug];
      const coin = findNativeToken(maps, chainSlug);
      const asset = token === undefined ? coin : maps.assetRegistry[token];
      if (!chain || !coin || asset?.originChain !== chainSlug) throw problem(TransferTxErrorType.INVALID_TOKEN);
      const account = keyring.find(from);
      if (addressesOn(chain, account).length === 0) throw new Problem('This account cannot be used on this network');
      return { account, chain, asset, coin };
    },

    /** What the account has and must keep; asked all at once. */
    async readFunds({ account, chain, asset, coin }: PaymentSource): Promise<SourceFunds> {
      const link = await connections().use(chain.slug);
      const read = (each: ChainAsset) => readBalance(link, chain, each, addressesOn(chain, account));
      const readAllTerms = async () => {
        if (link.kind !== 'substrate' || isEvmForm(account.address)) return noTerms;
        const api = await link.api();
        return (await import('../substrate/substrateApi')).readTerms(api, asset);
      };
      const ofCoin = read(coin);
      const [inCoin, inToken, terms] = await Promise.all([
        ofCoin,
        asset.slug === coin.slug ? ofCoin : read(asset),
        readAllTerms(),
      ]);
      return { ...terms, coin: inCoin, token: inToken };
    },

    /** What the other chain keeps of what arrives there; 0 where it doesn't say. */
    async readArrivalFee(route: Route, to: string, amount: bigint): Promise<bigint> {
      const read = async () => {
        const [here, there] = await Promise.all(
          [route.chain, route.destChain].map(({ slug }) => connections().use(slug)),
        );
        if (here?.kind !== 'substrate' || there?.kind !== 'substrate') return 0n;
        const { registry } = await here.api(); // loads what the next script needs
        return (await import('../substrate/substrateApi')).readArrivalFee(registry, there.rpc, route, to, amount);
      };
      return within(ARRIVAL_LIMIT, read()).catch(() => 0n);
    },

    /** Coins that the recipient's account could not keep would be lost. */
    async checkArrival(
      { chain, asset, coin }: Omit<PaymentSource, 'account'>,
      to: string,
      amount: bigint,
      terms: Terms,
    ): Promise<void> {
      if (chain.bitcoinInfo && amount < BITCOIN_MINIMUM) throw tooLittle(asset, BITCOIN_MINIMUM);
      const { tokenMinimum, needsAccount } = terms;
      if (amount >= tokenMinimum && !needsAccount) return;
      const link = await connections().use(chain.slug);
      const readAll = async (each: ChainAsset) => {
        const { free, locked } = await readBalance(link, chain, each, [canonicalAddress(to)]);
        return free + locked;
      };
      const held = amount < tokenMinimum ? await readAll(asset) : 0n;
      if (held + amount < tokenMinimum) throw tooLittle(asset, tokenMinimum - held);
      if (needsAccount && (await readAll(coin)) === 0n)
        throw new Problem(`The recipient needs some ${coin.symbol} first to receive ${asset.symbol}`);
    },
  };
}

export type Sources = ReturnType<typeof createSources>;
