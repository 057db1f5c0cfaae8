/*
 * Imports one seed phrase as accounts of the types that the user picks below the field. The picked
 * types decide the default name and what is created, while the check gets a fixed list whatever is
 * picked.
 */
import { useState } from 'react';
import { BITCOIN_TYPE, EVM_ACCOUNT_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import type { KeyType } from '@/base/records/accounts';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { validateSeedV2 } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { createAccounts } from '@/services/user/createAccounts';
import { SeedPhraseImport } from './SeedPhraseImport';
import { SelectAccountType } from './SelectAccountType';

export function ImportSecretPhrase() {
  // Both types are picked at the start. When the last one is dropped, `isComplete` turns false and
  // the import is blocked until one is picked again.
  const [types, setTypes] = useState<KeyType[]>([SUBSTRATE_ACCOUNT_TYPE, EVM_ACCOUNT_TYPE]);
  const name = useGetDefaultAccountName(types);
  return (
    <SeedPhraseImport
      checkPhrase={(phrase) => validateSeedV2(phrase, [SUBSTRATE_ACCOUNT_TYPE, EVM_ACCOUNT_TYPE, BITCOIN_TYPE])}
      createAccount={(phrase) => createAccounts(name, phrase, types)}
      isComplete={types.length > 0}
      renderChoice={(isImporting) => (
        <SelectAccountType
          title={i18n.importAccount.selectAccountType}
          selectedItems={types}
          setSelectedItems={setTypes}
          disabled={isImporting}
        />
      )}
    />
  );
}
