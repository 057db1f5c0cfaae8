/*
 * Imports an EVM account from a seed phrase through `SeedPhraseImport`. The check and the creation
 * get the same type, so a phrase is checked for the very kind that is made.
 */
import { EVM_ACCOUNT_TYPE } from '@/base/constants';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { validateSeedV2 } from '@/core/messages/requests';
import { createAccounts } from '@/services/user/createAccounts';
import { SeedPhraseImport } from './SeedPhraseImport';

export function ImportEvmSeedPhrase() {
  const name = useGetDefaultAccountName(EVM_ACCOUNT_TYPE);
  return (
    <SeedPhraseImport
      checkPhrase={(phrase) => validateSeedV2(phrase, [EVM_ACCOUNT_TYPE])}
      createAccount={(phrase) => createAccounts(name, phrase, [EVM_ACCOUNT_TYPE])}
    />
  );
}
