import { createSiteServer } from './siteFiles';

const mockStored = new Map<string, unknown>();
jest.mock('@/platform/fast-store', () => ({
  fastStore: {
    getString: (key: string) => mockStored.get(key),
    getBoolean: (key: string) => mockStored.get(key),
    set: (key: string, value: unknown) => mockStored.set(key, value),
  },
}));
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/platform/file-server', () => ({
  createFileServer: () => ({ isRunning: () => Promise.resolve(true) }),
}));
const mockMove = jest.fn();
const mockPackage = { page: '' };
/** A phone that has room for one site. */
const mockDisk = { isFull: true };
jest.mock('@/platform/package-files', () => ({
  documentsFolder: '/documents',
  fileExists: () => Promise.resolve(true),
  listPackageFolder: () => Promise.resolve([{ path: 'index.html', isFolder: false }]),
  readPackageText: () => Promise.resolve(mockPackage.page),
  makeFolder: () => Promise.resolve(),
  copyPackageFile: () => (mockDisk.isFull ? Promise.reject(new Error('No space left')) : Promise.resolve()),
  deleteFile: async (path: string) => {
    if (path.endsWith('Web.bundle')) mockDisk.isFull = false;
  },
  moveFolder: (from: string) => Promise.resolve(mockMove(from)),
}));

test('each build of the app serves its own engine, whatever was copied before, on a nearly full phone too', async () => {
  const start = async (page: string, isDevMode = false) => {
    mockPackage.page = page;
    mockStored.set('DEV_MODE', isDevMode);
    mockMove.mockClear();
    mockDisk.isFull = true;
    await createSiteServer().ready();
    return mockMove.mock.calls.flat() as string[];
  };
  expect(await start('main.js?1')).toEqual(['/documents/next-site/Web.bundle']);
  expect(await start('main.js?1')).toEqual([]);
  expect(await start('main.js?2')).toEqual(['/documents/next-site/Web.bundle']);
  expect(await start('main.js?2', true)).toEqual(['/documents/next-site/DevModeWeb.bundle']);
});
