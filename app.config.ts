import type { ExpoConfig } from 'expo/config'

const id = process.env.EXPO_PUBLIC_ANDROID_PACKAGE || 'vn.quorvane.workplace'

/** The build settings. What differs between deployments comes from the environment: see README.md. */
export default {
  name: 'Quorvane',
  slug: 'quorvane',
  version: '1.0.0',
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  scheme: 'workplace',
  ios: { bundleIdentifier: id, supportsTablet: true },
  android: { package: id },
  web: { bundler: 'metro', output: 'single' },
  experiments: { chunking: { mode: 'granular' } },
} as ExpoConfig
