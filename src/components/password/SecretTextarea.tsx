/*
 * Draws a multiline input with its errors as warnings underneath. The text is held by the caller,
 * whose value and handlers pass through the remaining props.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputInstance, type TextInputProps } from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { sharedStyles } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SecretTextareaProps extends TextInputProps {
  ref?: Ref<TextInputInstance>;
  /**
   * Each message is also its React key, so the list must not hold the same text twice.
   */
  errorMessages?: string[];
}

/** Several lines for a phrase or a key. The return key ends the entry. */
export function SecretTextarea({ errorMessages = [], blurOnSubmit = true, style, ...inputProps }: SecretTextareaProps) {
  const { colorBgInput, colorTextLight1, colorTextLight4, sizeXS } = useQuilletTheme().qlThemes;
  // The props after the spread can't be overridden by a caller, which keeps autofill and
  // correction off whatever is passed. Only font scaling and the placeholder color, set before it,
  // can be replaced. With blurOnSubmit set to false, the return key adds a line break instead of
  // ending the entry.
  return (
    <View style={{ gap: sizeXS }}>
      <TextInput
        allowFontScaling={ALLOW_FONT_SCALING}
        placeholderTextColor={colorTextLight4}
        {...inputProps}
        multiline
        blurOnSubmit={blurOnSubmit}
        // Nothing of it may be learned, offered again or sent to a spelling service.
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="off"
        importantForAutofill="no"
        keyboardType="visible-password"
        spellCheck={false}
        textContentType="none"
        style={[
          sharedStyles.inputAreaStyle,
          styles.input,
          { backgroundColor: colorBgInput, color: colorTextLight1 },
          style,
        ]}
      />
      {errorMessages.map((message) => (
        <Warning key={message} isDanger message={message} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ input: { width: '100%', paddingTop: 12, lineHeight: 22 } });
