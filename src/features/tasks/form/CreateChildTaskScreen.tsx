import { useState } from 'react'
import { Keyboard } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import { convertChildTask, generateKey, newTaskForm } from '../common/taskFormState'
import { confirmSoon } from '../common/useLeaveLater'
import type { Change } from './formRules'
import { NewTaskPage } from './NewTaskPage'

export default function CreateChildTaskScreen({ route: { params } }: ScreenProps<'CreateChildTaskScreen'>) {
  const { project = null, child_task, taskParentId, onDraft } = params
  const [first] = useState(() => child_task ?? { ...newTaskForm({ project }), idVirtual: generateKey() })
  const [form, setForm] = useState(first)
  const change = (part: Change) => setForm(now => ({ ...now, ...part }))

  const create = useAction((parentId: string) => VelmoraTask.createTask({ parentId, ...convertChildTask(form) }), {
    onSaved() {
      Keyboard.dismiss()
      confirmSoon('Tạo công việc con thành công')
      boundActions.task.setReload(true, 'taskInfo')
    },
    onLost: () => boundActions.task.setReload(true, 'taskInfo'),
    onDone: finish,
  })
  const submit = () => {
    if (taskParentId) return create(taskParentId)
    onDraft?.(form)
    finish()
  }

  return (
    <NewTaskPage
      title={child_task ? 'Cập nhật công việc con' : 'Tạo công việc con'}
      form={form}
      onChange={change}
      projectChoice="fixed"
      keepsPeople
      isChanged={JSON.stringify(form) !== JSON.stringify(first)}
      submit={{ text: 'Lưu công việc con', isLoading: create.isBusy, onPress: submit }}
    />
  )
}
