/** True in development builds and tests; the bundler puts the value in. */
declare const __DEV__: boolean
