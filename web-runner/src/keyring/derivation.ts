import type { StoredAccount } from './account';
import { addressFromPublicKey, deriveKeyPair, EVM_PATH, type KeyPair, keyPairFromPhrase } from './keyPairs';
import type { AccountSecret, OwnAccount } from './keyring';
import { splitSeedPhrase } from './seedPhrase';

/** The pair at a place below the parent. EVM accounts stand side by side on the phrase's path. */
function childPair({ type }: StoredAccount, secret: AccountSecret, index: number): KeyPair {
  if (type === 'bitcoin') throw new Error('No account can be derived from a Bitcoin account');
  if (type !== 'ethereum') return deriveKeyPair(type, secret, `//${index}`);
  if (!secret.phrase) throw new Error('Only an account with its seed phrase can derive another one');
  const { phrase, path } = splitSeedPhrase(secret.phrase);
  return keyPairFromPhrase(type, { phrase, path: (path || `/${EVM_PATH}`).replace(/\d+'?$/, String(index)) });
}

/** The first derived account that the wallet does not have yet. */
export function deriveNext(
  parent: StoredAccount,
  secret: AccountSecret,
  isKnown: (address: string) => boolean,
): OwnAccount {
  for (let index = 0; ; index++) {
    const pair = childPair(parent, secret, index);
    const address = addressFromPublicKey(parent.type as Exclude<StoredAccount['type'], 'bitcoin'>, pair.publicKey);
    if (isKnown(address)) continue;
    const suri = `//${index}`;
    return {
      name: `${parent.name} ${suri}`.trim(),
      type: parent.type,
      address,
      parentAddress: parent.address,
      suri,
      secret: { publicKey: pair.publicKey, secretKey: pair.secretKey },
    };
  }
}
