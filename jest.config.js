const preset = require('jest-expo/web/jest-preset')

Object.assign(process.env, require('./sandbox/settings.json'), { TZ: 'Asia/Ho_Chi_Minh' })

const modern = 'react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|lucide|hono'

module.exports = {
  ...preset,
  testEnvironment: './tests/environment.js',
  setupFiles: [...preset.setupFiles, './tests/setup.js'],
  setupFilesAfterEnv: ['@testing-library/jest-dom'],
  // React keeps the clock it finds when it is loaded, so the clock is replaced before that.
  fakeTimers: { enableGlobally: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick', 'performance'] },
  // A cold cache on a busy machine takes its time.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/{src,sandbox,tests,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^@react-native/assets-registry/registry$': '<rootDir>/node_modules/react-native/src/asset-registry.js',
    ...preset.moduleNameMapper,
  },
  transform: { ...preset.transform, '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  moduleFileExtensions: [...new Set([...preset.moduleFileExtensions, 'mjs'])],
  transformIgnorePatterns: [`/node_modules/(?!(${modern}))`],
  cacheDirectory: '<rootDir>/.cache/jest',
}
