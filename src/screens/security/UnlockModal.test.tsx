import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { UNLOCK_MODAL_EVENT, type UnlockModalEvent } from '@/core/lock/unlockEvents';
import { WebviewNotReadyError } from '@/core/messages/errors';
import type { KeyringAnswer } from '@/core/messages/records/accounts';
import { keyringUnlock } from '@/core/messages/requests';
import type { RootStackParamList } from '@/core/navigation/routes';
import { updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store } from '@/core/store/store';
import { onBackButton } from '@/platform/back-button';
import { deviceEvents } from '@/platform/device-events';
import { UnlockModal } from './UnlockModal';

jest.mock('@/core/messages/requests', () => ({ keyringUnlock: jest.fn() }));
jest.mock('@/platform/back-button', () => ({ onBackButton: jest.fn(() => () => undefined) }));

const Stack = createNativeStackNavigator<RootStackParamList>();
const Import = () => <Text>Import</Text>;

const events: UnlockModalEvent[] = [];
deviceEvents.on(UNLOCK_MODAL_EVENT, (event: UnlockModalEvent) => events.push(event));

const open = (params?: RootStackParamList['UnlockModal'], above: { name: 'Home' }[] = []) =>
  render(
    <Provider store={store}>
      <NavigationContainer
        initialState={{
          routes: [{ name: 'Home' }, { name: 'ImportSecretPhrase' }, { name: 'UnlockModal', params }, ...above],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Home" component={View} />
          <Stack.Screen name="ImportSecretPhrase" component={Import} />
          <Stack.Screen name="UnlockModal" component={UnlockModal} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
const field = () => screen.getByLabelText('Wallet password');
const pressReturn = () => fireEvent(field(), 'submitEditing');

beforeEach(() => {
  jest.clearAllMocks();
  events.length = 0;
  dispatch(updateUseBiometric(false));
});

test('a reply that comes after the sheet was dismissed ends nothing a second time', async () => {
  await open();
  await fireEvent.changeText(field(), '12345');
  await pressReturn();
  expect(keyringUnlock).not.toHaveBeenCalled();

  let answer: (answer: KeyringAnswer) => void = () => undefined;
  jest.mocked(keyringUnlock).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await fireEvent.changeText(field(), 'secret1');
  await pressReturn();
  await pressReturn();
  expect(keyringUnlock).toHaveBeenCalledTimes(1);
  await act(async () => void jest.mocked(onBackButton).mock.calls[0]?.[0]());
  await act(async () => answer({ status: true, errors: [] }));
  expect(events).toEqual([{ type: 'onCancel' }]);
  expect(screen.getByText('Import')).toBeTruthy();
});

test.each([
  [{ isUpdateBiometric: true }, 'secret1'],
  [undefined, ''],
])('opened with %p it hands on "%s", though the engine restarts meanwhile', async (params, password) => {
  jest
    .mocked(keyringUnlock)
    .mockRejectedValueOnce(new WebviewNotReadyError('Webview is not ready'))
    .mockResolvedValueOnce({ status: true, errors: [] });
  await open(params);
  await fireEvent.changeText(field(), 'secret1');
  await fireEvent.press(screen.getByText('Apply'));
  expect(events).toEqual([{ type: 'onComplete', password }]);
});

test('it leaves the back button to a screen that a link has opened above it', async () => {
  await open(undefined, [{ name: 'Home' }]);
  expect(screen.getByLabelText('Wallet password', { includeHiddenElements: true })).toBeTruthy();
  expect(onBackButton).not.toHaveBeenCalled();
});
