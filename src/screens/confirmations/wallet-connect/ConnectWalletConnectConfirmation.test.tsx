import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import type { ConnectWCRequest } from '@/core/messages/records/walletConnect';
import { approveWalletConnectSession, rejectWalletConnectSession } from '@/core/messages/requests';
import type { PopupNavigation } from '../ConfirmationBody';
import { ConnectWalletConnectConfirmation } from './ConnectWalletConnectConfirmation';

jest.mock('@/core/messages/requests', () => ({
  approveWalletConnectSession: jest.fn(async () => true),
  rejectWalletConnectSession: jest.fn(async () => true),
}));

const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const SUBSTRATE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const ada = { address: EVM, name: 'Ada' };
const bo = { address: SUBSTRATE, name: 'Bo' };
const half = '91'.repeat(16);

const navigation = { replace: jest.fn(), navigate: jest.fn() };

async function open(accounts: object[], optional: string[], required: string[] = []) {
  const wallet = configureStore({
    reducer: {
      accountState: () => ({ currentAccount: ada, accounts, hasMasterPassword: false }),
      chainStore: () => ({
        chainInfoMap: {
          ethereum: { slug: 'ethereum', name: 'Ethereum', evmInfo: { evmChainId: 1 } },
          polkadot: { slug: 'polkadot', name: 'Polkadot', substrateInfo: { genesisHash: `0x${half}${half}` } },
        },
      }),
      settings: () => ({ browserDApps: {} }),
      logoMaps: () => ({ assetLogoMap: {}, chainLogoMap: {} }),
    },
  });
  const toNamespaces = (chains: string[]) =>
    Object.fromEntries(chains.map((chain) => [chain.split(':')[0], { chains: [chain], methods: [], events: [] }]));
  const request = {
    id: 'wallet-connect.1.2',
    isInternal: true,
    url: 'https://club.example',
    request: {
      id: 2,
      params: {
        expiry: Date.now() + 60_000,
        proposer: { metadata: { name: 'Club', url: '' } },
        requiredNamespaces: toNamespaces(required),
        optionalNamespaces: toNamespaces(optional),
      },
    },
  } satisfies ConnectWCRequest;
  await render(
    <Provider store={wallet}>
      <PhoneScreen>
        <ConnectWalletConnectConfirmation
          type="connectWCRequest"
          request={request}
          navigation={navigation as unknown as PopupNavigation}
        />
      </PhoneScreen>
    </Provider>,
  );
}

const press = async (name: string | RegExp) => {
  await fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => jest.advanceTimersByTimeAsync(1000));
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('the chosen account is connected, and nothing is before one is chosen', async () => {
  await open([ada, bo], ['eip155:1']);
  expect(screen.getByRole('button', { name: 'Approve' })).toBeDisabled();
  await press(/Ada/);
  await press('Approve');
  expect(jest.mocked(approveWalletConnectSession).mock.calls).toEqual([
    [{ id: 'wallet-connect.1.2', accounts: [EVM] }],
  ]);
});

test('a user who lacks the required account can make one', async () => {
  await open([ada], [], [`polkadot:${half}`]);
  expect(screen.getByText('No available Substrate account')).toBeVisible();
  await press('Create one');
  expect(navigation.replace.mock.calls).toEqual([
    ['CreatePassword', { pathName: 'CreateAccount', state: ['sr25519'] }],
  ]);
});

test('a proposal that requires an unknown network can only be refused', async () => {
  await open([ada], [], ['eip155:424242']);
  expect(screen.getByText('Unsupported network')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
  await press('Cancel');
  expect(jest.mocked(rejectWalletConnectSession).mock.calls).toEqual([[{ id: 'wallet-connect.1.2' }]]);
});
