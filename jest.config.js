if (!Map.groupBy)
  throw new Error(`Jest needs our own Node, node_modules/.bin/node, and this is ${process.version}: npm run jest`)
Object.assign(process.env, require('./sandbox/settings.json'), { TZ: 'Asia/Ho_Chi_Minh' })

const modern = 'react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|react-redux|lucide|hono'

/** As the bundler looks for a file: every "ts" before any "tsx", whatever platform it is for. */
function asBundled(extensions) {
  const kinds = extensions.filter(extension => !extension.includes('.'))
  const rank = extension => kinds.indexOf(extension.split('.').at(-1))
  return extensions.toSorted((one, other) => rank(one) - rank(other))
}

function project(platform, { setupFile, ...own }) {
  const { watchPlugins, passWithNoTests, maxWorkers, ...preset } = require(`jest-expo/${platform}/jest-preset`)
  return {
    ...preset,
    setupFiles: [...preset.setupFiles, setupFile],
    // React keeps the clock it finds when it is loaded, so the clock is replaced before that.
    fakeTimers: { enableGlobally: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick', 'performance'] },
    moduleNameMapper: {
      '^@react-native/assets-registry/registry$': '<rootDir>/node_modules/react-native/src/asset-registry.js',
      ...preset.moduleNameMapper,
      '^@/(.*)$': '<rootDir>/src/$1',
      '^pdfjs-dist/|\\.wasm$': '<rootDir>/tests/binary.js',
    },
    transform: { ...preset.transform, '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
    moduleFileExtensions: asBundled([...new Set([...preset.moduleFileExtensions, 'mjs'])]),
    transformIgnorePatterns: [`/node_modules/(?!(${modern}))`],
    modulePathIgnorePatterns: ['<rootDir>/(\\.cache|dist|public)/'],
    cacheDirectory: '<rootDir>/.cache/jest',
    ...own,
  }
}

/** The same file crawls a feature in the browser and on both phones. */
const crawls = '<rootDir>/src/**/crawl.test.ts'

const phone = {
  testEnvironment: './tests/phone/environment.js',
  setupFile: './tests/phone/setup.js',
  testMatch: ['<rootDir>/tests/phone/*.test.{ts,tsx}', crawls],
}

module.exports = {
  // A cold cache on a busy machine takes its time.
  testTimeout: 30_000,
  // There a worker may also take a second to end, which jest would call a leak.
  workerGracefulExitTimeout: 10_000,
  projects: [
    project('web', {
      testEnvironment: './tests/environment.js',
      setupFile: './tests/setup.js',
      setupFilesAfterEnv: ['@testing-library/jest-dom'],
      testMatch: ['<rootDir>/{src,sandbox,tests,scripts}/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/phone/'],
    }),
    project('android', phone),
    project('ios', phone),
  ],
}
