import * as fileKinds from '@/core/files/fileKinds'
import * as isNullOrEmpty from '@/core/isNullOrEmpty'
import * as throwError from '@/core/messages/throwError'
import * as warnings from '@/core/messages/warnings'
import * as foldText from '@/core/text/foldText'
import * as formatNumber from '@/core/text/formatNumber'
import * as html from '@/core/text/html'
import * as links from '@/core/text/links'
import * as query from '@/core/text/query'
import * as calendarTexts from '@/core/time/calendarTexts'
import * as formatTime from '@/core/time/formatTime'
import * as timeAgo from '@/core/time/timeAgo'
import { RangeTime } from '@/core/time/workTime'
import * as avatars from '@/services/avatars'
import * as cache from '@/services/cache'
import * as checkInMap from '@/services/checkInMap'
import * as codes from '@/services/codes'
import { compressVideo, uploadAttach, uploadOrFail } from '@/services/files/upload'
import * as notificationModules from '@/services/notificationModules'
import * as orgs from '@/services/orgs'
import * as permissions from '@/services/permissions'
import * as viewerContext from '@/services/viewerContext'
import * as concurrencyRequest from '../core/load/concurrencyRequest'
import * as deadline from '../core/time/deadline'
import * as senderName from './senderName'

/** What screens of every kind share, each topic in a file of its own. */
export const Utils = {
  ...calendarTexts,
  ...concurrencyRequest,
  ...deadline,
  ...fileKinds,
  ...foldText,
  ...formatNumber,
  ...formatTime,
  ...html,
  ...isNullOrEmpty,
  ...links,
  ...query,
  ...throwError,
  ...timeAgo,
  ...warnings,
  ...avatars,
  ...cache,
  ...checkInMap,
  ...codes,
  ...notificationModules,
  ...orgs,
  ...permissions,
  ...senderName,
  ...viewerContext,
  RangeTime,
  compressVideo,
  uploadAttach,
  uploadOrFail,
}
