/*
 * Sends one coin through segwit, taproot and legacy addresses of the same key and back to segwit,
 * using real signatures and the chain's own request handler. On every hop a forged payment, the
 * honest one and two double spends are posted, before and after a block is mined. The answers and
 * the receiver's balance show which of them counted.
 */
import { p2pkh, p2tr, p2wpkh, TEST_NETWORK, Transaction } from '@scure/btc-signer';
import { pubECDSA, pubSchnorr } from '@scure/btc-signer/utils.js';
import type { Reply } from '../http.ts';
import { createBitcoinChain } from './bitcoinChain.ts';

const key = new Uint8Array(32).fill(7);
const addresses = {
  segwit: p2wpkh(pubECDSA(key), TEST_NETWORK),
  taproot: p2tr(pubSchnorr(key), undefined, TEST_NETWORK),
  legacy: p2pkh(pubECDSA(key), TEST_NETWORK),
};

test('a coin goes from one kind of address to the next: by its owner, and once', () => {
  const chain = createBitcoinChain();
  const ask = (method: string, path: string, body?: unknown) =>
    chain.answer({ method, path, body, query: '', headers: {} }) as Reply;
  // Counts mined transactions only, so a payment shows up here after `mine`.
  const balance = (address = '') => {
    const { chain_stats: stats } = ask('GET', `/address/${address}`).body as {
      chain_stats: { funded_txo_sum: number; spent_txo_sum: number };
    };
    return stats.funded_txo_sum - stats.spent_txo_sum;
  };

  chain.fund(addresses.segwit.address ?? '', 100_000n);
  let amount = 100_000n;
  // Ending where it began makes the legacy address spend as well as receive.
  const route = [addresses.segwit, addresses.taproot, addresses.legacy, addresses.segwit];
  for (const [hop, from] of route.slice(0, -1).entries()) {
    const to = route[hop + 1]?.address ?? '';
    const [coin] = ask('GET', `/address/${from.address}/utxo`).body as { txid: string; vout: number }[];
    const source = { txid: coin?.txid ?? '', index: coin?.vout };
    const witnessUtxo = { script: from.script, amount };

    const spend = (value: bigint) => {
      const transaction = new Transaction();
      if (from === addresses.taproot) transaction.addInput({ ...source, witnessUtxo, tapInternalKey: pubSchnorr(key) });
      else if (from === addresses.legacy)
        transaction.addInput({ ...source, nonWitnessUtxo: ask('GET', `/tx/${source.txid}/hex`).body as string });
      else transaction.addInput({ ...source, witnessUtxo });
      transaction.addOutputAddress(to, value, TEST_NETWORK);
      transaction.sign(key);
      transaction.finalize();
      return transaction;
    };
    const honest = spend(amount - 1000n);
    // The signature of one payment does not serve for another.
    const forged = Transaction.fromRaw(honest.unsignedTx);
    // Paying out less raises the fee to 2000, so the fee checks pass and the signature alone is
    // left to cause the refusal.
    forged.updateOutput(0, { amount: amount - 2000n });
    forged.updateInput(0, honest.getInput(0), true);

    expect(ask('POST', '/tx', forged.hex).status).toBe(400);
    expect(ask('POST', '/tx', honest.hex).status).toBe(200);
    // The other spender still waits in the mempool here; once it is mined, the same attempt gets a
    // different refusal.
    expect(ask('POST', '/tx', spend(amount - 3000n).hex).body).toBe('txn-mempool-conflict');
    chain.mine();
    expect(ask('POST', '/tx', spend(amount - 3000n).hex).body).toBe('bad-txns-inputs-missingorspent');
    // The fee of 1000 leaves 99 000, 98 000 and then 97 000. Back at segwit, 197 000 funded less
    // 100 000 spent gives that last amount.
    amount -= 1000n;
    expect(balance(to)).toBe(Number(amount));
  }
});
