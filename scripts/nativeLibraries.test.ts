import { existsSync, readFileSync } from 'node:fs';
import listed from 'expo/bundledNativeModules.json';

/** Installed on purpose, although Expo lists other versions. */
const exceptions: Record<string, string> = {
  // Developed against this React Native; the listed version was not.
  'react-native-gesture-handler': '3.5.1',
  // The newest ones: npm does not have the listed patches yet.
  'expo-splash-screen': '58.0.15',
  'expo-updates': '58.0.23',
  'jest-expo': '58.0.16',
};

/** The list names either one version or, as in "~58.0.14", the oldest patch that will do. */
function fits(version: string, range: string): boolean {
  const [major, minor, patch] = version.split('.');
  const [, oldestPatch] = range.split(`~${major}.${minor}.`);
  return version === range || Number(patch) >= Number(oldestPatch);
}

// Some bring ready-made code for iPhones. If it calls what Expo's core no longer has, the app ends at every start.
test('the libraries with native code fit the installed Expo', () => {
  const misfits = Object.entries(listed).flatMap(([name, range]) => {
    const file = `node_modules/${name}/package.json`;
    if (!existsSync(file)) return [];
    const { version } = JSON.parse(readFileSync(file, 'utf8')) as { version: string };
    return fits(version, range) || version === exceptions[name] ? [] : [`${name} ${version}, not ${range}`];
  });
  expect(misfits).toEqual([]);
});
