/*
 * Checks the root state that `resetToHome` passes to `resetRoot`, with `navigationRef` mocked to
 * report the routes named in `mockOpen`.
 */
import { resetToHome } from './useGoHome';

let mockOpen: string[];
const mockReset = jest.fn();
jest.mock('./navigationRef', () => ({
  navigationRef: {
    getRootState: () => ({ routes: mockOpen.map((name) => ({ name, key: `${name}-1` })) }),
    // The arrow looks up `mockReset` only when a reset happens, not while the mocked module is
    // being built.
    resetRoot: (state: object) => mockReset(state),
  },
}));

const home = { key: 'Home-1', name: 'Home' };

it('opens the next screen beneath the lock', () => {
  mockOpen = ['CreatePassword', 'Login'];
  resetToHome(undefined, { name: 'CreateAccount' });
  // No Home was open, so its `key` is undefined, which `toEqual` treats as absent.
  const routes = [{ name: 'Home' }, { name: 'CreateAccount' }, { key: 'Login-1', name: 'Login' }];
  expect(mockReset.mock.lastCall).toEqual([{ index: 2, routes }]);
});

it.each([
  ['what is open', ['Home', 'AccountsScreen', 'EditAccount'], { index: 0, routes: [home] }],
  [
    'what lies beneath the lock, and not the lock',
    ['Home', 'ImportEvmSeedPhrase', 'Login'],
    { index: 1, routes: [home, { key: 'Login-1', name: 'Login' }] },
  ],
])('closes %s', (_, open, state) => {
  mockOpen = open;
  resetToHome();
  expect(mockReset.mock.lastCall).toEqual([state]);
});
