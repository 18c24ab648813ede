import { getAvatar, getNameHomePage } from './avatars'
import { FileHandler } from './files/fileHandlers'
import { libraryUtils } from './libraryUtils'
import * as modules from './modules'
import { getNotificationHeader } from './notificationModules'
import { getNameNotifitcation } from './senderName'
import { GetBody } from './viewerContext'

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
