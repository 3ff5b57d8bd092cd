export default {
  preset: 'jest-expo',
  // The back end's tests choose their environment at their top: `@jest-environment node`.
  testMatch: ['<rootDir>/{src,backend,scripts}/**/*.test.{ts,tsx}'],
  // A back end started by a test shares the machine with the builds that run beside the tests.
  testTimeout: 120_000,
  // The phone's store in memory; its package asks for this stand-in in tests.
  moduleNameMapper: {
    '^@react-native-async-storage/async-storage$':
      '@react-native-async-storage/async-storage/jest/async-storage-mock',
  },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
};
