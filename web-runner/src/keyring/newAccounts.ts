import type { KeyType } from '@/base/records/accounts';
import { addressFromPublicKey, type KeyPair, keyPairFromPhrase } from './keyPairs';
import type { OwnAccount } from './keyring';
import type { SeedPhrase } from './seedPhrase';

/** Makes the account of a key pair. */
export async function accountFromPair(name: string, type: KeyType, pair: KeyPair): Promise<OwnAccount> {
  if (type !== 'bitcoin') return { name, type, address: addressFromPublicKey(type, pair.publicKey), secret: pair };
  const { bitcoinAddresses } = await import('../bitcoin/bitcoin');
  const bitcoin = bitcoinAddresses(pair.secretKey);
  return { name, type, address: bitcoin.mainnet.segwit, bitcoin, secret: pair };
}

export async function accountFromPhrase(name: string, type: KeyType, seed: SeedPhrase): Promise<OwnAccount> {
  const account = await accountFromPair(name, type, keyPairFromPhrase(type, seed));
  return { ...account, secret: { ...account.secret, phrase: seed.phrase + seed.path } };
}
