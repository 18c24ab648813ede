import { readFileSync, renameSync, writeFileSync } from 'node:fs'
import type { ExpoConfig } from 'expo/config'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withDangerousMod,
  withMainApplication,
} from 'expo/config-plugins'

const id = process.env.EXPO_PUBLIC_ANDROID_PACKAGE || 'vn.quorvane.workplace'
const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_PLIST, BUILD_NUMBER = '1', EXPO_PUBLIC_PUSH_PROJECT_ID } = process.env
const inter = 'node_modules/@expo-google-fonts/inter'
const needs = (thing: string, use: string) => `Quorvane cần ${thing} để ${use}.`

// Expo sets NODE_ENV for every export and release build.
const isRelease = process.env.EXPO_PUBLIC_PRODUCTION === 'true' || process.env.NODE_ENV === 'production'
const missing = ['API_HOST', 'AUTHORITY', 'CLIENT_ID', 'REQUEST_KEY_PREFIX', 'HOME_PAGE']
  .map(name => `EXPO_PUBLIC_${name}`)
  .filter(name => !process.env[name])
if (isRelease && missing.length) throw new Error(`A release needs ${missing.join(', ')}: see README.md.`)

/** The sandbox speaks plain http, which iOS has to be told. Android's debug builds allow it anyway. */
const forSandbox = /^localhost(:|$)/.test(process.env.EXPO_PUBLIC_API_HOST ?? '') && {
  infoPlist: {
    NSAppTransportSecurity: {
      NSAllowsLocalNetworking: true,
      NSExceptionDomains: { localhost: { NSIncludesSubdomains: true, NSExceptionAllowsInsecureHTTPLoads: true } },
    },
  },
}

/** Can go when the plugin of the analytics library finds this place in Expo's application delegate by itself. */
const startsAnalytics: ConfigPlugin = config =>
  withAppDelegate(config, delegate => {
    const { modResults: file } = delegate
    const [start, before] = ['FirebaseApp.configure()', 'let delegate = ReactNativeDelegate()']
    if (!file.contents.includes(start)) file.contents = file.contents.replace(before, `${start}\n    ${before}`)
    return delegate
  })

/**
 * Android's HTTP client sends again by itself when the connection breaks. A request that had arrived would be there
 * twice, so a body may be read only once. It also goes on using a connection that has died, in a lift for example,
 * unless it asks now and then for a sign of life.
 *
 * And it goes on over mobile data after the phone has joined the company's Wi-Fi, so that check-in would take people for
 * outside. Once the network has changed, each request first closes the connections that are idle, until none is left.
 */
const httpClient = `com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      val networks = getSystemService(CONNECTIVITY_SERVICE) as android.net.ConnectivityManager
      val connections = okhttp3.ConnectionPool()
      var used: android.net.Network? = null
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder().addInterceptor { chain ->
        val network = networks.activeNetwork
        if (network != used) {
          connections.evictAll()
          if (connections.connectionCount() == 0) used = network
        }
        val request = chain.request()
        val once = request.body?.let { body ->
          object : okhttp3.RequestBody() {
            override fun contentType() = body.contentType()
            override fun contentLength() = body.contentLength()
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
            override fun isOneShot() = true
          }
        }
        chain.proceed(request.newBuilder().method(request.method, once).build())
      }.connectionPool(connections).pingInterval(20, java.util.concurrent.TimeUnit.SECONDS).build()
    }`
const withHttpClient: ConfigPlugin = config =>
  withMainApplication(config, application => {
    const { modResults: file } = application
    const before = 'loadReactNative(this)'
    if (!file.contents.includes(httpClient))
      file.contents = file.contents.replace(`    ${before}`, `    ${httpClient}\n    ${before}`)
    return application
  })

/**
 * Otherwise whoever connects a keyboard or a scanner, or changes the letters or the language in the phone's settings,
 * loses what they have open.
 */
const staysOpen: ConfigPlugin = config =>
  withAndroidManifest(config, manifest => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults).$
    activity['android:configChanges'] +=
      '|navigation|touchscreen|fontScale|fontWeightAdjustment|density|locale|layoutDirection'
    return manifest
  })

/** In dark mode some makers' phones, such as Xiaomi's, recolour whatever doesn't forbid it, pictures too. */
const keepsColors: ConfigPlugin = config =>
  withAndroidStyles(config, styles => {
    AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    })
    return styles
  })

/**
 * The web view's library lets every page film and listen as soon as the application may, and has no setting for it. With
 * this, a page that mustn't know the place can do neither.
 */
