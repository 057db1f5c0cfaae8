/*
 * Runs the four import screens against a mocked engine. Text is typed into the real form, return
 * is pressed, and the tests look at the requests sent, the accounts reported and the messages
 * shown. Fake timers drive the delays, so each test has to advance the clock before an answer can
 * take effect.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { WebviewNotReadyError } from '@/core/messages/errors';
import * as requests from '@/core/messages/requests';
import logoMaps from '@/core/store/slices/logoMaps';
import { reportBitcoinAccount, reportEvmAccount } from '@/services/user/reportNewAccount';
import { ImportBtcSeedPhrase } from './ImportBtcSeedPhrase';
import { ImportEvmSeedPhrase } from './ImportEvmSeedPhrase';
import { ImportPrivateKey } from './ImportPrivateKey';
import { ImportSecretPhrase } from './ImportSecretPhrase';

/**
 * Jest lifts the mocks above the imports and lets their factories use outer variables only if the
 * name begins with `mock`.
 */
const mockGoHome = jest.fn();
// Only the requests are replaced, not the services that send them, so the expected arguments cover
// what those services build.
jest.mock('@/core/messages/requests');
jest.mock('@/services/user/reportNewAccount');
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/core/navigation/useGoHome', () => ({ useGoHome: () => mockGoHome }));
// Stands for a wallet that is already unlocked: the action runs at once, and undefined is returned
// instead of a promise.
jest.mock('@/core/lock/useUnlockModal', () => ({
  useUnlockModal: () => ({ onPress: (action: () => Promise<void>) => () => void action() }),
}));
// Without focus the form sets no focus timer.
jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn(), useIsFocused: () => false }));

const { validateSeedV2, validateBTCSeed, validateMetamaskPrivateKeyV2, createAccountSuriV2, createBTCAccount } =
  jest.mocked(requests);

const open = (Screen: ComponentType) => {
  // With this list the default name for a further account comes out as 'Account 2'.
  const accounts = [{ address: 'ALL' }, { address: '0xAA' }];
  const state = { accountState: () => ({ accounts }), logoMaps };
  return render(
    <Provider store={configureStore({ reducer: state })}>
      <PhoneScreen>
        <Screen />
      </PhoneScreen>
    </Provider>,
  );
};

const field = () => screen.getByLabelText(/Seed phrase|Enter private key/);
/**
 * The async variant also lets promises settle between timers, so `wait(0)` is enough to finish a
 * chain of resolved requests.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const pressReturn = () => fireEvent(field(), 'submitEditing');
async function type(text: string) {
  await fireEvent.changeText(field(), text);
  // Long enough for the check of the new text to be asked and answered.
  await wait(300);
}

beforeEach(() => {
  jest.useFakeTimers();
  // This also removes the answers set by an earlier test, so the defaults below have to come after
  // it.
  jest.resetAllMocks();
  for (const check of [validateSeedV2, validateBTCSeed, validateMetamaskPrivateKeyV2]) check.mockResolvedValue(true);
  createAccountSuriV2.mockResolvedValue({ ethereum: '0xBB' });
  createBTCAccount.mockResolvedValue({ addressMap: { btc_taproot: 'bc1p' } });
});
afterEach(() => jest.useRealTimers());

const screens = { ImportBtcSeedPhrase, ImportEvmSeedPhrase, ImportPrivateKey, ImportSecretPhrase };
/**
 * What the expected requests for an EVM account have in common; a row overrides what differs.
 */
