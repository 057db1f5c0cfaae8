import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { OutScript, SigHash, type Transaction } from '@scure/btc-signer';
import { equalBytes, hash160 } from '@scure/btc-signer/utils.js';

/** An output that an input spends. */
export interface Coin {
  script: Uint8Array;
  amount: bigint;
}

const verifyEcdsa = (signature: Uint8Array, digest: Uint8Array, publicKey: Uint8Array) =>
  secp256k1.verify(signature.subarray(0, -1), digest, publicKey, { prehash: false, format: 'der' });

/** A legacy unlocking script of one signature and one key: each is led by its length. */
function readPushes(script: Uint8Array): Uint8Array[] {
  const pushes: Uint8Array[] = [];
  for (let at = 0; at < script.length; at += 1 + (script[at] ?? 0))
    pushes.push(script.subarray(at + 1, at + 1 + (script[at] ?? 0)));
  return pushes;
}

/** Whether an input may spend its coin: the owner's key and signature for the three kinds of address of the wallet. */
export function maySpend(transaction: Transaction, index: number, coins: Coin[]): boolean {
  const coin = coins[index];
  if (!coin) return false;
  const { script, amount } = coin;
  const { finalScriptWitness, finalScriptSig } = transaction.getInput(index);
  const output = OutScript.decode(script);

  if (output.type === 'tr') {
    const signature = finalScriptWitness?.[0];
    if (!signature) return false;
    const type = signature.length === 65 ? (signature[64] ?? SigHash.DEFAULT) : SigHash.DEFAULT;
    const scripts = coins.map((spent) => spent.script);
    const amounts = coins.map((spent) => spent.amount);
    const digest = transaction.preimageWitnessV1(index, scripts, type, amounts);
    return schnorr.verify(signature.subarray(0, 64), digest, output.pubkey);
  }

  if (output.type !== 'wpkh' && output.type !== 'pkh') return false;
  const [signature, publicKey] =
    output.type === 'wpkh' ? (finalScriptWitness ?? []) : readPushes(finalScriptSig ?? new Uint8Array());
  if (!signature || !publicKey || !equalBytes(hash160(publicKey), output.hash)) return false;
  const lockingScript = OutScript.encode({ type: 'pkh', hash: output.hash });
  const digest =
    output.type === 'wpkh'
      ? transaction.preimageWitnessV0(index, lockingScript, SigHash.ALL, amount)
      : transaction['preimageLegacy'](index, lockingScript, SigHash.ALL);
  return verifyEcdsa(signature, digest, publicKey);
}
