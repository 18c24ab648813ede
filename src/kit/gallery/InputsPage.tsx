import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { type FieldPosition, FormField } from '../fields/FormField'
import { NumberInput } from '../fields/NumberInput'
import { TextArea } from '../fields/TextArea'
import { TextFields } from '../fields/TextFields'
import { Screen } from '../page/Screen'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { Section } from './parts'

const positions: FieldPosition[] = ['middle', 'single', 'first', 'last']

const SmallRadio = ({ name, checked, onPress }: { name: string; checked: boolean; onPress: () => void }) => (
  <Pressable role="radio" aria-checked={checked} onPress={onPress} style={styles.choice}>
    <View style={[styles.ring, checked && styles.checked]}>{checked && <View style={styles.dot} />}</View>
    <Text text={name} />
  </Pressable>
)

/** One field in each of its places. */
export function TextFieldsTS() {
  const [position, setPosition] = useState<FieldPosition>('single')
  return (
    <View style={{ gap: 16 }}>
      <View style={styles.choices}>
        {positions.map(name => (
          <SmallRadio key={name} name={name} checked={name === position} onPress={() => setPosition(name)} />
        ))}
      </View>
      <TextFields placeholder="Tên nhãn" position={position} />
    </View>
  )
}

export const TextAreaTS = () => <Text text="Tesstststst" />

export default function InputsPage() {
  const [note, setNote] = useState('Đưa con đi khám sức khoẻ')
  const [amount, setAmount] = useState('2500000')
  const [reason, setReason] = useState('Đưa con đi khám sức khoẻ')
  return (
    <Screen title="Ô nhập" backIcon="x_close" scrolls>
      <Section title="TextFields">
        <TextFieldsTS />
        <View>
          <TextFields
            placeholder="Lý do nghỉ phép"
            isRequired
            position="first"
            value={reason}
            onChangeText={setReason}
          />
          <TextFields placeholder="Nơi nghỉ" position="middle" />
          <TextFields placeholder="Số điện thoại" position="last" value="12" error="Số điện thoại chưa đúng" />
        </View>
      </Section>
      <Section title="NumberInput">
        <FormField label="Số tiền">
          <NumberInput aria-label="Số tiền" value={amount} onChangeNumber={setAmount} />
        </FormField>
      </Section>
      <Section title="TextArea">
        <TextAreaTS />
        <TextArea placeholder="Nhập ghi chú..." maxLength={100} value={note} onChangeText={setNote} />
        <TextArea placeholder="Tự giữ nội dung" maxLength={50} />
      </Section>
    </Screen>
  )
}

const styles = StyleSheet.create({
  choices: { ...commonStyle.rowCenter, gap: 16 },
  choice: { ...commonStyle.rowCenter, gap: 6, minHeight: 44 },
  ring: {
    ...commonStyle.center,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: colors.separator.nonOpaque,
  },
  checked: { borderColor: colors.labels.accent },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.labels.accent },
})
