import type { AreaHandlers } from '../transport/call';
import { keyPairFromEvmSecret, matchKeys } from './keyPairs';
import { createSeedPhrase, readSeedPhrase } from './seedPhrase';

/** These need no keyring and store nothing. */
export const seedHandlers = {
  'pri(seed.createV2)': () => ({ seed: createSeedPhrase() }),
  'pri(seed.validateV2)': ({ suri, types }) => {
    readSeedPhrase(suri, types);
    return true;
  },
  'pri(seed.btc)': () => ({ seed: createSeedPhrase() }),
  'pri(seed.btcValid)': ({ suri }) => {
    readSeedPhrase(suri, ['bitcoin']);
    return true;
  },
  'pri(privateKey.validateV2)': ({ suri }) => {
    keyPairFromEvmSecret(suri);
    return true;
  },
  'pri(accounts.checkPublicAndSecretKey)': ({ publicKey, secretKey }) => {
    const found = matchKeys(publicKey, secretKey);
    return { isValid: found !== null, isEthereum: found?.type === 'ethereum' };
  },
} satisfies Partial<AreaHandlers>;
