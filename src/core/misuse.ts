import { throwError } from './messages/throwError'

/** Wrong use by our own code: an error while we develop and test, a line in the log of a release. */
export const misuse = (message: string) => (__DEV__ ? throwError(message) : console.warn(message))
