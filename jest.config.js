export default {
  preset: 'jest-expo',
  // The back end's tests choose their environment at their top: `@jest-environment node`.
  testMatch: ['<rootDir>/{src,backend,scripts}/**/*.test.{ts,tsx}'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
};
