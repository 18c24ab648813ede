import { type Done, gives, post } from '../transport/operation.ts'

export const accountOperations = {
  /** Asks for the deletion of the signed-in person's account; people at the company carry it out. */
  deleteAccount: post('hr', '/account/deleteAccount', () => ({}), gives<Done>),
}
