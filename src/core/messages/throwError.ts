/** For a caller's mistake, such as an argument of the wrong kind. */
export const throwError = (message: string): never => {
  throw new Error(message)
}
