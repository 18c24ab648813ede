import { bannerOperations } from './banner.ts'
import { groupOperations } from './group.ts'
import { mailOperations } from './mail.ts'
import { notificationOperations } from './notification.ts'
import { notificationCentreOperations } from './notificationCentre.ts'
import { pollOperations } from './poll.ts'
import { pushRegistration } from './push.ts'
import { threadOperations } from './thread.ts'
import { uploadOperations } from './upload.ts'

/** The service for internal communication: one line for each kind of record. */
export const VelmoraIc = {
  ...mailOperations,
  ...bannerOperations,
  ...groupOperations,
  ...threadOperations,
  ...notificationOperations,
  ...notificationCentreOperations,
  ...pollOperations,
  ...pushRegistration,
  ...uploadOperations,
}
