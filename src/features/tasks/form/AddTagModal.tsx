import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { FormField } from '@/kit/fields/FormField'
import { Input } from '@/kit/fields/Input'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraTask } from '@/services/tasks'
import type { TaskLabel } from '@/services/tasks/task'
import { AddButton } from '../common/AddButton'
import { ColorCells } from '../common/PickerCells'
import { palette } from '../common/tables'

type AddTagModalProps = {
  isOpen: boolean
  onClose: () => void
  chosen: TaskLabel[]
  onChoose: (labels: TaskLabel[]) => void
}

/** Chooses among the company's labels, or makes a new one, which the task gets at once. */
export default function AddTagModal(props: AddTagModalProps) {
  const { chosen, onChoose, onClose } = props
  const labels = useLoad(VelmoraTask.getTaskLabels, [])
  const [isCreating, setIsCreating] = useState(false)
  /** What was marked when the new one was begun. */
  const [marked, setMarked] = useState(chosen)
  const [name, setName] = useState('')
  const [color, setColor] = useState(palette[0]!)
  const create = useAction(() => VelmoraTask.createTaskLabel(name.trim(), color), {
    onLost: labels.reload,
    onDone({ data }) {
      onChoose([...marked, data])
      setName('')
      labels.reload()
    },
  })
  const beginLabel = (marks: TaskLabel[]) => {
    setMarked(marks)
    onClose()
    setIsCreating(true)
  }
  return (
    <>
      <ChoiceSheet
        {...props}
        title="Nhãn"
        isMultiple
        items={labels.value}
        load={labels}
        emptyText="Chưa có nhãn nào"
        renderItem={label => (
          <View style={styles.label}>
            <View style={[styles.dot, { backgroundColor: label.colorCode || colors.gray60 }]} />
            <Text preset="App/Body/16 - Regular" text={label.name} />
          </View>
        )}
        renderTop={marks => (
          <View style={commonStyle.rowCenter}>
            <AddButton text="Tạo nhãn" onPress={() => beginLabel(marks)} />
          </View>
        )}
      />
      <ConfirmSheet
        isOpen={isCreating}
        onClose={() => setIsCreating(false)}
        title="Tạo nhãn"
        confirmText="Tạo"
        cancelText="Huỷ"
        disabled={!name.trim()}
        onConfirm={create}
      >
        <View>
          <FormField label="Tên nhãn" position="first" isRequired>
            <Input aria-label="Tên nhãn" autoFocus value={name} onChangeText={setName} />
          </FormField>
          <AskBeforeClosing when={!!name.trim()} />
          <FormField position="last">
            <ColorCells isForLabel value={color} onChange={setColor} />
          </FormField>
        </View>
      </ConfirmSheet>
    </>
  )
}

const styles = StyleSheet.create({
  label: { ...commonStyle.rowCenter, gap: 12 },
  dot: { width: 16, height: 16, borderRadius: 8 },
})
