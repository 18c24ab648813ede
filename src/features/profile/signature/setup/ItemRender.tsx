import { StyleSheet, TextInput, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { largestScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions, fontFamily } from '@/kit/tokens'
import type { FormRow } from './identityForm'

type Key = FormRow['keyRender']

type ItemRenderProps = FormRow & {
  value: string
  isBorder: boolean
  keyActive?: Key
  onChangeKeyActive: (key: Key, kind: FormRow['typeRender']) => void
  onChangeText: (key: Key, text: string) => void
}

const blue = '#2161CC'

/** A label with its value, which is typed in place once it is pressed. */
export function ItemRender({
  keyRender,
  typeRender,
  nameField,
  value,
  isBorder,
  keyActive,
  onChangeKeyActive,
  onChangeText,
}: ItemRenderProps) {
  const isActive = keyActive === keyRender
  const isNumber = typeRender === 'numberPad'
  const shown = (typeRender === 'date' ? value.replaceAll('-', '/') : value) || 'Vui lòng nhập'
  const color = isActive ? blue : value ? '#021337' : colors.labels.placeholder
  return (
    <View style={[styles.row, isBorder && styles.border]}>
      <Text preset="App/Body/14 - Regular" color={colors.labels.secondary} text={nameField} />
      {isActive && (isNumber || typeRender === 'textInput') ? (
        <TextInput
          aria-label={nameField}
          autoFocus
          maxFontSizeMultiplier={largestScale}
          autoCorrect={false}
          autoComplete="off"
          inputMode={isNumber ? 'numeric' : 'text'}
          value={value}
          onChangeText={text => onChangeText(keyRender, isNumber ? text.replace(/\D/g, '') : text)}
          style={[styles.area, styles.value, styles.input]}
        />
      ) : (
        <Pressable
          aria-label={`${nameField}: ${shown}`}
          onPress={() => onChangeKeyActive(keyRender, typeRender)}
          style={styles.area}
        >
          <Text color={color} style={styles.value} text={shown} />
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 16 },
  border: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  area: { flex: 1, minWidth: 0, minHeight: 52, paddingVertical: 8, justifyContent: 'center' },
  value: { textAlign: 'right', fontSize: dimensions.txt_16 },
  input: { color: blue, fontFamily, paddingHorizontal: 0, outlineWidth: 0, outlineStyle: 'solid' },
})
