import { get, gives } from '../transport/operation.ts'

export const mailOperations = {
  /** How many mails of the inbox nobody has opened yet. */
  getCountMailNotSeen: get('ic', '/mail/getCountMailNotSeen', () => ({}), gives<{ data: { totalCount: number } }>),
}
