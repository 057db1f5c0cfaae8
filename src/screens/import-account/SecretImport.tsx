/*
 * Shows the form that the import screens share: a field for a secret, an optional choice below it
 * and a button. Typed text goes through `readSecret`, the result is checked by `useSecretCheck`,
 * and only an accepted secret can be submitted. Submitting passes through the unlock step, then
 * creates the account and goes home. A failure stays on the screen with its reason, and the text
 * is kept for another attempt.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { FileArrowDownIcon, XIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type TextInputInstance } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SecretTextarea } from '@/components/password/SecretTextarea';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { useSecretCheck, type SecretCheck } from './useSecretCheck';

/** In ms: the screen has slid in by then. */
const FOCUS_DELAY = 400;

export interface SecretImportProps {
  title: string;
  description: string;
  placeholder: string;
  inputHeight: number;
  /** The phrase or key that the typed text means; empty when there is none yet. */
  readSecret: (text: string) => string;
  /** Rejects what the engine can't make an account of. */
  checkSecret: (secret: string) => Promise<unknown>;
  /** What to say below the field. `text` is undefined until something was typed. */
  getErrors: (check: SecretCheck, text: string | undefined) => string[];
  /** Whether the button shows that the text is being checked. */
  isChecking: (check: SecretCheck) => boolean;
  /**
   * Has to reject when no account was made, because the screen goes home as soon as it resolves.
   */
  createAccount: (secret: string) => Promise<void>;
  /** False while a choice below the field is missing. */
  isComplete?: boolean;
  /**
   * Gets whether an import is running, so that the choice can be locked meanwhile.
   */
  renderChoice?: (isImporting: boolean) => ReactNode;
}

/** Makes an account of a secret that the user types. The secret goes to the engine, and nowhere else. */
export function SecretImport({
  title,
  description,
  placeholder,
  inputHeight,
  readSecret,
  checkSecret,
  getErrors,
  isChecking,
  createAccount,
  isComplete = true,
  renderChoice,
}: SecretImportProps) {
  const theme = useQuilletTheme().qlThemes;
  const navigation = useNavigation();
  const goHome = useGoHome();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  const input = useRef<TextInputInstance>(null);
  // Undefined until the first change, which lets `getErrors` tell an untouched field from one that
  // was emptied.
  const [text, setText] = useState<string>();
  const [isImporting, setIsImporting] = useState(false);
  // Kept with the secret it belongs to. The reason disappears when the secret is edited and
  // doesn't get blamed on another one.
  const [refusal, setRefusal] = useState<{ secret: string; reason: string }>();

  // Derived at each render, so the check, the errors and the import all work on the same value.
  const secret = readSecret(text ?? '');
  const check = useSecretCheck(secret, checkSecret);
  const errors = getErrors(check, text);
  // `isImporting` is part of this so that a second press can't create the account twice.
  const canImport = check.status === 'accepted' && isComplete && !isImporting;
  useHandlerHardwareBackPress(isImporting);

  const isFocused = useIsFocused();
  // Runs when the screen gains focus and again after a failed import, since the field can't be
  // edited during one. The cleanup cancels a focus that is still pending when the user leaves or
  // an import starts.
  useEffect(() => {
    if (!isFocused || isImporting) return undefined;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [isFocused, isImporting]);

  const importAccount = async () => {
    setIsImporting(true);
    setRefusal(undefined);
    try {
      await createAccount(secret);
      // `isImporting` stays true after success, so nothing can be pressed while the screen goes
      // away.
      goHome();
    } catch (error) {
      // The secret is the one this import began with, and the field was locked since then.
      setRefusal({ secret, reason: explainError(error as Error) });
      // Unlocks the field, the button and the way back for another attempt.
      setIsImporting(false);
    }
  };
  const submit = () => {
    // The keyboard's return key also ends up here and knows nothing of the disabled button, hence
    // the test. `importAccount` handles its own failures, so the catch is for a rejection around
    // it, which would otherwise go unhandled.
    if (canImport) void afterUnlock(importAccount)()?.catch(() => undefined);
  };

  return (
    <ContainerWithSubHeader
      title={title}
      disabled={isImporting}
      onPressBack={() => navigation.goBack()}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      disableRightButton={isImporting}
      onPressRightIcon={goHome}
    >
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ padding: theme.padding, gap: theme.size }}
        keyboardShouldPersistTaps="handled"
      >
        <Typography.Text style={[styles.description, { color: theme.colorTextLight4 }]}>{description}</Typography.Text>
        <SecretTextarea
          ref={input}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          value={text ?? ''}
          onChangeText={setText}
          onSubmitEditing={submit}
          editable={!isImporting}
          errorMessages={refusal?.secret === secret ? [...errors, refusal.reason] : errors}
          style={{ height: inputHeight }}
        />
        {renderChoice?.(isImporting)}
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button
          block
          icon={getButtonIcon(FileArrowDownIcon)}
          disabled={!canImport}
          loading={isImporting || isChecking(check)}
          onPress={submit}
        >
          {i18n.buttonTitles.importAccount}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  description: { textAlign: 'center' },
  footer: { flexDirection: 'row' },
});
