import { get, gives } from '../transport/operation.ts'

export const serverTimeOperations = {
  /** The answer is the time itself, as a text. */
  getDateTimeServer: get('hr', '/serverTime/getDateTimeServer', () => ({}), gives<string>),
}
