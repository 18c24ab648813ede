import { feature } from '@/navigation/routes'
import { leaveApproval } from './approval/feature'
import { leaveForm } from './form/feature'
import { leaveHistory } from './history/feature'

export const leaves = feature({
  parts: [leaveForm, leaveHistory, leaveApproval],
  menu: [
    {
      group: 'hr',
      key: 'leaves',
      title: 'Tạo phiếu nghỉ phép',
      icon: 'Icons.umbrella_beach',
      route: 'CreateLeaves',
      params: {},
    },
    {
      group: 'hr',
      key: 'historyLeaves',
      title: 'Lịch sử nghỉ phép',
      icon: 'Icons.clock_rewind',
      route: 'HistoryLeaves',
    },
    {
      group: 'hr',
      key: 'approveLeaves',
      title: 'Phép chờ duyệt',
      icon: 'Icons.calendar_check',
      route: 'ApprovedLeaves',
      needs: 'supervisorHasPermission',
    },
  ],
  quickCreate: [
    { key: 'leaves', title: 'Tạo phiếu nghỉ phép', icon: 'SvgCP.quick_request_leave', route: 'CreateLeaves' },
  ],
  links: {
    3: ({ path, ids }) => {
      const item = { id: ids.at(-1) }
      if (!item.id) return undefined
      if (path.startsWith('supervisor/approveleave/')) return { route: 'ApprovedLeaveDetail', params: { item } }
      // Nobody decides on a leave of their own.
      if (/^me\/leaves\/(update|DetailOfMyLeave)/.test(path)) {
        return { route: 'ApprovedLeaveDetail', params: { item, disableHandle: true } }
      }
      return undefined
    },
  },
  onlyInMainCompany: { CreateLeaves: 'tạo phiếu nghỉ phép' },
})
