/*
 * Parameters with which each announcement screen opens as a sample.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  NotificationList: {},
  DetailNotification: { params: { data: { id: '3' } } },
}
