const preset = require('jest-expo/jest-preset');

const moduleNameMapper = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  projects: [
    {
      displayName: 'logic',
      testEnvironment: 'node',
      moduleNameMapper,
      testMatch: ['<rootDir>/{src,web-runner,dev,scripts}/**/*.test.ts'],
      transformIgnorePatterns: ['/node_modules/(?!(@scure|@noble|micro-packed)/)'],
    },
    {
      displayName: 'ui',
      preset: 'jest-expo',
      moduleNameMapper,
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      setupFiles: ['<rootDir>/test/setup.js'],
      transformIgnorePatterns: [
        preset.transformIgnorePatterns[0].replace('(?!(', '(?!(react-redux|@reduxjs|immer|@shopify|phosphor-react-native|@scure|@noble|micro-packed|'),
        ...preset.transformIgnorePatterns.slice(1),
      ],
    },
  ],
};
