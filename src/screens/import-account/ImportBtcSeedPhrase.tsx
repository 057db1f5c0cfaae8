/*
 * Imports a Bitcoin account from a seed phrase by giving `SeedPhraseImport` the Bitcoin check and
 * a creating call that already holds the default name.
 */
import { BITCOIN_TYPE } from '@/base/constants';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { validateBTCSeed } from '@/core/messages/requests';
import { createBitcoinAccount } from '@/services/user/createAccounts';
import { SeedPhraseImport } from './SeedPhraseImport';

export function ImportBtcSeedPhrase() {
  const name = useGetDefaultAccountName(BITCOIN_TYPE);
  return (
    <SeedPhraseImport checkPhrase={validateBTCSeed} createAccount={(phrase) => createBitcoinAccount(name, phrase)} />
  );
}
