import { announcementOperations } from './announcement.ts'
import { bannerOperations } from './banner.ts'
import { bookingOperations } from './booking.ts'
import { documentOperations } from './documents.ts'
import { groupOperations } from './group.ts'
import { learningOperations } from './learning/operations.ts'
import { mailOperations } from './mail.ts'
import { mailSendingOperations } from './mailSending.ts'
import { notificationOperations } from './notification.ts'
import { notificationCentreOperations } from './notificationCentre.ts'
import { pollOperations } from './poll.ts'
import { pushRegistration } from './push.ts'
import { threadOperations } from './thread.ts'
import { threadPollOperations } from './threadPoll.ts'
import { uploadOperations } from './upload.ts'

/** The service for internal communication: one line for each kind of record. */
export const VelmoraIc = {
  ...mailOperations,
  ...mailSendingOperations,
  ...announcementOperations,
  ...bannerOperations,
  ...groupOperations,
  ...threadOperations,
  ...threadPollOperations,
  ...notificationOperations,
  ...notificationCentreOperations,
  ...pollOperations,
  ...bookingOperations,
  ...documentOperations,
  ...learningOperations,
  ...pushRegistration,
  ...uploadOperations,
}
