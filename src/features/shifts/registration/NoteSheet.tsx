import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { colors } from '@/kit/tokens'
import type { Slot } from '@/services/hr/shifts/registration'
import { slotName } from './entries'
import { useRegister } from './RegisterContext'

/** The note of a registered slot; for any other, the reason why it is busy. */
export function NoteSheet({ slot, ...sheet }: { slot: Slot; isOpen: boolean; onClose: () => void }) {
  const store = useRegister()
  const { work, busy } = store.marksOf(slot)
  const old = (work ?? busy)?.description ?? ''
  const save = work ? store.handleEditNote : busy ? store.handleEditNoteBusyShift : store.handleRegisterBusyShift
  return (
    <Sheet
      {...sheet}
      title={work ? (old ? 'Chỉnh sửa ghi chú' : 'Thêm ghi chú') : slotName(slot)}
      pull="top"
      style={styles.sheet}
    >
      <NoteForm
        old={old}
        placeholder={work ? 'Ghi chú cho quản lý' : 'Lý do bận'}
        action={old ? 'Cập nhật' : work ? 'Thêm' : 'Đánh dấu bận'}
        onSave={text => {
          save(slot, text)
          sheet.onClose()
        }}
      />
    </Sheet>
  )
}

type NoteFormProps = { old: string; placeholder: string; action: string; onSave: (text: string) => void }

function NoteForm({ old, placeholder, action, onSave }: NoteFormProps) {
  const [descriptions, setDescriptions] = useState(old)
  return (
    <>
      <AskBeforeClosing when={descriptions !== old} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.field}>
        <TextArea
          autoFocus
          placeholder={placeholder}
          maxLength={100}
          value={descriptions}
          onChangeText={setDescriptions}
          style={styles.input}
        />
      </ScrollView>
      <SheetFooter>
        <Button text={action} onPress={() => onSave(descriptions.trim())} />
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background.secondary },
  field: { paddingHorizontal: 16, paddingBottom: 4 },
  input: { minHeight: 100, textAlignVertical: 'top' },
})