const evm = { name: 'Account 2', isAllowed: true, types: ['ethereum'] };
// Each row holds the screen, the typed text, the request expected and its arguments. The texts
// include outer blanks and a key without its prefix, which must be put right before sending.
test.each<[keyof typeof screens, string, jest.Mock, unknown[]]>([
  ['ImportEvmSeedPhrase', ' two words\n', createAccountSuriV2, [{ ...evm, suri: 'two words' }]],
  [
    'ImportSecretPhrase',
    'two words',
    createAccountSuriV2,
    [{ ...evm, name: 'Orvantic Account', suri: 'two words', types: ['sr25519', 'ethereum'] }],
  ],
  ['ImportBtcSeedPhrase', 'two words', createBTCAccount, ['Account 2', 'two words']],
  ['ImportPrivateKey', 'c0ffee ', createAccountSuriV2, [{ ...evm, suri: '0xc0ffee' }]],
  ['ImportPrivateKey', '0xc0ffee', createAccountSuriV2, [{ ...evm, suri: '0xc0ffee' }]],
])('%s makes an account of %j', async (name, text, create, request) => {
  await open(screens[name]);
  await type(text);
  await pressReturn();
  await wait(0);
  expect(create).toHaveBeenCalledWith(...request);
  const reports = [...jest.mocked(reportEvmAccount).mock.calls, ...jest.mocked(reportBitcoinAccount).mock.calls];
  // Joining both lists proves that there was exactly one report, and that it was of the right
  // kind.
  expect(reports).toEqual([[name === 'ImportBtcSeedPhrase' ? { btc_taproot: 'bc1p' } : '0xBB']]);
  expect(mockGoHome).toHaveBeenCalledTimes(1);
});

test('nothing is imported before the engine has accepted what is typed now', async () => {
  // Promises settled by hand let the answer for the older text arrive after the newer text was
  // typed.
  const older = Promise.withResolvers<true>();
  const newer = Promise.withResolvers<true>();
  validateSeedV2.mockImplementation((suri) => (suri === 'half a' ? older : newer).promise);
  await open(ImportEvmSeedPhrase);
  await type('half a');
  await type('half a phrase');
  // The yes is for 'half a', so return must not import 'half a phrase' on the strength of it.
  await act(async () => older.resolve(true));
  await pressReturn();
  await act(async () => newer.reject(new Error('The phrase is wrong')));
  expect(screen.getByText('Invalid mnemonic seed')).toBeTruthy();
  await pressReturn();
  // Blanks trim to an empty secret, so the refusal goes away, yet the text isn't empty and no
  // demand appears.
  await type('   ');
  await pressReturn();
  expect(screen.queryByText('Invalid mnemonic seed')).toBeNull();
  await type('');
  expect(screen.getByText('This field is required')).toBeTruthy();
  // Covers all the presses of return above: unanswered, refused and blank.
  expect(createAccountSuriV2).not.toHaveBeenCalled();
});

test('a phrase needs a type of account', async () => {
  await open(ImportSecretPhrase);
  await type('two words');
  // Both types are picked at the start, so these two presses drop them and leave none.
  await fireEvent.press(screen.getByText('Polkadot'));
  await fireEvent.press(screen.getByText('Ethereum'));
  await pressReturn();
  expect(createAccountSuriV2).not.toHaveBeenCalled();
  // Picking one type again is enough; the phrase doesn't have to be typed anew.
  await fireEvent.press(screen.getByText('Ethereum'));
  await pressReturn();
  expect(createAccountSuriV2).toHaveBeenCalledWith(expect.objectContaining({ types: ['ethereum'] }));
});

const lost = new WebviewNotReadyError('Webview is not ready');
test.each([
  [new Error('The keyring is locked'), 'The keyring is locked'],
  [lost, 'The wallet had to restart. Please try again'],
])('%s: a failed import says why and leaves the phrase for another attempt', async (failure, text) => {
  // Return works only after a yes, so the check has to be asked again and get the default answer
  // while `type` waits.
  validateSeedV2.mockRejectedValueOnce(lost); // which says nothing about the phrase
  // Fails just once, so the second attempt below meets the default success.
  createAccountSuriV2.mockRejectedValueOnce(failure);
  await open(ImportEvmSeedPhrase);
  await type('two words');
  await pressReturn();
  await wait(0);
  expect(mockGoHome).not.toHaveBeenCalled();
  expect(screen.getByText(text)).toBeTruthy();
  await pressReturn();
  await wait(0);
  // The reason of the first attempt is cleared when the second starts, though the phrase is the
  // same.
  expect(screen.queryByText(text)).toBeNull();
  expect(mockGoHome).toHaveBeenCalledTimes(1);
});
