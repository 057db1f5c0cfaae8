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
import { openLink } from '@/platform/links';
import { signIn } from './signIn';
import { signInFields } from './signInFields';

/** The start of a fresh installation: the user signs in with an account of the maker's. */
export function UserLogin({ navigation }: ScreenProps<'UserLogin'>) {
  const { isKeyboardVisible } = useKeyboardVisible();
  const [isLoading, setIsLoading] = useState(false);
  // The keyboard's return key submits, too, while the button is off.
  const isRunning = useRef(false);

  const logIn = async (credentials: { email: string; password: string }) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    toast.hideAll();
    const trouble = await signIn(credentials, () => navigation.navigate('CreatePassword', { pathName: 'Home' }));
    if (trouble) toast.show(trouble, { type: 'danger' });
    isRunning.current = false;
    setIsLoading(false);
  };

  const { formState, onChangeValue, onSubmitField } = useFormControl(signInFields, {
    onSubmitForm: ({ data }) => void logIn(data),
  });
  const { data, errors } = formState;
  const isComplete = !!data.email && !!data.password && errors.email.length === 0 && errors.password.length === 0;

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
      {!isKeyboardVisible && <FeatureList />}
      <MessageRoom messages={[...errors.email, ...errors.password]} />
    </WelcomeScreen>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 } });
