import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useContext, useEffect } from 'react';
import { Provider } from 'react-redux';
import { AppModalContextProvider } from '@/components/confirm-modals/AppModalContextProvider';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { AppModalContext, type AppModal } from '@/core/confirm-modal/AppModalContext';
import { enableChain } from '@/core/messages/requests';
import { useTransaction } from '@/core/transactions/useTransaction';

jest.mock('@/core/messages/requests', () => ({ enableChain: jest.fn(async () => true) }));

const wallet = configureStore({
  reducer: {
    accountState: () => ({ currentAccount: { address: '0xme' }, accounts: [] }),
    assetRegistry: () => ({ assetRegistry: { 'kusama-NATIVE-KSM': { originChain: 'kusama' } } }),
    chainStore: () => ({
      chainInfoMap: { kusama: { name: 'Kusama' }, polkadot: { name: 'Polkadot' } },
      chainStateMap: { polkadot: { active: true } },
      chainStatusMap: {},
    }),
    logoMaps: () => ({ assetLogoMap: {}, chainLogoMap: {} }),
  },
});

let transaction: ReturnType<typeof useTransaction>;
let modal: AppModal;

function Screen() {
  const latest = useTransaction('send-fund', { defaultValues: { to: '' } });
  const latestModal = useContext(AppModalContext);
  useEffect(() => {
    transaction = latest as unknown as typeof transaction;
    modal = latestModal;
  });
  return null;
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(async () => {
  jest.useFakeTimers();
  await render(
    <Provider store={wallet}>
      <PhoneScreen>
        <AppModalContextProvider>
          <Screen />
        </AppModalContextProvider>
      </PhoneScreen>
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

test('a token takes its chain along, and the user is asked to switch that on', async () => {
  await act(async () => transaction.onChangeAssetValue('kusama-NATIVE-KSM'));
  expect(transaction.form.getValues()).toEqual({
    from: '0xme',
    chain: 'kusama',
    asset: 'kusama-NATIVE-KSM',
    value: '',
    to: '',
  });
  await wait(700);
  await fireEvent.press(screen.getByText('Enable'));
  expect(jest.mocked(enableChain).mock.calls).toEqual([['kusama', false]]);
  await wait(300);
  expect(screen.queryByText('Enable network?')).toBeNull();

  await act(async () => {
    transaction.onChangeChainValue('polkadot');
    transaction.onChangeChainValue('no-such-chain');
  });
  await wait(700);
  expect(screen.queryByText('Enable network?')).toBeNull();
});

test('the result belongs to the sender and chain of that moment', async () => {
  await act(async () => {
    transaction.onChangeFromValue('0xother');
    transaction.onTransactionDone('7');
  });
  expect(transaction.transactionDoneInfo).toEqual({ id: '7', chain: '', address: '0xother' });
});

test('a question that follows another at once keeps its texts', async () => {
  await act(async () => modal.setConfirmModal({ visible: true, title: 'First?' }));
  await act(async () => modal.hideConfirmModal());
  await wait(100);
  await act(async () => modal.setConfirmModal({ visible: true, title: 'Second?', message: 'Really' }));
  await wait(1000);
  expect(screen.getByText('Really')).toBeVisible();
  await fireEvent.press(screen.getByText('Cancel'));
  expect(screen.queryByText('Second?')).toBeNull();
});
