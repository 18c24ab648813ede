import { type Done, gives, post } from '../transport/operation.ts'

/** Tells people of something that happened to an item. */
export type NotificationRequest = {
  /** User ids of those who get the notice. */
  sendToUser?: number[]
  content: string
  /** The item's web address. */
  link: string
  /** The module number of the feature; it decides where a tap on the notice leads. */
  module: number
  taggedIds?: number[]
  mentionIds?: number[]
}

export const notificationOperations = {
  sentNotiTicket: post('ic', '/notification/sentNotiTicket', (request: NotificationRequest) => request, gives<Done>),
}
