/**
 * What the phone itself does, where the preset's empty answers won't do. The libraries' own code runs on top of it.
 * The preset describes an iPhone: what Android lacks has to be taken away here.
 */
const { NativeModules, Platform } = require('react-native')
const { requireOptionalNativeModule } = require('expo-modules-core')

const { modules } = globalThis.expo
const isAndroid = Platform.OS === 'android'
const give = (name, parts) => {
  // Its own `addListener` would hide the working one.
  const { addListener, ...known } = requireOptionalNativeModule(name) ?? {}
  modules[name] = { ...known, ...parts }
}
const granted = async () => ({ granted: true, status: 'granted', canAskAgain: true })

give('ExponentConstants', { executionEnvironment: 'bare', manifest: require('../../app.config.ts').default })
give('ExpoApplication', { applicationId: 'vn.quorvane.workplace', nativeApplicationVersion: '1.0.0', androidId: 'a1' })
give('ExpoWebBrowser', {
  openBrowserAsync: async () => ({ type: 'cancel' }),
  openAuthSessionAsync: async () => ({ type: 'cancel' }),
  ...(isAndroid && { dismissBrowser: undefined, dismissAuthSession: undefined }),
})
give('ExpoCamera', {
  getCameraPermissionsAsync: granted,
  requestCameraPermissionsAsync: granted,
  getMicrophonePermissionsAsync: granted,
  requestMicrophonePermissionsAsync: granted,
})
give('ExpoDocumentPicker', { getDocumentAsync: async () => ({ canceled: true, assets: null }) })
give('ExpoMediaLibraryNext', {
  Asset: class {
    constructor(id) {
      this.id = id
    }
    // An iPhone puts what was done to a film behind its address.
    async getUri() {
      return `${this.id.replace('ph://', 'file:///')}.HEIC#edits`
    }
  },
  Album: class {},
  Query: class {},
  requestPermissionsAsync: granted,
  getPermissionsAsync: granted,
})
give('ExpoMediaLibrary', {
  MediaType: { photo: 'photo', video: 'video' },
  SortBy: { creationTime: 'creationTime' },
  getAlbumsAsync: async () => [],
  getAssetsAsync: async () => ({ assets: [], totalCount: 0, endCursor: '' }),
})
give('ExpoScreenCapture', { preventScreenCapture: async () => {}, allowScreenCapture: async () => {} })
give('ExpoScreenOrientation', { lockAsync: async () => {} })
give('ExpoNotificationPermissionsModule', { getPermissionsAsync: granted })
give('ExpoNotificationsEmitter', { getLastNotificationResponse: () => null })
give('ExpoNotificationsHandlerModule', {})
give('ExpoNotificationChannelManager', { setNotificationChannelAsync: async () => null })
give('ExpoNotificationChannelGroupManager', {})

const { File } = require('expo-file-system')
jest.mock('expo-file-system/legacy', () => ({
  ...jest.requireActual('expo-file-system/legacy'),
  readAsStringAsync: async (uri, { position, length }) => {
    const bytes = new (require('expo-file-system').File)(uri).bytesSync()
    return Buffer.from(bytes.slice(position, position + length)).toString('base64')
  },
}))
Object.assign(Object.getPrototypeOf(new File('file:///a').createUploadTask('')._nativeTask), {
  async start(url, file, { httpMethod: method, headers, uploadType, fieldName, mimeType }) {
    const leaving = new AbortController()
    const stopped = new Promise((_, fail) => {
      this.cancel = () => {
        leaving.abort()
        fail(new Error('The upload was cancelled'))
      }
    })
    let body = file.bytesSync()
    if (uploadType) {
      // The part is called as the file is on the disk, where an iPhone makes accents signs of their own.
      const name = file.uri
        .split('/')
        .at(-1)
        .normalize(isAndroid ? 'NFC' : 'NFD')
      const head = `Content-Disposition: form-data; name="${fieldName}"; filename="${name}"\r\nContent-Type: ${mimeType}`
      body = Buffer.concat([Buffer.from(`--end\r\n${head}\r\n\r\n`), body, Buffer.from('\r\n--end--\r\n')])
      headers = { ...headers, 'Content-Type': 'multipart/form-data; boundary=end' }
    }
    const request = new Request(url, { method, headers, body, signal: leaving.signal })
    const answer = await Promise.race([stopped, require('../requests').ask(request)])
    return { status: answer.status, headers: Object.fromEntries(answer.headers), body: await answer.text() }
  },
})
give(
  'ExpoFetchModule',
  require('./network').network(request => require('../requests').ask(request)),
)
jest.dontMock('expo/src/winter/FormData')
globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData)

NativeModules.RNCWebViewModule = {}
const ImageLoader = { getSize: async () => (isAndroid ? { width: 320, height: 240 } : [320, 240]) }
Object.defineProperty(NativeModules, 'ImageLoader', { value: ImageLoader })
give('ExpoDomWebViewModule', {
  ViewPrototypes: {
    ExpoDomWebViewModule: {
      async injectJavaScript(script) {
        require('./display').renderer.dispatchCommand(this, 'injectJavaScript', [script])
      },
    },
  },
})
// Expo's views count as plain ones.
const events = (...names) => Object.fromEntries(names.map(name => [`top${name}`, { registrationName: `on${name}` }]))
globalThis.expo.getViewConfig = () => ({
  validAttributes: {},
  directEventTypes: events('FullscreenEnter', 'FullscreenExit', 'Message', 'MountError', 'RenderProcessGone'),
})

jest.mock('@react-native-async-storage/async-storage', () => {
  const storage = require('@react-native-async-storage/async-storage/jest/async-storage-mock')
  const { multiGet } = storage
  // Texts stand there as UTF-8, and Android reads them through a window of 2 MB.
  const read = text => {
    const bytes = Buffer.from(text)
    if (require('react-native').Platform.OS === 'android' && bytes.length >= 2 ** 21) throw new Error('Row too big')
    return bytes.toString()
  }
  storage.multiGet = async keys => (await multiGet(keys)).map(([key, text]) => [key, text && read(text)])
  return storage
})
// Its motions run outside of JavaScript.
jest.mock('react-native-reanimated', () => ({ View: require('react-native').View }))
// The face camera is a plain view, and its detector an output that a test can call: `outputs[0].onFacesDetected`.
jest.mock('react-native-vision-camera', () => {
  const { createElement } = require('react')
  const photos = {
    async capturePhotoToFile() {
      const { File, Paths } = require('expo-file-system')
      const file = new File(Paths.cache, 'face.jpg')
      await file.write('face')
      return { filePath: file.uri.replace('file://', '') }
    },
  }
  return {
    Camera: props => {
      globalThis.faceCamera = props
      return createElement(require('react-native').View, { ref: props.ref, style: props.style })
    },
    CommonResolutions: {},
    usePhotoOutput: () => photos,
  }
})
jest.mock('react-native-vision-camera-face-detector', () => ({
  createFaceDetectorOutput: options => options,
  transformFacesToPreviewCoordinates: faces => faces,
}))
// A seal that hides nothing.
jest.mock('expo-crypto', () => {
  const key = async () => ({ encoded: async () => 'key' })
  return {
    ...jest.requireActual('expo-crypto'),
    randomUUID: () => crypto.randomUUID(),
    getRandomValues: array => crypto.getRandomValues(array),
    AESEncryptionKey: { generate: key, import: key },
    AESSealedData: { fromCombined: text => Buffer.from(text, 'base64') },
    aesEncryptAsync: async bytes => ({ combined: async () => Buffer.from(bytes).toString('base64') }),
    aesDecryptAsync: async bytes => bytes,
  }
})
