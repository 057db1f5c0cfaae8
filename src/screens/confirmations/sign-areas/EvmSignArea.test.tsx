import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ConfirmationRequest, EvmSignatureRequest } from '@/core/messages/records/confirmations';
import { completeConfirmation } from '@/core/messages/requests';
import { updateIsDeepLinkConnect } from '@/core/store/slices/settings';
import { dispatch, store } from '@/core/store/store';
import { toast, toastList } from '@/core/toast/toast';
import { returnToCaller } from '@/platform/links';
import type { PopupNavigation } from '../ConfirmationBody';
import { EvmSignArea } from './EvmSignArea';

jest.mock('@/core/messages/requests', () => ({ completeConfirmation: jest.fn() }));
jest.mock('@/platform/links', () => ({ returnToCaller: jest.fn() }));
const complete = jest.mocked(completeConfirmation);

const request = {
  id: '1',
  payload: { canSign: true, account: { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' } },
} as ConfirmationRequest<EvmSignatureRequest>;

const open = (txExpirationTime?: number) =>
  render(
    <Provider store={store}>
      <EvmSignArea
        type="evmSignatureRequest"
        request={request}
        txExpirationTime={txExpirationTime}
        navigation={{ navigate: jest.fn() } as unknown as PopupNavigation}
      />
    </Provider>,
  );
const press = async (name: string) => {
  await fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => jest.advanceTimersByTimeAsync(1200));
};
const texts = () => toastList.get().map(({ message }) => message);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  toast.hideAll();
  complete.mockResolvedValue(true);
  dispatch(updateIsDeepLinkConnect(true));
});
afterEach(() => jest.useRealTimers());

test('after an approval the user goes back to the app that sent them', async () => {
  await open();
  await press('Approve');
  expect(complete.mock.calls).toEqual([['evmSignatureRequest', { id: '1', isApproved: true, payload: '' }]]);
  expect(returnToCaller).toHaveBeenCalledTimes(1);
  expect(store.getState().settings.isDeepLinkConnect).toBe(false);
});

test('an approval that fails shows why, and can be given again', async () => {
  complete.mockRejectedValueOnce(new Error('The node does not answer'));
  await open();
  await press('Approve');
  expect(texts()).toEqual(['The node does not answer']);
  expect(returnToCaller).not.toHaveBeenCalled();
  await press('Approve');
  expect(complete).toHaveBeenCalledTimes(2);
});

test('an approval that comes too late is a refusal', async () => {
  await open(Date.now());
  await press('Approve');
  expect(complete.mock.calls).toEqual([['evmSignatureRequest', { id: '1', isApproved: false }]]);
  expect(texts()).toEqual(['Transaction expired']);
});
