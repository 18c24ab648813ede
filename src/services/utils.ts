import * as fileKinds from '@/core/files/fileKinds'
import * as isNullOrEmpty from '@/core/isNullOrEmpty'
import * as concurrencyRequest from '@/core/load/concurrencyRequest'
import * as throwError from '@/core/messages/throwError'
import * as warnings from '@/core/messages/warnings'
import * as foldText from '@/core/text/foldText'
import * as formatNumber from '@/core/text/formatNumber'
import * as html from '@/core/text/html'
import * as links from '@/core/text/links'
import * as query from '@/core/text/query'
import * as calendarTexts from '@/core/time/calendarTexts'
import * as deadline from '@/core/time/deadline'
import * as formatTime from '@/core/time/formatTime'
import * as timeAgo from '@/core/time/timeAgo'
import { RangeTime } from '@/core/time/workTime'
import * as avatars from './avatars'
import * as cache from './cache'
import * as checkInMap from './checkInMap'
import * as codes from './codes'
import { compressVideo, uploadAttach, uploadOrFail } from './files/upload'
import * as notificationModules from './notificationModules'
import * as orgs from './orgs'
import * as permissions from './permissions'
import * as senderName from './senderName'
import * as viewerContext from './viewerContext'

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
