export default {
  preset: 'jest-expo',
  // The back end's tests choose their environment at their top: `@jest-environment node`.
  testMatch: ['<rootDir>/{src,backend,scripts}/**/*.test.{ts,tsx}'],
  // The phone's store in memory; its package asks for this stand-in in tests.
  moduleNameMapper: {
    '^@react-native-async-storage/async-storage$':
      '@react-native-async-storage/async-storage/jest/async-storage-mock',
  },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
};