const webView = 'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview'
const additions = [
  ['RNCWebViewManagerImpl.kt', 'view.settings.setGeolocationEnabled(value)', '\n        view.tag = value'],
  [
    'RNCWebChromeClient.java',
    'public void onPermissionRequest(final PermissionRequest request) {',
    '\n        if (Boolean.FALSE.equals(mWebView.getTag())) {\n            request.deny();\n            return;\n        }',
  ],
] as const
const strangersDontFilm: ConfigPlugin = config =>
  withDangerousMod(config, [
    'android',
    project => {
      for (const [name, place, addition] of additions) {
        const file = `${project.modRequest.projectRoot}/${webView}/${name}`
        const text = readFileSync(file, 'utf8')
        if (text.includes(place + addition)) continue
        if (!text.includes(place)) throw new Error(`${name} has changed: where does it let a page film now?`)
        // In one step: several projects may be written at a time.
        writeFileSync(`${file}.${process.pid}`, text.replace(place, place + addition))
        renameSync(`${file}.${process.pid}`, file)
      }
      return project
    },
  ])

/** The build settings. What differs between deployments comes from the environment: see README.md. */
export default {
  name: 'Quorvane',
  slug: 'quorvane',
  version: '1.0.0',
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: 'workplace',
  icon: './src/shell/pictures/icon.png',
  ios: {
    bundleIdentifier: id,
    buildNumber: BUILD_NUMBER,
    supportsTablet: false,
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    ...forSandbox,
  },
  android: {
    package: id,
    versionCode: Number(BUILD_NUMBER),
    permissions: ['android.permission.ACCESS_NETWORK_STATE'],
    adaptiveIcon: { foregroundImage: './src/shell/pictures/iconForeground.png', backgroundColor: '#FFFFFF' },
    // The template asks for the first, to draw over other applications; the analytics library for those of advertising.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'com.google.android.gms.permission.AD_ID',
    ],
    googleServicesFile: GOOGLE_SERVICES_FILE,
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/shell/pictures/icon.png' },
  // Expo's build service can't write it here by itself.
  extra: { eas: { projectId: EXPO_PUBLIC_PUSH_PROJECT_ID } },
  plugins: [
    // What the system itself writes, such as "Copy" over a text, is English otherwise.
    ['expo-localization', { supportedLocales: { ios: ['vi'] } }],
    [
      'expo-font',
      {
        ios: {
          // Unlike a browser and Android, an iPhone doesn't slant letters by itself.
          fonts: ['400Regular', '500Medium', '600SemiBold', '400Regular_Italic', '600SemiBold_Italic'].map(
            name => `${inter}/${name}/Inter_${name}.ttf`,
          ),
        },
        android: {
          fonts: [
            {
              fontFamily: 'Inter',
              fontDefinitions: [
                { path: `${inter}/400Regular/Inter_400Regular.ttf`, weight: 400 },
                { path: `${inter}/500Medium/Inter_500Medium.ttf`, weight: 500 },
                { path: `${inter}/600SemiBold/Inter_600SemiBold.ttf`, weight: 600 },
              ],
            },
          ],
        },
      },
    ],
    ['expo-local-authentication', { faceIDPermission: needs('Face ID', 'mở khoá ứng dụng') }],
    'expo-secure-store',
    [
      'expo-camera',
      {
        cameraPermission: needs('máy ảnh', 'chấm công bằng khuôn mặt và chụp ảnh đính kèm'),
        microphonePermission: needs('micrô', 'quay video đính kèm'),
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: needs('ảnh', 'đính kèm ảnh và video'),
        savePhotosPermission: needs('thư viện ảnh', 'lưu ảnh bạn tải về'),
        granularPermissions: ['photo', 'video'],
        // The photo picker asks by a button: what an iPhone opens by itself would lie beneath the picker.
        preventAutomaticLimitedAccessAlert: true,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: needs('vị trí', 'chấm công tại nơi làm việc'),
        locationFullAccuracyPermission: needs('vị trí chính xác', 'chấm công tại nơi làm việc'),
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-notifications',
      { icon: './src/shell/pictures/iconNotification.png', color: '#275FBC', defaultChannel: 'default' },
    ],
    [
      'expo-splash-screen',
      { image: './src/shell/pictures/iconForeground.png', imageWidth: 200, backgroundColor: '#FFFFFF' },
    ],
    ['expo-video', { supportsPictureInPicture: true }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    withHttpClient,
    staysOpen,
    keepsColors,
    strangersDontFilm,
    [
      'expo-build-properties',
      {
        // The library that writes videos asks for a logger that it can do without. A release build would stop at that.
        android: { extraProguardRules: '-dontwarn org.slf4j.impl.StaticLoggerBinder' },
        ...(GOOGLE_SERVICES_PLIST && { ios: { useFrameworks: 'dynamic' } }),
      },
    ],
    // Analytics on Android needs no more than its file. These stop a build that lacks one.
    ...(GOOGLE_SERVICES_PLIST
      ? [
          '@react-native-firebase/app',
          ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
          startsAnalytics,
        ]
      : []),
  ],
  experiments: { chunking: { mode: 'granular' } },
} as ExpoConfig
