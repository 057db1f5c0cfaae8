import type { KeyType } from '@/base/records/accounts';
import { createAccountSuriV2, createBTCAccount } from '@/core/messages/requests';
import { reportBitcoinAccount, reportEvmAccount } from './reportNewAccount';

/** Makes the accounts of a phrase or key, and reports them to the user service. */
export async function createAccounts(name: string, secret: string, types: KeyType[]): Promise<void> {
  const { ethereum } = await createAccountSuriV2({ name, suri: secret, isAllowed: true, types });
  reportEvmAccount(ethereum);
}

export async function createBitcoinAccount(name: string, phrase: string): Promise<void> {
  const { addressMap } = await createBTCAccount(name, phrase);
  reportBitcoinAccount(addressMap);
}
