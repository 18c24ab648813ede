import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { dataOf, isLost } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { open, returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { Project } from '@/services/tasks/project'
import { TaskStatus } from '@/services/tasks/taskRules'
import { boundActions, useAppState } from '@/store'
import { type ChildTaskDraft, convertChildTask, newTaskForm, taskPayload } from '../common/taskFormState'
import { confirmSoon, useLeaveLater } from '../common/useLeaveLater'
import { ChildTasks } from './ChildTasks'
import { type Change, withChange } from './formRules'
import { NewTaskPage } from './NewTaskPage'

export default function CreateTaskScreen({ route: { params = {} } }: ScreenProps<'CreateTaskScreen'>) {
  // What was begun without a project can go without one again.
  const { project_id, enable_null_project = !project_id, assign_by_me } = params
  const [first] = useState(newTaskForm)
  const [form, setForm] = useState(first)
  const [drafts, setDrafts] = useState<ChildTaskDraft[]>([])
  const [isTouched, setIsTouched] = useState(false)
  const { project } = form

  /** Only the whole record names the project's people. */
  const [wantedId, setWantedId] = useState(project_id)
  useEffect(() => {
    if (!wantedId) return
    let isWanted = true
    const take = (read?: Project) => {
      if (!isWanted) return
      if (read) setForm(now => ({ ...now, project: read }))
      setWantedId(undefined)
    }
    VelmoraTask.getProject(wantedId)
      .then(dataOf)
      // Without a connection the task belongs to it all the same. One that can't be read is none.
      .then(take, caught => take(isLost(caught) ? (form.project ?? { id: wantedId, name: '' }) : undefined))
    return () => {
      isWanted = false
    }
  }, [wantedId])

  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const change = (part: Change) => {
    setIsTouched(true)
    setForm(now => withChange(now, { ...part, ...(part.approver === null && { status: TaskStatus.new }) }, zeniId))
    if (part.project !== undefined) setWantedId(part.project?.id)
  }

  // A child belongs to its parent's project, also when that was chosen later.
  const children = drafts.map(draft => ({ ...draft, project }))
  const keep = (draft: ChildTaskDraft) =>
    setDrafts(all => {
      const isSame = ({ idVirtual }: ChildTaskDraft) => idVirtual === draft.idVirtual
      return all.some(isSame) ? all.map(one => (isSame(one) ? draft : one)) : [...all, draft]
    })
  const openChild = (child_task?: ChildTaskDraft) =>
    open('CreateChildTaskScreen', {
      project,
      child_task,
      onDraft: keep,
      onRemove: () => setDrafts(all => all.filter(({ idVirtual }) => idVirtual !== child_task?.idVirtual)),
    })

  const isProjectChanged = (wantedId ?? project?.id) !== project_id
  const isFormChanged = JSON.stringify({ ...form, project: null }) !== JSON.stringify(first)

  const leave = useLeaveLater()
  const create = useAction(() => VelmoraTask.createTask(taskPayload(form, children)), {
    onSaved() {
      Keyboard.dismiss()
      confirmSoon('Tạo công việc thành công')
      boundActions.task.setReload(true, 'taskList')
    },
    onLost: () => boundActions.task.setReload(true, 'taskList'),
    onDone() {
      if (!project || assign_by_me) leave(3000, () => returnTo('TaskAssignByMe'))
      else leave(0, () => returnTo('TaskListScreen', { project_id: project.id, title: project.name || undefined }))
    },
  })

  return (
    <NewTaskPage
      title="Tạo công việc"
      backIcon="x_close"
      form={form}
      onChange={change}
      projectChoice={enable_null_project ? 'removable' : 'changeable'}
      isChanged={((isTouched && (isFormChanged || isProjectChanged)) || drafts.length > 0) && !leave.isDue}
      submit={{
        text: 'Tạo công việc',
        // Sent before its project has come, the task would belong to none.
        isLoading: create.isBusy || leave.isDue || (!!wantedId && !project && isTouched),
        onPress: () => create(),
      }}
    >
      <ChildTasks
        rows={children.map(draft => ({
          ...convertChildTask(draft),
          id: draft.idVirtual,
          assignTo: draft.assignTo,
          draft,
        }))}
        onOpen={({ draft }) => openChild(draft)}
        onMove={({ rows }) => setDrafts(rows.map(({ draft }) => draft))}
        onAdd={() => openChild()}
      />
    </NewTaskPage>
  )
}
