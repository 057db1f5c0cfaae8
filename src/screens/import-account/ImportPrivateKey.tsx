/*
 * Imports an EVM account from a private key, with `SecretImport` as the form. The typed text is
 * first brought into one form with a prefix, and that form is what gets checked and imported. A
 * refusal shows the engine's own reason.
 */
import { EVM_ACCOUNT_TYPE } from '@/base/constants';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { validateMetamaskPrivateKeyV2 } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { createAccounts } from '@/services/user/createAccounts';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { autoFormatPrivateKey, HEX_PREFIX } from './autoFormatPrivateKey';
import { SecretImport } from './SecretImport';

function readPrivateKey(text: string): string {
  const key = autoFormatPrivateKey(text);
  // Empty text becomes a bare '0x', which must count as no key yet. 'c0ffee ' becomes '0xc0ffee'
  // and passes through.
  return key === HEX_PREFIX ? '' : key;
}

export function ImportPrivateKey() {
  const { sizeLG } = useQuilletTheme().qlThemes;
  const name = useGetDefaultAccountName(EVM_ACCOUNT_TYPE);
  return (
    <SecretImport
      title={i18n.header.importByPrivateKey}
      description={i18n.importAccount.importPrivateKeyMessage}
      placeholder={i18n.placeholder.enterPrivateKey}
      inputHeight={6 * sizeLG}
      readSecret={readPrivateKey}
      checkSecret={(key) => validateMetamaskPrivateKeyV2(key, [EVM_ACCOUNT_TYPE])}
      getErrors={(check) => (check.status === 'refused' ? [check.reason] : [])}
      isChecking={({ status }) => status === 'asking'}
      createAccount={(key) => createAccounts(name, key, [EVM_ACCOUNT_TYPE])}
    />
  );
}
