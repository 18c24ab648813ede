import * as calendarTexts from '../core/calendarTexts'
import * as concurrencyRequest from '../core/concurrencyRequest'
import * as deadline from '../core/deadline'
import * as fileKinds from '../core/fileKinds'
import * as foldText from '../core/foldText'
import * as formatNumber from '../core/formatNumber'
import * as formatTime from '../core/formatTime'
import * as html from '../core/html'
import * as isNullOrEmpty from '../core/isNullOrEmpty'
import * as links from '../core/links'
import * as query from '../core/query'
import * as throwError from '../core/throwError'
import * as timeAgo from '../core/timeAgo'
import * as warnings from '../core/warnings'
import { RangeTime } from '../core/workTime'
import * as avatars from './avatars'
import * as cache from './cache'
import * as checkInMap from './checkInMap'
import * as codes from './codes'
import * as notificationModules from './notificationModules'
import * as orgs from './orgs'
import * as permissions from './permissions'
import * as senderName from './senderName'
import { compressVideo, uploadAttach, uploadOrFail } from './upload'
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
