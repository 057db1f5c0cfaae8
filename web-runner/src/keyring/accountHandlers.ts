/*
 * Answers the app's account requests by passing them to the keyring, which holds all the state.
 * Changes are awaited before true is returned, so an error reaches the caller instead. Both
 * exports fetch the secret with the password given in the request.
 */
import { u8aToHex } from '@polkadot/util';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import { writeBackupFile } from './backupFile';
import { sharedPublicKey } from './keyPairs';
import type { Keyring } from './keyring';

export function createAccountHandlers(keyring: Keyring) {
  return {
    'pri(accounts.subscribeWithCurrentAddress)': feed(keyring.list),
    'pri(currentAccount.saveAddress)': async ({ address }) => {
      await keyring.select(address);
      return true;
    },
    'pri(accounts.edit)': async ({ address, name }) => {
      await keyring.rename(address, name);
      return true;
    },
    'pri(accounts.forget)': async ({ address, lockAfter }) => {
      await keyring.forget(address);
      // Asked for while old accounts are moved to the master password, which needs the open keyring until the last one.
      const isOldLeft = keyring.accounts.get().some(({ key }) => key.kind === 'own');
      // With two old accounts, forgetting the first leaves the keyring open; forgetting the second
      // locks it, if lockAfter is set.
      if (lockAfter && !isOldLeft) keyring.lock();
      return true;
    },
    'pri(accounts.export)': ({ address, password }) => {
      const secret = keyring.secretWithPassword(address, password);
      const { type, name, whenCreated, address: stored } = keyring.find(address);
      // The same password also enciphers the file. For ecdsa and ethereum the writer puts the
      // public key where the stored address would be.
      const file = writeBackupFile(type, secret, password, { address: stored, meta: { name, whenCreated } });
      return { exportedJson: { ...file } };
    },
    'pri(accounts.exportPrivateKey)': ({ address, password }) => {
      const { publicKey, secretKey } = keyring.secretWithPassword(address, password);
      const { type } = keyring.find(address);
      // For ecdsa this gives the hashed public key, the form that matchKeys expects beside the
      // secret.
      return { privateKey: u8aToHex(secretKey), publicKey: u8aToHex(sharedPublicKey(type, publicKey)) };
    },
  } satisfies Partial<AreaHandlers>;
}
