import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { ProjectMember } from '@/services/tasks/project'
import { EMemberRole, mayChangeProject } from '@/services/tasks/taskRules'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { AddButton } from '../common/AddButton'
import { type Member, ProjectMemberRow } from '../common/Items'
import { MoreSheet, useMore } from '../common/MoreSheet'
import { useSearchBar } from '../common/useSearchBar'
import { useViewer } from '../common/useViewer'

const idOf = ({ employee }: Member) => employee.zeniId
const isManager = ({ role }: ProjectMember) => role === EMemberRole.manager

/** The manager heads the first page. */
async function membersOf(id: string, query: string, page: number) {
  const asked = { id, ...(query && { query }), ...(page > 1 && { page, page_size: 20 }) }
  const { manager, members } = dataOf(await VelmoraTask.getMemberList(asked))
  const rows: Member[] = (members ?? []).flatMap(({ employee, ...member }) =>
    employee ? { ...member, employee, role: EMemberRole.member } : [],
  )
  if (page === 1 && manager?.employee)
    rows.unshift({ ...manager, employee: manager.employee, role: EMemberRole.manager })
  return { data: { data: rows } }
}

const withManager = (rows: Member[], chosen: Member) =>
  rows
    .map(row => ({ ...row, role: idOf(row) === idOf(chosen) ? EMemberRole.manager : EMemberRole.member }))
    .sort((one, other) => one.role - other.role)

const outcome = {
  failure: 'Có lỗi xảy ra, vui lòng thử lại',
  onSaved: () => boundActions.task.setReload(true, 'projectList'),
  onRefusedOrLost() {
    boundActions.task.setReload(true, 'projectList')
    boundActions.task.setReload(true, 'memberList')
  },
}

export default function ManageMemberScreen({ route: { params } }: ScreenProps<'ManageMemberScreen'>) {
  const { id } = params.item
  const viewer = useViewer()
  const [managerId, setManagerId] = useState(params.item.manager_Id)
  const mayChange =
    params.from === 'projectList' && mayChangeProject({ ...params.item, manager_Id: managerId }, ...viewer)
  const { query, header } = useSearchBar('Nhập tên thành viên để tìm')
  const list = usePagedList(page => membersOf(id, query, page), [query])
  useSignal(actions.task.setReload, isDue => isDue && list.update(), 'memberList')

  const more = useMore<Member>()
  async function readManager() {
    const { manager, manager_Id } = dataOf(await VelmoraTask.getProject(id))
    const zeniId = manager?.zeniId ?? manager_Id
    setManagerId(zeniId)
    return { data: { zeniId } }
  }
  const promote = useAction(
    async (member: Member) => {
      await stillAs({ zeniId: managerId }, readManager(), ({ zeniId }) => [String(zeniId)])
      return VelmoraTask.updateProjectManager({ id, managerId: idOf(member) })
    },
    {
      ...outcome,
      success: 'Thay đổi thành công',
      onDone(_, member) {
        setManagerId(idOf(member))
        list.setRows(rows => withManager(rows, member))
      },
    },
  )
  const remove = useAction((member: Member) => VelmoraTask.deleteProjectMember({ id, memberId: idOf(member) }), {
    ...outcome,
    success: 'Xoá thành viên thành công',
    onDone: (_, member) => list.setRows(rows => rows.filter(row => idOf(row) !== idOf(member))),
  })

  return (
    <Screen title="Quản lý thành viên" isWhite {...header}>
      <PagedList
        list={list}
        keyOf={idOf}
        isFlush
        endReach={0.2}
        emptyIcon="users"
        emptyText="Chưa có thành viên"
        emptyAction={
          mayChange && <AddButton text="Thêm thành viên" onPress={() => open('CreateProjectScreen', params)} />
        }
        renderItem={member => (
          <ProjectMemberRow member={member} onMore={mayChange ? () => more.open(member) : undefined} />
        )}
      />
      <MoreSheet
        more={more}
        title={({ employee }) => employee.fullName}
        options={member => [
          {
            title: 'Chỉ định thành quản lý dự án',
            icon: 'users',
            onPress: () =>
              isManager(member) ? ToastShow('error', 'Thành viên này đang là quản lý dự án') : promote(member),
          },
        ]}
        removal={{
          label: 'Xoá thành viên',
          title: 'Xoá thành viên',
          text: 'Bạn xác nhận xoá thành viên này không?',
          isAllowed(member) {
            if (isManager(member)) ToastShow('error', 'Không thể xoá quản lý dự án')
            return !isManager(member)
          },
          onConfirm: remove,
        }}
      />
    </Screen>
  )
}
