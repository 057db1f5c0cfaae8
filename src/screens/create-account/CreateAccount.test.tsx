import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { createSubstrateAccountSilently } from '@/core/messages/requests';
import type { RootStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { store } from '@/core/store/store';
import { CreateAccount } from './CreateAccount';

jest.mock('@/core/messages/requests', () => ({ createSubstrateAccountSilently: jest.fn() }));

const Stack = createNativeStackNavigator<RootStackParamList>();
const navigation = createNavigationContainerRef<RootStackParamList>();

test('the screen stays until the account is made, and then goes alone when the lock lies above it', async () => {
  const answer = Promise.withResolvers<{ sr25519: string }>();
  jest.mocked(createSubstrateAccountSilently).mockReturnValue(answer.promise);
  const params = { isBack: true };
  await render(
    <Provider store={store}>
      <NavigationContainer
        ref={navigation}
        initialState={{ routes: [{ name: 'Home' }, { name: 'CreateAccount', params }] }}
      >
        <Stack.Navigator UNSTABLE_router={stackRules}>
          <Stack.Screen name="Home" component={View} />
          <Stack.Screen name="CreateAccount" component={CreateAccount} />
          <Stack.Screen name="Login" component={View} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(screen.container.queryAll(({ props }) => props['gestureEnabled'] === false)).toHaveLength(1);

  await act(async () => navigation.navigate('Login'));
  await act(async () => answer.resolve({ sr25519: '5New' }));
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'Login']);
});
