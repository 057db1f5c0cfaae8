require('react-native-gesture-handler/jestSetup');
// Without the native module the key-value store keeps its data in memory.
jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
