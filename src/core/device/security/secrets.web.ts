import { keyValueStore } from '../keyValueStore.web'

/** A browser has no secure store: the web build, which serves development and tests, keeps plain text. */
export const secrets = keyValueStore
