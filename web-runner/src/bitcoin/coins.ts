import { u8aToHex } from '@polkadot/util';
import { Address, NETWORK, OutScript, selectUTXO, TEST_NETWORK } from '@scure/btc-signer';
import type { BitcoinAddresses, BitcoinAddressesByNetwork } from './addresses';

export type CoinKind = keyof BitcoinAddresses;

/** An output of an earlier transaction that the account can spend. */
export interface Coin {
  txid: string;
  index: number;
  amount: bigint;
  kind: CoinKind;
}

export interface Output {
  address: string;
  amount: bigint;
}

/** What a payment is made of. */
export interface Selection {
  coins: readonly Coin[];
  outputs: readonly Output[];
  fee: bigint;
  /** Satoshi for each virtual byte. */
  rate: bigint;
}

export const networkForms = { mainnet: NETWORK, testnet: TEST_NETWORK };
export const coinId = ({ txid, index }: Pick<Coin, 'txid' | 'index'>) => `${txid}:${index}`;

/** Nodes do not pass on anything that pays less. */
const LOWEST_FEE = 250n;
const sum = (coins: readonly Coin[]) => coins.reduce((total, { amount }) => total + amount, 0n);
/** The script of the longest kind of address. */
const longestScript = Uint8Array.of(0x51, 0x20, ...new Uint8Array(32));

interface Wish {
  coins: readonly Coin[];
  /** Empty while there is no recipient: the longest kind of address is counted. */
  to: string;
  amount: bigint | 'all';
  rate: bigint;
  own: BitcoinAddresses;
  network: keyof BitcoinAddressesByNetwork;
  /** A coin that has to be among those that are spent. */
  required?: Coin;
}

/**
 * Chooses coins for a payment, and what comes back to the account's segwit address; null when they don't suffice. With
 * "all" it only returns the fee for every coin.
 */
export function selectCoins(wish: Wish): Selection | null {
  const { coins, to, amount, rate, own, network, required } = wish;
  const form = networkForms[network];
  const total = sum(coins);
  const scripts = new Map(
    Object.entries(own).map(([kind, address]) => [kind, OutScript.encode(Address(form).decode(address))]),
  );
  const toInput = (coin: Coin) => {
    const script = scripts.get(coin.kind) ?? longestScript;
    return {
      txid: coin.txid,
      index: coin.index,
      witnessUtxo: { script, amount: coin.amount },
      ...(coin.kind === 'taproot' && { tapInternalKey: script.slice(2) }),
    };
  };
  const script = to === '' ? longestScript : OutScript.encode(Address(form).decode(to));
  // Only sizes count here: the parents of legacy coins and the true taproot key are looked for when it comes to signing.
  const found = selectUTXO(
    coins.filter((coin) => coin !== required).map(toInput),
    [{ script, amount: amount === 'all' ? 1n : amount }],
    amount === 'all' ? 'all' : 'default',
    {
      changeAddress: own.segwit,
      feePerByte: rate,
      bip69: true,
      createTx: false,
      network: form,
      disableScriptCheck: true,
      allowUnknownOutputs: true,
      allowLegacyWitnessUtxo: true,
      ...(required && { requiredInputs: [toInput(required)] }),
      ...(amount === 'all' && { dust: total }), // nothing is to come back
    },
  );
  // What everything costs is at most everything.
  const nothingLeft = { coins, outputs: [], fee: total, rate };
  if (!found) return amount === 'all' ? nothingLeft : null;

  const ids = new Set(found.inputs.map(({ txid, index }) => `${u8aToHex(txid, -1, false)}:${index}`));
  const spent = coins.filter((coin) => ids.has(coinId(coin)));
  const size = BigInt(Math.ceil(found.weight / 4));
  const fee = (amount === 'all' ? undefined : found.fee) ?? size * rate;
  if (fee < LOWEST_FEE) return selectCoins({ ...wish, rate: LOWEST_FEE / size + 1n });
  // Coins that are worth less than it costs to spend them can't go either.
  const lost = total - sum(spent) + fee;
  if (amount === 'all') return lost < total ? { ...nothingLeft, fee: lost } : nothingLeft;
  const outputs = found.outputs.map((output) => ({
    address: 'address' in output ? output.address : to,
    amount: output.amount,
  }));
  return { coins: spent, outputs, fee, rate };
}
