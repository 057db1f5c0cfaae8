import { useNavigation } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { addConnection } from '@/core/messages/requests';
import { askForCamera } from '@/platform/camera';
import { Header, type HeaderProps } from './Header';

let mockRead: (text: string) => void;
jest.mock('@/platform/camera', () => ({
  askForCamera: jest.fn(),
  QrCamera: ({ onCode }: { onCode: typeof mockRead }) => {
    mockRead = onCode;
    return null;
  },
}));
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/core/messages/requests', () => ({ addConnection: jest.fn() }));
jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn(), DrawerActions: {} }));

const alice = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', name: 'Alice' };
const pairing = 'wc:7f6e504bfad60b485450578e05678ed3e8e8c4751d3c6160be17160d63ec90f9@2?relay-protocol=irn&symKey=58';

const navigate = jest.fn();

async function open(props: HeaderProps = {}) {
  const wallet = configureStore({ reducer: { accountState: () => ({ currentAccount: alice, accounts: [alice] }) } });
  await render(
    <Provider store={wallet}>
      <PhoneScreen>
        <Header {...props} />
      </PhoneScreen>
    </Provider>,
  );
}

const openScanner = () => fireEvent.press(screen.getByLabelText('Scan QR code'));
const isScannerOpen = () => screen.queryByText('Upload from photos') !== null;

/** The camera sees the code for a while. */
async function hold(text: string) {
  const read = mockRead;
  for (let picture = 0; picture < 3; picture++) {
    await act(async () => {
      jest.advanceTimersByTime(100);
      read(text);
    });
  }
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.mocked(askForCamera).mockResolvedValue('granted');
  const state = { index: 1, routes: [{ name: 'Home' }, { name: 'History' }] };
  jest.mocked(useNavigation).mockReturnValue({ navigate, getState: () => state });
});
afterEach(() => jest.useRealTimers());

test('a scanned address opens the send screen once and closes the scanner', async () => {
  await open();
  await openScanner();
  await hold(alice.address);
  expect(navigate.mock.calls).toEqual([
    ['Drawer', { screen: 'TransactionAction', params: { screen: 'SendFund', params: { recipient: alice.address } } }],
  ]);
  expect(isScannerOpen()).toBe(false);
  expect(addConnection).not.toHaveBeenCalled();
});

test('a link in view starts one pairing; the scanner closes when it succeeds', async () => {
  const answer = Promise.withResolvers<null>();
  jest.mocked(addConnection).mockReturnValue(answer.promise);
  await open();
  await openScanner();
  await hold(pairing);
  expect(isScannerOpen()).toBe(true);
  await act(async () => answer.resolve(null));
  await hold(pairing);
  expect(isScannerOpen()).toBe(false);
  expect(jest.mocked(addConnection).mock.calls).toEqual([[{ uri: pairing }]]);
});

test.each([
  [pairing, 'Pairing already exists: 7f6e', 'Connection already exists'],
  [pairing, 'Webview is not ready', 'Fail to add connection'],
  [pairing, 'Expired. pair() URI has expired.', 'The link has expired. Is the clock of your phone right?'],
  ['wc:7f6e@1?bridge=x', '', 'Unreadable QR code. Please scan another one.'],
  ['hello', '', 'Unreadable QR code. Please scan another one.'],
  [`0x${'5c'.repeat(32)}`, '', 'Unreadable QR code. Please scan another one.'],
])('%s that fails with "%s" shows "%s", and the scanner reads on', async (text, failure, message) => {
  jest.mocked(addConnection).mockRejectedValueOnce(new Error(failure)).mockResolvedValue(null);
  await open();
  await openScanner();
  await act(async () => mockRead(text));
  expect(screen.getByText(message)).toBeOnTheScreen();
  await hold(alice.address);
  expect(isScannerOpen()).toBe(false);
});

test('without the permission the scanner stays closed, and a component in its place leaves no scan button', async () => {
  jest.mocked(askForCamera).mockResolvedValue('denied');
  await open();
  await openScanner();
  expect(isScannerOpen()).toBe(false);
  await open({ rightComponent: <Text>Edit</Text> });
  expect(screen.queryByLabelText('Scan QR code')).toBeNull();
});

test('the account list learns from which screen it was opened', async () => {
  await open();
  await fireEvent.press(screen.getByText('Alice'));
  expect(navigate).toHaveBeenCalledWith('AccountsScreen', { pathName: 'History' });
});
