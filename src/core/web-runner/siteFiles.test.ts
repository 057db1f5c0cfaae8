import { createSiteServer } from './siteFiles';

const mockStored = new Map<string, unknown>();
jest.mock('@/platform/fast-store', () => ({
  fastStore: {
    getString: (key: string) => mockStored.get(key),
    getBoolean: (key: string) => mockStored.get(key),
    set: (key: string, value: unknown) => mockStored.set(key, value),
  },
}));
const mockApp = { appVersion: '1.0.0', buildNumber: '1' };
jest.mock('@/platform/device-info', () => ({
  get appVersion() {
    return mockApp.appVersion;
  },
  get buildNumber() {
    return mockApp.buildNumber;
  },
}));
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/platform/file-server', () => ({
  createFileServer: () => ({ isRunning: () => Promise.resolve(true) }),
}));
const mockMove = jest.fn();
/** A phone that has room for one site. */
const mockDisk = { isFull: true };
jest.mock('@/platform/package-files', () => ({
  documentsFolder: '/documents',
  fileExists: () => Promise.resolve(true),
  listPackageFolder: () => Promise.resolve([{ path: 'index.html', isFolder: false }]),
  makeFolder: () => Promise.resolve(),
  copyPackageFile: () => (mockDisk.isFull ? Promise.reject(new Error('No space left')) : Promise.resolve()),
  deleteFile: async (path: string) => {
    if (path.endsWith('Web.bundle')) mockDisk.isFull = false;
  },
  moveFolder: (from: string) => Promise.resolve(mockMove(from)),
}));

test('each build of the app serves its own engine, whatever was copied before, on a nearly full phone too', async () => {
  const start = async (app: Partial<typeof mockApp>, isDevMode = false) => {
    Object.assign(mockApp, app);
    mockStored.set('DEV_MODE', isDevMode);
    mockMove.mockClear();
    mockDisk.isFull = true;
    await createSiteServer().ready();
    return mockMove.mock.calls.flat() as string[];
  };
  expect(await start({})).toEqual(['/documents/next-site/Web.bundle']);
  expect(await start({})).toEqual([]);
  expect(await start({ buildNumber: '2' })).toEqual(['/documents/next-site/Web.bundle']);
  expect(await start({}, true)).toEqual(['/documents/next-site/DevModeWeb.bundle']);
});
