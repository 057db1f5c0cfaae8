/*
 * Drives the address field through a rendered form, with the camera and the engine's requests
 * replaced by mocks. The form holds the text as a real caller must, and a Redux store supplies one
 * account and one contact and can send them again. The tests cover late answers to name lookups,
 * how a found name is shown, how often an address is saved as recent, and repeated readings by the
 * scanner.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import type { AddressBookEntry, WalletAccount } from '@/base/records/accounts';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { resolveAddressToDomain, resolveDomainToAddress, saveRecentAccountId } from '@/core/messages/requests';
import { askForCamera } from '@/platform/camera';
import { InputAddress, type InputAddressProps } from './InputAddress';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory use such an outer variable because
 * its name begins with `mock`.
 */
let mockRead: (text: string) => void;
jest.mock('@/platform/camera', () => ({
  askForCamera: jest.fn(),
  // Keeps the handler of the latest render, so that a test can play the camera by calling
  // `mockRead` with a text.
  QrCamera: ({ onCode }: { onCode: typeof mockRead }) => {
    mockRead = onCode;
    return null;
  },
}));
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/core/messages/requests', () => ({
  resolveAddressToDomain: jest.fn(),
  resolveDomainToAddress: jest.fn(),
  saveRecentAccountId: jest.fn(),
}));

const own = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const ownOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const stranger = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const segwit = 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv';

const alice: WalletAccount = { address: own, name: 'Alice', type: 'sr25519' };
const bob: AddressBookEntry = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', name: 'Bob' };
const createWallet = () =>
  configureStore({
    reducer: {
      accountState: (state = { accounts: [alice], contacts: [bob] }, action: { type: string }) =>
        // The engine sends the whole address book again, and has noted where the contact was used.
        action.type === 'push'
          ? { accounts: [{ ...alice }], contacts: [{ ...bob, recentChainSlugs: ['westend'] }] }
          : state,
    },
  });

const onChangeText = jest.fn();

/**
 * Passes each reported text back as the value, without which the field would keep its old one. The
 * mock is pointed at `setValue` on each render, so calls are both recorded and applied.
 */
function Form({ value: firstValue = '', ...props }: InputAddressProps) {
  const [value, setValue] = useState(firstValue);
  onChangeText.mockImplementation(setValue);
  return <InputAddress placeholder="Address" {...props} value={value} onChangeText={onChangeText} />;
}

async function open(props: InputAddressProps = {}) {
  const wallet = createWallet();
  await render(
    <Provider store={wallet}>
      <PhoneScreen>
        <Form {...props} />
      </PhoneScreen>
    </Provider>,
  );
  return wallet;
}

const field = () => screen.getByPlaceholderText('Address');
const type = (text: string) => fireEvent.changeText(field(), text);

// `clearAllMocks` forgets calls but keeps implementations, so these two default answers are set
// afresh for each test.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(saveRecentAccountId).mockResolvedValue(true);
  jest.mocked(resolveAddressToDomain).mockResolvedValue('');
});

test('an answer to an older name does not replace a newer recipient, not even one that is not on the screen yet', async () => {
  // Lets the test hold back the answer until a newer text has been entered.
  const answer = Promise.withResolvers<string>();
  jest.mocked(resolveDomainToAddress).mockReturnValue(answer.promise);
  await open({ chain: 'aleph' });
  await type('bob.azero');
  // Both steps share one `act`, so the answer arrives before the newer text has been rendered.
  await act(async () => {
    field().props.onChangeText(stranger);
    answer.resolve(own);
  });
  expect(onChangeText).not.toHaveBeenCalledWith(own);
  expect(field()).toHaveProp('value', stranger);
});

test('a name gives way to its address and stays beside it, but beside no other', async () => {
  jest.mocked(resolveDomainToAddress).mockResolvedValue(stranger);
  const reValidate = jest.fn();
  await open({ chain: 'aleph', addressPrefix: 42, reValidate });
  await type(' bob.azero ');
  expect(resolveDomainToAddress).toHaveBeenCalledWith({ chain: 'aleph', domain: 'bob.azero' });
  expect(field()).toHaveProp('value', stranger);
  expect(reValidate).toHaveBeenCalledTimes(1);
  expect(screen.getByText('bob.azero')).toBeOnTheScreen();

  await type(segwit);
  expect(screen.queryByText('bob.azero')).toBeNull();
});

test('a name is not looked up on chains without names', async () => {
  await open({ chain: 'polkadot' });
  await type('bob.azero');
  expect(resolveDomainToAddress).not.toHaveBeenCalled();
});

test.each([
  ['a stranger', stranger, stranger],
  ['an own account in the format of another chain', ownOnPolkadot, own],
  ['a contact', bob.address, bob.address],
])('%s is saved once, however often the address book arrives', async (_, typed, settled) => {
  const wallet = await open({ chain: 'westend', addressPrefix: 42 });
  await type(typed);
  expect(field()).toHaveProp('value', settled);
  // Counted after the text has settled, since typing can itself lead to a second report, as when
  // the Polkadot form becomes `own`.
  const { length } = onChangeText.mock.calls;

  for (let push = 0; push < 3; push++) {
    // A push brings new objects with the same addresses, which must neither change the text nor
    // save it again.
    await act(async () => void wallet.dispatch({ type: 'push' }));
  }
  expect(onChangeText).toHaveBeenCalledTimes(length);
  expect(jest.mocked(saveRecentAccountId).mock.calls).toEqual([[settled, 'westend']]);
});

test('the scanner refuses a text that is not an address, then takes a code that stays in view once', async () => {
  jest.useFakeTimers();
  jest.mocked(askForCamera).mockResolvedValue('granted');
  const onSideEffectChange = jest.fn();
  await open({ onSideEffectChange });
  await fireEvent.press(screen.getByLabelText('Scan QR code'));
  // Covers the 500 ms that the field waits before it opens the scanner.
  await act(() => jest.advanceTimersByTimeAsync(500));

  // Changing the last letter breaks the Bech32 checksum, though the text still looks like an
  // address.
  await act(async () => mockRead(segwit.replace('zfv', 'zfw')));
  expect(screen.getByText('Invalid. The photo does not contain an address')).toBeOnTheScreen();

  // The handler is kept from before the first accepted code, and the five calls share one `act`,
  // so they all reach a scanner that has not yet been rendered as closed.
  const readAgain = mockRead;
  await act(async () => {
    for (let picture = 0; picture < 5; picture++) {
      jest.advanceTimersByTime(100);
      readAgain(segwit);
    }
  });
  expect(field()).toHaveProp('value', segwit);
  expect(onSideEffectChange).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Upload from photos')).toBeNull();
  jest.useRealTimers();
});
