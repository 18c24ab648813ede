import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, dimensions } from '@/kit/tokens'

type NoteProps = { value?: string; handleConfirm: (note: string) => void }
type ModalInputProps = NoteProps & { visible: boolean; handleClose: () => void }

/** A sheet for an optional note. It stays until its owner hides it. */
export const ModalInput = ({ visible, handleClose, ...note }: ModalInputProps) => (
  <Sheet
    isOpen={visible}
    onClose={handleClose}
    label="Ghi chú"
    shadeColor="#0213374d"
    style={{ backgroundColor: colors.background.secondary }}
  >
    <Note {...note} />
  </Sheet>
)

function Note({ value = '', handleConfirm }: NoteProps) {
  const [note, setNote] = useState(value)
  return (
    <>
      <View style={styles.labels}>
        <Text preset="App/Caption/8 - Regular" color={colors.gray60} text="Ghi chú" />
        <Text
          preset="App/Caption/8 - Regular"
          color={colors.labels.secondary}
          style={{ textTransform: 'uppercase' }}
          text="Không bắt buộc"
        />
      </View>
      <Input aria-label="Ghi chú" multiline autoFocus value={note} onChangeText={setNote} style={styles.input} />
      <Button text="Xong" onPress={() => handleConfirm(note)} style={styles.button} />
    </>
  )
}

const styles = StyleSheet.create({
  labels: { ...commonStyle.flexRowCenterBetween, marginHorizontal: 24, marginVertical: 8 },
  input: {
    width: dimensions.width - 48,
    minHeight: 42,
    maxHeight: dimensions.windowHeight / 3,
    flexShrink: 1,
    marginHorizontal: 24,
    padding: 12,
    borderWidth: 1.5,
    borderColor: colors.blue,
    borderRadius: borderRadius.input,
    backgroundColor: colors.baseWhite,
  },
  button: { marginHorizontal: 24, marginTop: 8, marginBottom: 16 },
})
