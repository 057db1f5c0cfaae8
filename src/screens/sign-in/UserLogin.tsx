/*
 * Shows the email and password form, signs in and then moves on. The form control holds the field
 * values and errors and calls logIn on submission; logIn passes the credentials to signIn and
 * shows any returned text as a toast. The isBack route parameter decides what success leads to:
 * creating a wallet password, or returning to the screen before.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIGN_UP_URL } from '@/base/settings';
import { Button } from '@/components/design-system-ui';
import { useKeyboardVisible } from '@/components/design-system-ui/modal/useKeyboardVisible';
import { InputText } from '@/components/fields/InputText';
import { MessageRoom } from '@/components/fields/MessageRoom';
import { PasswordField } from '@/components/password/PasswordField';
import { FeatureList } from '@/components/welcome/FeatureList';
import { WelcomeScreen } from '@/components/welcome/WelcomeScreen';
import { bindInput } from '@/core/form/bindInput';
import { useFormControl } from '@/core/form/useFormControl';
import type { ScreenProps } from '@/core/navigation/routes';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { sendReport } from '@/services/user/userReports';
import { signIn } from './signIn';
import { signInFields } from './signInFields';

/** The user signs in with an account of the maker's: at the start of a fresh installation, or when the bridge needs it. */
export function UserLogin({ navigation, route }: ScreenProps<'UserLogin'>) {
  // Without route parameters this counts as the first sign-in, which has no back button.
  const isBack = route.params?.isBack ?? false;
  const { isKeyboardVisible } = useKeyboardVisible();
  const [isLoading, setIsLoading] = useState(false);
  // The keyboard's return key submits, too, while the button is off.
  const isRunning = useRef(false);

  const logIn = async (credentials: { email: string; password: string }) => {
    // A ref changes at once, whereas isLoading is seen only after the next render, so two
    // submissions in quick succession can't both get through.
    if (isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    // Removes the message of an earlier attempt before the new one starts.
    toast.hideAll();
    // The callback runs only after a successful sign-in. In the failing cases it is skipped and
    // signIn returns a text instead.
    const trouble = await signIn(credentials, () => {
      if (!isBack) {
        navigation.navigate('CreatePassword', { pathName: 'Home' });
        return;
      }
      // The wallet has its password already.
      void sendReport({ kind: 'passwordSet', email: credentials.email });
      // The user may have left while the request ran; going back then would close some other
      // screen.
      if (navigation.isFocused()) navigation.goBack();
    });
    if (trouble) toast.show(trouble, { type: 'danger' });
    // Reached after failures too, since signIn turns what is thrown into a text. Without this
    // reset, no further attempt could start.
    isRunning.current = false;
    setIsLoading(false);
  };

  const { formState, onChangeValue, onSubmitField } = useFormControl(signInFields, {
    onSubmitForm: ({ data }) => void logIn(data),
  });
  const { data, errors } = formState;
  // The values are checked besides the errors, so that an empty field keeps the button off even
  // when no error has been recorded for it.
  const isComplete = !!data.email && !!data.password && errors.email.length === 0 && errors.password.length === 0;

  // While the keyboard is open, the notice and the feature list give up their room to the form.
  // The button submits through the password field's handler, the same way as the return key.
  return (
    <WelcomeScreen hasNotice={!isKeyboardVisible}>
      <View>
        <InputText
          {...bindInput(formState, 'email')}
          placeholder="Enter your email"
          keyboardType="email-address"
          onChangeText={onChangeValue('email')}
          onSubmitField={onSubmitField('email')}
        />
        <PasswordField
          {...bindInput(formState, 'password')}
          placeholder="Enter your password"
          onChangeText={onChangeValue('password')}
          onSubmitField={onSubmitField('password')}
        />
      </View>
      <View style={styles.buttons}>
        <Button block loading={isLoading} disabled={isLoading || !isComplete} onPress={onSubmitField('password')}>
          Login
        </Button>
        <Button block type="secondary" onPress={() => void openLink(SIGN_UP_URL)}>
          Sign Up
        </Button>
      </View>
      {isBack && (
        <Button type="ghost" onPress={() => navigation.goBack()}>
          {i18n.common.back}
        </Button>
      )}
      {!isKeyboardVisible && <FeatureList />}
      <View>
        <MessageRoom messages={errors.email} />
        <MessageRoom messages={errors.password} />
      </View>
    </WelcomeScreen>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 } });
