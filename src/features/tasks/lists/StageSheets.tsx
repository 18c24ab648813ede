import { useState } from 'react'
import { FormField } from '@/kit/fields/FormField'
import { Input } from '@/kit/fields/Input'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import type { Task } from '@/services/tasks/task'
import { MoreSheet, type useMore } from '../common/MoreSheet'
import type { Stages } from './useStages'

export function StageOptions({ more, stages }: { more: ReturnType<typeof useMore<Task>>; stages: Stages }) {
  const [stageId, setStageId] = useState<string>()
  const openField = () => {
    if (stageId) stages.setField({ stageId, kind: 'task' })
    setStageId(undefined)
  }
  return (
    <MoreSheet
      onClosed={openField}
      more={more}
      title={({ name }) => name}
      options={({ id }) => [
        {
          title: 'Thêm công việc trong phân đoạn',
          icon: 'plus_circle',
          onPress: () => setStageId(id),
        },
      ]}
      removal={{
        label: 'Xoá phân đoạn',
        title: 'Xoá phân đoạn',
        text: 'Bạn có chắc muốn xoá phân đoạn này?',
        onConfirm: stages.remove,
      }}
    />
  )
}

export function NewStageSheet({ stages, ...sheet }: { stages: Stages; isOpen: boolean; onClose: () => void }) {
  const [name, setName] = useState('')
  const add = async () => {
    const isAdded = await stages.add(name)
    if (isAdded) setName('')
    return isAdded
  }
  return (
    <ConfirmSheet
      {...sheet}
      title="Phân đoạn mới"
      text="Phân đoạn được thêm vào cuối bảng. Nhấn giữ rồi kéo để đổi vị trí."
      confirmText="Thêm"
      cancelText="Huỷ"
      disabled={!name.trim()}
      onConfirm={add}
    >
      <FormField label="Tên phân đoạn" isRequired>
        <Input aria-label="Tên phân đoạn" autoFocus value={name} onChangeText={setName} />
      </FormField>
      <AskBeforeClosing when={!!name.trim()} />
    </ConfirmSheet>
  )
}
