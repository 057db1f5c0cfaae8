import { AccountExternalErrorCode } from '@/base/enums/errorTypes';
import type { KeyType } from '@/base/records/accounts';
import type { AccountExternalError, CreateAccountExternalRequest } from '@/core/messages/records/accounts';
import type { AreaHandlers } from '../transport/call';
import { findAccount, shownAddress } from './account';
import { readAddress } from './addresses';
import { type CheckedBackupFile, openBackupFile, openBatchBackupFile, readBackupFile } from './backupFile';
import { deriveNext } from './derivation';
import { keyPairFromEvmSecret, matchKeys } from './keyPairs';
import type { Keyring, OwnAccount } from './keyring';
import { accountFromPair, accountFromPhrase } from './newAccounts';
import { createSeedPhrase, readSeedPhrase } from './seedPhrase';

const isPrivateKey = (suri: string) => suri.trim().startsWith('0x');

/** Lets other messages be answered between two pieces of long work. */
const pause = () => new Promise((resolve) => setTimeout(resolve));

export function createNewAccountHandlers(keyring: Keyring) {
  async function fromPhrase(name: string, text: string, types: readonly KeyType[]) {
    keyring.mustBeOpen();
    const seed = readSeedPhrase(text, types);
    const accounts = await Promise.all(types.map((type) => accountFromPhrase(name, type, seed)));
    await keyring.addOwn(accounts);
    return Object.fromEntries(accounts.map((account) => [account.type, shownAddress(account, keyring.bitcoinNetwork)]));
  }

  async function fromBackupFile(file: CheckedBackupFile, password: string, name?: string): Promise<OwnAccount> {
    const account = await accountFromPair(name ?? file.meta.name ?? '', file.type, openBackupFile(file, password));
    // The key type is outside the enciphered part: with another one, the key opens another account.
    if (account.address !== file.address) throw new Error('The backup file is damaged');
    return account;
  }

  /** Returns the address as the wallet stores it, or the reason against it. */
  function checkExternal(request: CreateAccountExternalRequest): string | AccountExternalError {
    const address = readAddress(request.address ?? '');
    if (!address || address.startsWith('0x') !== request.isEthereum) {
      return { message: 'This is not a valid address', code: AccountExternalErrorCode.INVALID_ADDRESS };
    }
    if (findAccount(keyring.accounts.get(), address)) {
      return { message: 'The wallet already has this account', code: AccountExternalErrorCode.KEYRING_ERROR };
    }
    return address;
  }

  return {
    'pri(accounts.create.suriV2)': async ({ name, suri, types }) => {
      if (!isPrivateKey(suri)) return fromPhrase(name, suri, types);
      keyring.mustBeOpen();
      if (types.join() !== 'ethereum') throw new Error('A private key makes an EVM account only');
      const account = await accountFromPair(name, 'ethereum', keyPairFromEvmSecret(suri));
      await keyring.addOwn([account]);
      return { ethereum: account.address };
    },

    'pri(accounts.create.substrate.silent)': ({ name, types }) => fromPhrase(name, createSeedPhrase(), types),

    'pri(accounts.create.btc)': async ({ name, seed }) => {
      keyring.mustBeOpen();
      const account = await accountFromPhrase(name, 'bitcoin', readSeedPhrase(seed, ['bitcoin']));
      await keyring.addOwn([account]);
      const { legacy, segwit, taproot } = account.bitcoin![keyring.bitcoinNetwork];
      return { addressMap: { btc_legacy: legacy, btc_segwit: segwit, btc_taproot: taproot } };
    },

    'pri(accounts.create.withSecret)': async ({ name, publicKey, secretKey }) => {
      try {
        keyring.mustBeOpen();
        const found = matchKeys(publicKey, secretKey);
        if (!found) throw new Error('The keys do not belong together');
        await keyring.addOwn([await accountFromPair(name, found.type, found.pair)]);
        return { success: true, errors: [] };
      } catch (error) {
        return { success: false, errors: [{ message: (error as Error).message }] };
      }
    },

    'pri(accounts.create.externalV2)': async (request) => {
      const address = checkExternal(request);
      if (typeof address !== 'string') return [address];
      const { name, genesisHash, isEthereum, isReadOnly } = request;
      await keyring.addExternal(
        {
          name,
          address,
          type: isEthereum ? 'ethereum' : 'sr25519',
          ...(genesisHash ? { genesisHash } : {}),
        },
        isReadOnly,
      );
      return [];
    },

    'pri(derivation.createV3)': async ({ address }) => {
      const parent = keyring.find(address);
      const isKnown = (child: string) => findAccount(keyring.accounts.get(), child) !== undefined;
      await keyring.addOwn([deriveNext(parent, keyring.secretOf(address), isKnown)]);
      return true;
    },

    'pri(json.account.info)': (file) => {
      const { address, meta } = readBackupFile(file);
      return { address, name: meta.name ?? '', genesisHash: meta.genesisHash ?? '' };
    },

    'pri(json.restoreV2)': async ({ file, password }) => {
      keyring.mustBeOpen();
      await keyring.addOwn([await fromBackupFile(readBackupFile(file), password)]);
      return true;
    },

    'pri(json.batchRestoreV2)': async ({ file, password, accountsInfo }) => {
      keyring.mustBeOpen();
      // The app takes the names from the file, where they can be anything.
      const named = accountsInfo.filter(({ name }) => typeof name === 'string');
      const names = new Map(named.map(({ address, name }) => [readAddress(address) ?? address, name]));
      const accounts: OwnAccount[] = [];
      for (const single of openBatchBackupFile(file, password)) {
        await pause();
        accounts.push(await fromBackupFile(single, password, names.get(single.address)));
      }
      await keyring.addOwn(accounts);
      return true;
    },
  } satisfies Partial<AreaHandlers>;
}
