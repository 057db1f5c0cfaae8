import { followLink } from './followLink';

jest.mock('@react-navigation/native', () => ({ CommonActions: { navigate: (name: string) => ({ name }) } }));
jest.mock('@/core/store/store', () => ({ store: { getState: () => ({}) } }));
jest.mock('@/core/messages/requests', () => ({}));
jest.mock('./readLinkWallet', () => ({ readLinkWallet: () => ({ isAppLocked: true, isGateOpen: true }) }));
const mockDispatch = jest.fn();
let mockOpen: string[];
jest.mock('@/core/navigation/navigationRef', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ routes: mockOpen.map((name) => ({ name })) }),
    dispatch: (action: object) => mockDispatch(action),
  },
}));

const stakingLink = 'quillet://home/main/staking/staking-balances';
const poolsLink = 'quillet://earning-preview-pools?group=DOT';

it.each([
  ['does not lead beneath the lock screen', stakingLink, ['Home', 'Login'], []],
  ['leads back to a screen that is open', stakingLink, ['Home', 'EarningPreview'], ['Home']],
  ['leads to public offers while the lock is in front', poolsLink, ['Home', 'Login'], ['EarningPreviewPools']],
])('a link %s', async (_, url, open, names) => {
  mockDispatch.mockClear();
  mockOpen = open;
  await followLink(url);
  expect(mockDispatch.mock.calls).toMatchObject(names.map((name) => [{ name }]));
});
