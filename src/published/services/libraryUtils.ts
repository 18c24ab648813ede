/*
 * Collects helpers for text, time, storage, devices and leave into one object and does no work of
 * its own. The keys are what callers rely on, and some differ from the function behind them:
 * `ToastShow` is `ToastShowLibrary`, and `convertHTMLContent` is `convertHTMLContentLibrary`.
 * `LibHelpers` spreads this object first, so a later entry there with the same key replaces the
 * one from here.
 */
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { throwError } from '@/core/messages/throwError'
import { ToastShowLibrary } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { keyStorage, Storage } from '@/core/storage'
import { highlightInclude, toASCIIString } from '@/core/text/foldText'
import { formatNumber } from '@/core/text/formatNumber'
import { convertHTMLContentLibrary } from '@/core/text/html'
import { dateDifference } from '@/core/time/dateDifference'
import {
  getHourByShiftTimeFrame,
  getHoursByShiftInTimeFrame,
  getTimeHasRelax,
  getTimeRelax_Not,
  leaveTimesOf,
} from '@/core/time/shiftHours'
import { dateTimeWithCondition, EFormatCode, ETimeFormat, formatCommonStringDate, tempo } from '@/core/time/shortDate'
import { TimeAgo } from '@/core/time/timeAgo'
import {
  exchangeMiddleTime,
  formatTimeToInt,
  getHoursRelaxTime,
  getTimeKeepingOverShift,
  toFixedExponential,
} from '@/core/time/workTime'
import { checkDateTimeLeave, checkTypeTimeLeave, getTypeTimeLeave, getUseableLeaveById } from '@/services/hr/leaveRules'
import { checkStatusViewEmployee, getViewSettingName } from '@/services/hr/profileRights'
import { checkLockSalary } from '@/services/hr/salaryLock'
import { checkDetailDevice, checkDevice, checkIconByDevice } from '../core/clientDevice'

/**
 * Exported by itself and also reachable as `libraryUtils.DateHelper`; both are the same object.
 */
export const DateHelper = { formatTimeToInt, exchangeMiddleTime }

/**
 * Puts rules for leave, profiles and salary next to sums of working hours under one name.
 * `getTime` is the only key here that differs from its function, `leaveTimesOf`, so a search for
 * the key does not lead to the code.
 */
export const HrHelper = {
  checkLockSalary,
  checkStatusViewEmployee,
  getViewSettingName,
  getUseableLeaveById,
  getTimeKeepingOverShift,
  getTypeTimeLeave,
  getHoursByShiftInTimeFrame,
  getHourByShiftTimeFrame,
  getHoursRelaxTime,
  toFixedExponential,
  checkTypeTimeLeave,
  checkDateTimeLeave,
  getTimeHasRelax,
  getTimeRelax_Not,
  getTime: leaveTimesOf,
}

/** The component library's utilities, as far as they need no service. */
export const libraryUtils = {
  TimeAgo,
  formatCommonStringDate,
  dateTimeWithCondition,
  isNullOrEmpty,
  toASCIIString,
  highlightInclude,
  formatNumber,
  ToastShow: ToastShowLibrary,
  checkDevice,
  checkIconByDevice,
  checkDetailDevice,
  throwError,
  convertHTMLContent: convertHTMLContentLibrary,
  tempo,
  ETimeFormat,
  EFormatCode,
  dateDifference,
  DateHelper,
  storage: Storage,
  HrHelper,
  keyStorage,
  OpenLinkBrowser,
}
