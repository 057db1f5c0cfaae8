/*
 * Renders the address input for a provider on top of the state from useTypedProvider, with the
 * check's status as a mark on the right. The return key only dismisses the keyboard; the check
 * itself starts on blur.
 */
import { ShareNetworkIcon } from 'phosphor-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { HIDE_MODAL_DURATION } from '@/base/constants';
import { InputText } from '@/components/fields/InputText';
import { ProviderCheckMark } from '@/components/provider-check/ProviderCheckMark';
import { dismissKeyboard } from '@/platform/keyboard';
import type { useTypedProvider } from './useTypedProvider';

export interface ProviderInputProps {
  /**
   * The hook's whole result. The parent calls the hook, so it can read the same check to decide
   * about saving.
   */
  provider: ReturnType<typeof useTypedProvider>;
  placeholder: string;
  isBusy: boolean;
}

/** The address of a provider; the user leaves it to have it checked. */
export function ProviderInput({ provider, placeholder, isBusy }: ProviderInputProps) {
  const input = useRef<TextInputInstance>(null);
  useEffect(() => {
    // The screen has come in by then.
    const timer = setTimeout(() => input.current?.focus(), HIDE_MODAL_DURATION);
    // Without this, the timer would outlive a screen that is left early.
    return () => clearTimeout(timer);
  }, []);

  return (
    <InputText
      ref={input}
      leftIcon={ShareNetworkIcon}
      placeholder={placeholder}
      value={provider.text}
      onChangeText={provider.change}
      onBlur={provider.validate}
      onSubmitField={dismissKeyboard}
      errorMessages={provider.errors}
      isBusy={isBusy}
      keyboardType="url"
      rightIcon={
        <View style={styles.mark}>
          <ProviderCheckMark status={provider.check.status} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ mark: { marginRight: 12 } });
