import { useState } from 'react'
import { Keyboard } from 'react-native'
import { failureTexts } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { useAskFirst } from '@/kit/page/useBeforeLeaving'
import { VelmoraTask } from '@/services/tasks'
import type { Task } from '@/services/tasks/task'
import { boundActions } from '@/store'
import { newTaskForm, taskPayload } from '../common/taskFormState'
import { confirmSoon } from '../common/useLeaveLater'

/** The one field that is open on a board: a stage's name, or a new task under it. */
type Field = { stageId: string; kind: 'name' | 'task' }

export type Stages = ReturnType<typeof useStages>

const tellLists = () => boundActions.task.setReload(true, 'taskList')

/** What can be done with the stages of a board. After a failure a field stays open with its text. */
export function useStages(projectId: string, showWholeBoard: () => unknown) {
  const [field, setField] = useState<Field>()
  const askFirst = useAskFirst()
  const close = () => {
    Keyboard.dismiss()
    setField(undefined)
  }
  const payload = (name: string) => ({ ...taskPayload(newTaskForm({ name: name.trim() })), projectId })

  const rename = useAction(
    async (stage: Task, name: string) => {
      await stillAs(stage, VelmoraTask.getTaskInfo(stage.id), ({ name }) => [name])
      return VelmoraTask.updateTaskInfo(stage.id, { name })
    },
    {
      success: 'Chỉnh sửa phân đoạn thành công',
      onSaved: tellLists,
      onRefusedOrLost: tellLists,
      onDone: close,
    },
  )
  const addTask = useAction(VelmoraTask.createTask, {
    onSaved() {
      tellLists()
      confirmSoon('Tạo công việc trong phân đoạn thành công')
    },
    onRefusedOrLost: tellLists,
    onDone: close,
  })
  const add = useAction((name: string) => VelmoraTask.createTask({ ...payload(name), isGroupTask: true }), {
    success: 'Tạo phân đoạn thành công',
    // A filter would leave it out, as it is empty.
    onDone: showWholeBoard,
    onLost: showWholeBoard,
  })
  const remove = useAction(({ id }: Task) => VelmoraTask.deleteTask(id), {
    success: 'Xoá phân đoạn thành công',
    onRefusedOrLost: tellLists,
    onDone: showWholeBoard,
  })

  return {
    field,
    setField: (next: Field) => askFirst(() => setField(next)),
    close,
    isBusy: rename.isBusy || addTask.isBusy,
    add,
    remove,
    onEditStage(stage: Task, name: string) {
      if (name.trim()) return rename(stage, name)
      ToastShow('error', failureTexts.usual)
      close()
    },
    onAddTaskInStage: ({ id }: Task, name: string) => (name.trim() ? addTask(payload(name), { prevId: id }) : close()),
  }
}
