import { createContext } from 'node:vm'
import nitro from '../node_modules/nitro-core/package.json' with { type: 'json' }
import { measures, renderer } from '../tests/phone/display.ts'
import { network } from '../tests/phone/network.ts'

/** Has every part that is asked for, also as a class to build upon; no call ever brings anything. */
const anything = (known = class {}) =>
  new Proxy(known, {
    get(_, name) {
      if (name in known || typeof name === 'symbol' || name === '__esModule') return known[name]
      return name.endsWith('Async') ? async () => {} : anything()
    },
    apply: () => anything(),
    construct: (_, _words, { prototype }) => anything(Object.create(prototype)),
  })

const window = { width: 360, height: 640, scale: 3, fontScale: 1 }
const sizes = { Dimensions: { window, windowPhysicalPixels: window } }

/** Only other kinds of builds and other versions have these. */
const absent = ['EXDevLauncher', 'ExpoGo', 'ExpoUpdates', 'PlatformLocalStorage', 'RNC_AsyncSQLiteDBStorage']
const modules = make => new Proxy({}, { get: (_, name) => (absent.includes(name) ? null : make(name)) })

/**
 * What a bundle finds on a phone, as the globals that it runs in. `faults` gets what would end the application there,
 * `callable` what the phone may call, `signInPage` gives the address with which the browser comes back.
 */
export function builtPhone({ faults, callable, ask, signInPage }) {
  const native = {
    ExceptionsManager: { reportException: ({ message }) => faults.push(message) },
    // React Native as it comes.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
    NativeDOMCxx: measures,
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now(), getSupportedPerformanceEntryTypes: () => [] },
    RNCAsyncStorage: {
      multiGet: (_, tell) => tell(null, []),
      multiSet: (_, tell) => tell(null),
      multiRemove: (_, tell) => tell(null),
    },
  }
  const expo = {
    ExponentConstants: { executionEnvironment: 'bare', manifest: { scheme: 'workplace' } },
    ExpoApplication: { applicationId: 'vn.quorvane.workplace', nativeApplicationVersion: '1.0.0' },
    ExpoCryptoAES: {
      EncryptionKey: Object.assign(class {}, { generate: async () => ({ encoded: async () => 'key' }) }),
      encryptAsync: async () => ({ combined: async () => 'sealed' }),
    },
    ExpoFetchModule: network(ask),
    FileSystem: {
      FileSystemDirectory: anything(
        class {
          listAsRecords() {
            return []
          }
        },
      ),
    },
    ExpoLocalization: { getLocales: () => [], getCalendars: () => [{}] },
    ExpoWebBrowser: {
      openAuthSessionAsync: async page => ({ type: 'success', url: await signInPage(page) }),
      // Android's browser comes back by a link.
      async openBrowserAsync(page) {
        signInPage(page).then(url => callable.RCTDeviceEventEmitter().emit('url', { url }))
        return { type: 'opened' }
      },
    },
  }
  const context = createContext({
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, atob, btoa, TextEncoder, TextDecoder },
    nativeFabricUIManager: renderer,
    nativeModuleProxy: modules(name => native[name] ?? anything({ getConstants: () => sizes })),
    expo: anything({ modules: modules(name => anything(expo[name])), getViewConfig: () => ({ validAttributes: {} }) }),
    __workletsModuleProxy: anything(),
    __reanimatedModuleProxy: anything(),
    NitroModulesProxy: anything({ version: nitro.version }),
    RN$Bridgeless: true,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$registerCallableModule: (name, make) => {
      callable[name] = make
    },
  })
  context.console = { debug() {}, log() {}, info() {}, warn() {}, error() {} }
  return context
}
