const preset = require('jest-expo/jest-preset');

const moduleNameMapper = { '^@/(.*)$': '<rootDir>/src/$1' };
// It may hold a copy of the project, with a package of the same name.
const modulePathIgnorePatterns = ['<rootDir>/.cache/'];

module.exports = {
  // The engines of the tests live as long as their page, and nobody closes that.
  forceExit: true,
  // A busy machine is slow, but a test that hangs must still end.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'logic',
      testEnvironment: 'node',
      modulePathIgnorePatterns,
      // Device facilities are their browser twins here: they need no React Native.
      moduleNameMapper: {
        '^@/platform/([^/]+)$': ['<rootDir>/src/platform/$1/index.web', '<rootDir>/src/platform/$1'],
        ...moduleNameMapper,
      },
      setupFiles: ['<rootDir>/test/page.js'],
      transform: { '\\.png$': '<rootDir>/test/pictures.js', '\\.[jt]sx?$': 'babel-jest' },
      testMatch: ['<rootDir>/{src,web-runner,dev,scripts}/**/*.test.ts'],
      transformIgnorePatterns: [
        '/node_modules/(?!(@react-navigation|@scure|@noble|marked|micro-packed|expo/virtual)/)',
      ],
    },
    {
      displayName: 'ui',
      preset: 'jest-expo',
      modulePathIgnorePatterns,
      moduleNameMapper: {
        // These need a native module even to be loaded.
        '^@/platform/(async-store|biometrics|camera|file-server|package-files|photos|share)$':
          '<rootDir>/src/platform/$1/index.web',
        ...moduleNameMapper,
      },
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      setupFiles: ['<rootDir>/test/storage.js', '<rootDir>/test/setup.js'],
      transformIgnorePatterns: [
        preset.transformIgnorePatterns[0].replace(
          '(?!(',
          '(?!(react-redux|@reduxjs|immer|phosphor-react-native|marked|@scure|@noble|micro-packed|',
        ),
        ...preset.transformIgnorePatterns.slice(1),
      ],
    },
  ],
};
