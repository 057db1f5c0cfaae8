import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { changeAuthorizationPerSite } from '@/core/messages/requests';
import { ConnectWebsiteModal } from './ConnectWebsiteModal';
import { getSiteStatus, SiteConnectionStatus } from './siteConnection';

jest.mock('@/core/messages/requests', () => ({ changeAuthorizationPerSite: jest.fn(async () => true) }));

const ada = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', name: 'Ada' };
const bo = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', name: 'Bo' };
const wallet = configureStore({
  reducer: {
    accountState: () => ({ currentAccount: bo, accounts: [ada, bo] }),
    chainStore: () => ({ chainInfoMap: {} }),
    settings: () => ({ browserDApps: {} }),
  },
});

/** A site that has asked for EVM accounts. */
const siteAt = (id: string, isAdaAllowed: boolean): AuthUrlInfo => ({
  id,
  url: `https://${id}`,
  origin: '',
  accountAuthType: 'evm',
  isAllowed: true,
  isAllowedMap: { [ada.address]: isAdaAllowed },
});

/** The browser's sheet, with Bo as current account. */
function Sheet({ site }: { site: AuthUrlInfo }) {
  const status = getSiteStatus(site, [ada, bo] as Parameters<typeof getSiteStatus>[1], bo.address);
  return (
    <Provider store={wallet}>
      <PhoneScreen>
        <ConnectWebsiteModal
          modalVisible
          setVisible={jest.fn()}
          isBlocked={false}
          isNotConnected={status === SiteConnectionStatus.NOT_CONNECTED}
          authInfo={site}
          url={site.url}
        />
      </PhoneScreen>
    </Provider>
  );
}

const press = async (name: string | RegExp) => {
  await fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => jest.advanceTimersByTimeAsync(1000));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an account that a site has is shown beside a current one of another kind, and can be taken back', async () => {
  await render(<Sheet site={siteAt('shop.example', true)} />);
  await press(/Ada/);
  await press('Confirm');
  expect(jest.mocked(changeAuthorizationPerSite).mock.lastCall).toEqual([
    { id: 'shop.example', values: { [ada.address]: false } },
  ]);
});

test('what is ticked for one site stays with it', async () => {
  const { rerender } = await render(<Sheet site={siteAt('shop.example', true)} />);
  await press(/Ada/);
  await rerender(<Sheet site={siteAt('other.example', true)} />);
  await press('Confirm');
  expect(jest.mocked(changeAuthorizationPerSite).mock.lastCall).toEqual([
    { id: 'other.example', values: { [ada.address]: true } },
  ]);
});
