import { getAvatar, getNameHomePage } from '@/services/avatars'
import { FileHandler } from '@/services/files/fileHandlers'
import { getNotificationHeader } from '@/services/notificationModules'
import { GetBody } from '@/services/viewerContext'
import { libraryUtils } from './libraryUtils'
import * as modules from './modules'
import { getNameNotifitcation } from './senderName'

/** The component library's utilities, under the names it knows them by. */
export const LibHelpers = {
  ...libraryUtils,
  ...modules,
  FileHandler,
  getAvatar,
  getNameHomePage,
  getNotificationHeader,
  getNotificationName: getNameNotifitcation,
  getBody: GetBody,
}
