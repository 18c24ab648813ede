import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import type { Project } from '@/services/tasks/project'
import { mayChangeProject, mayDeleteProject } from '@/services/tasks/taskRules'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { AddButton } from '../common/AddButton'
import { ProjectRow } from '../common/Items'
import { MoreSheet, useMore } from '../common/MoreSheet'
import { useSearchBar } from '../common/useSearchBar'
import { useViewer } from '../common/useViewer'
import { projectFailure } from './projectDraft'

const create = () => open('CreateProjectScreen')
const from = 'projectList'

export default function ProjectListScreen() {
  const projects = useLoad(VelmoraTask.getAllProject, [])
  useSignal(actions.task.setReload, isDue => isDue && projects.reload(), 'projectList')
  const { query, header } = useSearchBar('Nhập tên dự án để tìm')
  const viewer = useViewer()
  const more = useMore<Project>()
  const remove = useAction(({ id }: Project) => VelmoraTask.deleteProject(id), {
    success: 'Xoá dự án thành công',
    failure: projectFailure,
    onRefusedOrLost: projects.reload,
    onSaved: () => boundActions.task.setReload(true, 'projectList'),
  })
  const hasProjects = !!projects.value?.length
  return (
    <Screen
      title="Danh sách dự án"
      isWhite
      {...header}
      footer={!header.bar && <Button text="Tạo dự án" LeftAccessory={Plus} onPress={create} />}
    >
      <PagedList
        list={{ ...projects, value: projects.value?.filter(({ name }) => searchASCII(name, query)) }}
        isFlush
        emptyIcon="briefcase"
        emptyText={hasProjects ? 'Không tìm thấy kết quả' : 'Chưa có dự án'}
        emptyAction={!hasProjects && <AddButton text="Thêm dự án mới" onPress={create} />}
        renderItem={project => (
          <ProjectRow
            project={project}
            onPress={() => open('TaskListScreen', { project_id: project.id })}
            onMore={() => more.open(project)}
          />
        )}
      />
      <MoreSheet
        more={more}
        title={({ name }) => name}
        options={item => [
          { title: 'Quản lý thành viên', icon: 'users', onPress: () => open('ManageMemberScreen', { item, from }) },
          mayChangeProject(item, ...viewer) && {
            title: 'Chỉnh sửa dự án',
            icon: 'edit',
            onPress: () => open('CreateProjectScreen', { item, from }),
          },
        ]}
        removal={{
          label: 'Xoá dự án',
          title: 'Xác nhận xoá',
          text: warning,
          isOffered: project => mayDeleteProject(project, ...viewer),
          onConfirm: remove,
        }}
      />
    </Screen>
  )
}

const Plus = () => <Icon name="plus" size={20} color={colors.baseWhite} />

const warning = [
  'Khi xóa dự án, các thông tin sau cũng sẽ bị xóa và không thể khôi phục:',
  '- Thông tin dự án',
  '- Tất cả các công việc thuộc dự án',
  'Bạn có chắc chắn muốn xóa dự án này?',
].join('\n')
