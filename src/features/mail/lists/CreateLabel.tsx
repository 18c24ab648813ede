/*
 * Form for creating a mail label or changing one, depending on whether the route brings a `label`.
 * That label seeds the local name and colour, and its id goes along with the save. The edited
 * state feeds the save button, the save call and the question asked on leaving. What the service
 * returns is passed to the store through `mail.createLabels`, where the main mail screen picks it
 * up.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Input } from '@/kit/fields/Input'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { boundActions } from '@/store'
import { LabelChip } from '../shared/MailChip'
import { checkColor_Lable } from '../shared/Utils_mail'

/** By their codes. */
const colorNames = ['Xám', 'Xanh lam', 'Xanh lá', 'Vàng', 'Đỏ']

export default function CreateLabel({ route }: ScreenProps<'CreateLabel'>) {
  const old = route.params?.label
  // No id means a new label: titles, messages and autofocus follow this value, and the save then
  // carries an undefined id.
  const id = old?.id
  const oldName = old?.label ?? ''
  // One without a colour is shown in green.
  const oldColor = old?.color ?? (old ? 2 : 1)
  const [name, setName] = useState(oldName)
  // Codes are positions in `colorNames`, so a tap on 'Vàng' sets 3. `??` keeps a stored 0 ('Xám');
  // only a missing colour falls back, to 2 for an existing label and 1 for a new one.
  const [color, setColor] = useState(oldColor)
  // Saving, the disabled button and the leaving check use the trimmed name. A name of spaces
  // becomes '' and can't be saved, and a space typed after "A" doesn't count as a change.
  const label = name.trim()
  const save = useAction(() => VelmoraIc.saveMailLabel({ id, label, color }), {
    success: id ? 'Đã lưu nhãn' : 'Đã tạo nhãn',
    onSaved: ({ data }) => boundActions.mail.createLabels({ saved: data }),
    // With neither `saved` nor `deletedIds`, the main screen's listener keeps its mailbox.
    onLost: () => boundActions.mail.createLabels({}),
    onDone: finish,
  })
  return (
    <Screen
      isWhite
      scrolls
      backIcon="x_close"
      title={id ? 'Sửa nhãn' : 'Tạo nhãn mới'}
      footer={
        <Button text={id ? 'Lưu nhãn' : 'Tạo nhãn'} disabled={!label} isLoading={save.isBusy} onPress={() => save()} />
      }
    >
      <View style={[styles.part, styles.name]}>
        <Caption text="Tên nhãn" />
        <Input
          aria-label="Tên nhãn"
          placeholder="Nhập tên nhãn"
          autoFocus={!id}
          maxLength={50}
          value={name}
          onChangeText={setName}
          style={styles.input}
        />
      </View>
      <View style={styles.part}>
        <Caption text="Màu nhãn" />
        <View role="radiogroup" aria-label="Màu nhãn" style={styles.chips}>
          {colorNames.map((title, code) => (
            <Pressable
              key={title}
              role="radio"
              aria-checked={code === color}
              onPress={() => setColor(code)}
              style={[styles.choice, code === color && { borderColor: checkColor_Lable(code).color }]}
            >
              <LabelChip label={{ label: title, color: code }} style={styles.chip} />
            </Pressable>
          ))}
        </View>
      </View>
      <AskBeforeLeaving when={label !== oldName || (!!id && color !== oldColor)} />
    </Screen>
  )
}

const Caption = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />
)

/**
 * `choice` has a transparent border of the same width as the coloured one, so picking a colour
 * doesn't shift the chips.
 */
const styles = StyleSheet.create({
  part: { marginHorizontal: 16, marginBottom: 24 },
  name: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  input: { minHeight: 40, fontSize: 16 },
  chips: { ...commonStyle.rowCenter, flexWrap: 'wrap', rowGap: 10, columnGap: 4, marginTop: 12 },
  choice: { padding: 3, borderRadius: 8, borderWidth: 2, borderColor: 'transparent' },
  chip: { minWidth: 60, maxWidth: (dimensions.width_32 - 110) / 2, lineHeight: 25, textAlign: 'center' },
})
