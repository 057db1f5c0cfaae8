import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { keyringChangeMasterPassword } from '@/core/messages/requests';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { RootStackParamList } from '@/core/navigation/routes';
import { setUserEmail } from '@/core/store/slices/accountState';
import { dispatch, store } from '@/core/store/store';
import { toastList } from '@/core/toast/toast';
import { completePasswordReset, verifyUser } from '@/services/user/userService';
import { CreateMasterPassword } from './CreateMasterPassword';

jest.mock('@/core/messages/requests', () => ({ keyringChangeMasterPassword: jest.fn() }));
jest.mock('@/services/user/userService', () => ({
  completePasswordReset: jest.fn(),
  verifyUser: jest.fn(async () => ({ success: true })),
}));

const Stack = createNativeStackNavigator<RootStackParamList>();
const Home = () => <Text>Home</Text>;
const create = jest.mocked(keyringChangeMasterPassword);
const report = jest.mocked(completePasswordReset);

const pressContinue = () => fireEvent.press(screen.getByText('Continue'));

test('a refusal is shown until the next edit, and a failed report is repeated without a second password', async () => {
  dispatch(setUserEmail('ada@orvantic.example'));
  await render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator initialRouteName="CreatePassword">
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="CreatePassword" component={CreateMasterPassword} initialParams={{ pathName: 'Home' }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const type = async (password: string) => {
    await fireEvent.changeText(screen.getByPlaceholderText('Enter password'), password);
    await fireEvent.changeText(screen.getByPlaceholderText('Confirm password'), password);
  };

  create.mockResolvedValueOnce({ status: false, errors: ['The storage is full'] });
  await type('secret1');
  await pressContinue();
  expect(screen.getByText('The storage is full')).toBeTruthy();
  await type('secret2');
  expect(screen.queryByText('The storage is full')).toBeNull();

  create.mockResolvedValueOnce({ status: true, errors: [] });
  report.mockResolvedValueOnce({ success: false, message: 'Network error' });
  await pressContinue();
  expect(toastList.get()).toMatchObject([{ message: 'Network error', type: 'danger' }]);

  report.mockResolvedValueOnce({ success: true });
  await pressContinue();
  expect(create).toHaveBeenCalledTimes(2);
  expect(verifyUser).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Home')).toBeTruthy();
});
