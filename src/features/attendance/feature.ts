/*
 * Gathers the parts of attendance into one feature and adds its menu entries, quick-create buttons
 * and link rules. An entry leads on either by a `route` or by an `open` function; asking for work
 * uses `openCreateWork` in both places, because its target depends on a setting read at the press.
 */
import { feature } from '@/navigation/routes'
import { workApproval } from './approval/feature'
import { workList } from './approval/workList/feature'
import { checkIn } from './checkIn/feature'
import { createWork } from './createNewWorks/feature'
import { face } from './face/feature'
import { openCreateWork } from './openCreateWork'
import { ownTime } from './ownTime/feature'
import { employeeRequests } from './requests/feature'

export const attendance = feature({
  parts: [checkIn, ownTime, workApproval, workList, face, employeeRequests, createWork],
  menu: [
    {
      group: 'hr',
      key: 'checkin',
      title: 'Chấm công',
      icon: 'Icons.clock_check',
      route: 'CheckInV2',
      params: {},
    },
    { group: 'hr', key: 'timesheet', title: 'Bảng công', icon: 'Icons.calendar_date', route: 'Timesheet' },
    { group: 'hr', key: 'timeWorking', title: 'Lịch công', icon: 'Icons.calendar', route: 'TimeWorkingCalendar' },
    {
      group: 'hr',
      key: 'create_works',
      title: 'Yêu cầu tạo công',
      icon: 'Icons.calendar_plus',
      open: openCreateWork,
    },
    {
      group: 'hr',
      key: 'registerWorks',
      title: 'Đăng ký ca',
      icon: 'SvgIcon.icon_register_works',
      route: 'RegisterWorks',
      unless: 'hasPermissionRegisterShiftRPZK',
    },
    {
      group: 'hr',
      key: 'approveWorks',
      title: 'Duyệt công',
      icon: 'Icons.user_check_01',
      route: 'ApprovedWork',
      needs: 'supervisorHasPermission',
    },
  ],
  quickCreate: [
    { key: 'checkin', title: 'Chấm công', icon: 'SvgCP.quick_checkIn', route: 'CheckInV2' },
    { key: 'create_works', title: 'Yêu cầu tạo công', icon: 'SvgCP.iconQuickCreateWork', open: openCreateWork },
  ],
  links: {
    // Matches whole path segments at their start, in either case: `hr/CheckIn/5` opens the
    // check-in, while `precheckin` and `checkins` don't. For `me/timesheet?day=5` the timesheet
    // gets `day` as the text '5'; without a day, null becomes undefined. Other paths give
    // undefined.
    3: ({ path, query }) => {
      if (/(^|\/)checkin\b/i.test(path)) return { route: 'CheckInV2' }
      if (!/(^|\/)me\/timesheet\b/i.test(path)) return undefined
      return { route: 'Timesheet', params: { day: query.get('day') ?? undefined } }
    },
  },
  onlyInMainCompany: { CheckInV2: 'chấm công' },
})
