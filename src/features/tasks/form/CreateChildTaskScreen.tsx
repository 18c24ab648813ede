import { useState } from 'react'
import { Keyboard } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { boundActions, useAppState } from '@/store'
import { convertChildTask, generateKey, newTaskForm } from '../common/taskFormState'
import { confirmSoon } from '../common/useLeaveLater'
import { type Change, withChange } from './formRules'
import { NewTaskPage } from './NewTaskPage'

export default function CreateChildTaskScreen({ route: { params } }: ScreenProps<'CreateChildTaskScreen'>) {
  const { project = null, child_task, taskParentId, onDraft, onRemove } = params
  const [first] = useState(() => child_task ?? { ...newTaskForm({ project }), idVirtual: generateKey() })
  const [form, setForm] = useState(first)
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const change = (part: Change) => setForm(now => withChange(now, part, zeniId))
  const [isAsking, setIsAsking] = useState(false)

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
      right={child_task && <BarButton icon="trash" aria-label="Xoá công việc" onPress={() => setIsAsking(true)} />}
      isChanged={JSON.stringify(form) !== JSON.stringify(first)}
      submit={{ text: 'Lưu công việc con', isLoading: create.isBusy, onPress: submit }}
    >
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Xoá công việc"
        text="Bạn có chắc muốn xoá công việc con này?"
        confirmText="Xác nhận"
        cancelText="Huỷ"
        isDestructive
        onConfirm={() => {
          onRemove?.()
          finish()
        }}
      />
    </NewTaskPage>
  )
}
