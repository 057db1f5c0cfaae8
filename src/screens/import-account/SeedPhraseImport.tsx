/*
 * Fits `SecretImport` to seed phrases: it sets the texts, trims what is typed and chooses the
 * messages. The button shows activity from the wait before a check until its answer. The calling
 * screen supplies the check, the creation and, if it has one, the choice of types.
 */
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SecretImport, type SecretImportProps } from './SecretImport';
import type { SecretCheck } from './useSecretCheck';

export type SeedPhraseImportProps = Pick<SecretImportProps, 'createAccount' | 'isComplete' | 'renderChoice'> & {
  checkPhrase: SecretImportProps['checkSecret'];
};

/**
 * An untouched field has undefined text and gets no demand to be filled. Just an emptied one does,
 * before the status is looked at.
 */
function getErrors({ status }: SecretCheck, text: string | undefined): string[] {
  if (text === '') return [i18n.warningMessage.requireMessage];
  return status === 'refused' ? [i18n.errorMessage.invalidMnemonicSeed] : [];
}

/** The import of a seed phrase, whatever accounts it is to make. */
export function SeedPhraseImport({ checkPhrase, ...importProps }: SeedPhraseImportProps) {
  const { sizeLG } = useQuilletTheme().qlThemes;
  return (
    <SecretImport
      title={i18n.header.importFromSeedPhrase}
      description={i18n.importAccount.importFromSeedPhraseMessage}
      placeholder={i18n.placeholder.seedPhrase}
      inputHeight={4 * sizeLG}
      readSecret={(text) => text.trim()}
      checkSecret={checkPhrase}
      getErrors={getErrors}
      isChecking={({ status }) => status === 'waiting' || status === 'asking'}
      {...importProps}
    />
  );
}
