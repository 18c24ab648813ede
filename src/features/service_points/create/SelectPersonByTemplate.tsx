/*
 * Lists the employees of one template page by page and returns the tapped one to the screen that
 * asked. The query goes to the service with each page request instead of filtering rows already
 * loaded.
 */
import { useState } from 'react'
import { usePagedList } from '@/core/load/usePagedList'
import { Avatar } from '@/kit/people/Avatar'
import { returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { VelmoraTask } from '@/services/tasks'
import type { GradedEmployee } from '@/services/tasks/servicePoints/template'
import { PickPage } from './PickPage'

/** Which employee is scored: one of those to whom the template applies. */
export default function SelectPersonByTemplate({ route: { params } }: ScreenProps<'SelectPersonByTemplate'>) {
  // Both the scoring form and the issue form use this page; without a routerName the employee goes
  // to the scoring form.
  const { template, routerName = 'CreatePointScreen' } = params
  const [query, setQuery] = useState('')
  // Without a template an empty page is answered and no request is made. The page function reads
  // template.id and query, so both have to stand in the dependencies.
  const list = usePagedList<GradedEmployee>(
    async page =>
      template ? VelmoraTask.getEmployeesByTemplate(template.id, page, query) : { data: { data: [], totalCount: 0 } },
    [template?.id, query],
  )
  return (
    <PickPage
      title="Chọn nhân viên"
      list={list}
      query={query}
      onSearch={setQuery}
      emptyText={template ? 'Không có nhân viên nào' : 'Hãy chọn mẫu chấm điểm trước'}
      emptyHint={template ? undefined : 'Mỗi mẫu áp dụng cho những nhân viên khác nhau.'}
      keyOf={({ zeniId }) => zeniId}
      rowOf={({ zeniId, fullName, jobtitleName, departmentName }) => ({
        title: fullName,
        text: [jobtitleName, departmentName].filter(Boolean).join(' - '),
        left: <Avatar picture={getAvatar(zeniId, 'small')} name={fullName} />,
      })}
      onChoose={employee => returnTo(routerName, { employee })}
    />
  )
}
