import { feature, type ItemLink } from '@/navigation/routes'

/** A request of an employee: which one, and the leave or the work that it is about. */
function requestOf({ query }: ItemLink) {
  const [id, dataId, type] = ['employeeRequestId', 'dataId', 'type'].map(name =>
    query.get(name) ? Number(query.get(name)) : null,
  )
  return id || dataId ? { data: { id, dataId, type, requestNote: '' } } : undefined
}

export const leaves = feature({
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
    {
      group: 'hr',
      key: 'approveRequests',
      title: 'Duyệt yêu cầu công, phép',
      icon: 'Icons.clipboard_check',
      route: 'EmployeeRequest',
      params: {},
      needs: 'supervisorHasPermission',
    },
  ],
  quickCreate: [
    { key: 'leaves', title: 'Tạo phiếu nghỉ phép', icon: 'SvgCP.quick_request_leave', route: 'CreateLeaves' },
  ],
  links: {
    3: link => {
      const { path, ids } = link
      const item = { id: ids.at(-1) }
      if (path.startsWith('supervisor/employeerequest')) return { route: 'EmployeeRequest', params: requestOf(link) }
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
