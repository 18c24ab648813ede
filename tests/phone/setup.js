const { measures, phone, renderer } = require('./display')

// The preset swaps React Native's components for empty shells. Here the real ones run, on the real renderer.
for (const name of [
  'Components/ActivityIndicator/ActivityIndicator',
  'Components/RefreshControl/RefreshControl',
  'Components/ScrollView/ScrollView',
  'Components/TextInput/TextInput',
  'Components/View/View',
  'Components/View/ViewNativeComponent',
  'Image/Image',
  'Modal/Modal',
  'NativeComponent/NativeComponentRegistry',
  'ReactNative/RendererProxy',
  'Text/Text',
]) {
  jest.dontMock(`react-native/Libraries/${name}`)
}
// The libraries' views are described by a step of the bundler; here each counts as a plain view.
const mockAttributes = { fullScreenSwipeEnabled: true, statusBarStyle: true, font: true, fill: true }
jest.mock('react-native/Libraries/Utilities/codegenNativeComponent', () => ({
  __esModule: true,
  default: name =>
    require('react-native').NativeComponentRegistry.get(name, () => ({
      uiViewClassName: name,
      validAttributes: mockAttributes,
    })),
}))
jest.mock('react-native/Libraries/ReactNative/requireNativeComponent', () =>
  jest.requireMock('react-native/Libraries/Utilities/codegenNativeComponent'),
)
Object.assign(globalThis, {
  nativeFabricUIManager: renderer,
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
  IS_REACT_ACT_ENVIRONMENT: false,
})
const { NativeModules, Platform } = require('react-native')
phone.isAndroid = Platform.OS === 'android'
Object.assign(NativeModules, { NativeDOMCxx: measures, NativeAnimatedTurboModule: NativeModules.NativeAnimatedModule })

// The preset's clock keeps a record of each time that it is read, which React does a million times.
performance.now = performance.now.getMockImplementation()
require('../plainElements')

require('./abilities')

// The libraries talk a lot. What is wrong comes as an error.
for (const level of ['debug', 'log', 'info', 'warn']) console[level] = () => {}
