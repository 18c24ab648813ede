import { notificationOperations } from './notification.ts'
import { notificationCentreOperations } from './notificationCentre.ts'
import { pushRegistration } from './push.ts'
import { uploadOperations } from './upload.ts'

/** The service for internal communication: one line for each kind of record. */
export const VelmoraIc = {
  ...notificationOperations,
  ...notificationCentreOperations,
  ...pushRegistration,
  ...uploadOperations,
}
