import { checkDetailDevice, checkDevice, checkIconByDevice } from './clientDevice'
import { highlightInclude, toASCIIString } from './foldText'
import { formatNumber } from './formatNumber'
import { convertHTMLContentLibrary } from './html'
import { isNullOrEmpty } from './isNullOrEmpty'
import { checkDateTimeLeave, checkTypeTimeLeave, getTypeTimeLeave, getUseableLeaveById } from './leaveRules'
import { OpenLinkBrowser } from './openLinkBrowser'
import { checkStatusViewEmployee, getViewSettingName } from './profileRights'
import { checkLockSalary } from './salaryLock'
import {
  getHourByShiftTimeFrame,
  getHoursByShiftInTimeFrame,
  getTime,
  getTimeHasRelax,
  getTimeRelax_Not,
} from './shiftHours'
import { dateTimeWithCondition, EFormatCode, ETimeFormat, formatCommonStringDate, tempo } from './shortDate'
import { keyStorage, Storage } from './storage'
import { throwError } from './throwError'
import { dateDifference, TimeAgo } from './timeAgo'
import { ToastShowLibrary } from './toast'
import {
  exchangeMiddleTime,
  formatTimeToInt,
  getHoursRelaxTime,
  getTimeKeepingOverShift,
  toFixedExponential,
} from './workTime'

export const DateHelper = { formatTimeToInt, exchangeMiddleTime }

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
  getTime,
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
