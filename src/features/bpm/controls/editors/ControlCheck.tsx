import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ControlOption } from '@/services/tavro/control'
import { chosenOf } from '../../values/controlData'
import { Link, Remark } from '../ControlValue'
import { type FieldProps, tick } from '../field'
import { holds, inlineList } from '../options/choices'
import { useControlOptions } from '../options/useControlOptions'
import { useSheet } from '../sheets/useSheet'
import { isMultiple } from '../shownText'
import { ControlMultiSelect } from './ControlMultiSelect'
import { ControlSelect, ControlSheet } from './ControlSelect'
import { SourceFailed } from './SourceFailed'

/** Radio buttons or check boxes in the form itself. A cell has no room for them, and opens their sheet. */
export function ControlCheck({ field }: FieldProps) {
  const Editor = !field.inTable ? CheckList : isMultiple(field.control) ? ControlMultiSelect : ControlSelect
  return <Editor field={field} />
}

function CheckList({ field }: FieldProps) {
  const { control, data, name, variant } = field
  const sheet = useSheet(field)
  const { rows, isLoading, failure, reload } = useControlOptions(field)
  const several = isMultiple(control)
  const chosen = chosenOf(control, data)
  useNoSecondTap(chosen.length)
  const { above, below, isLong } = inlineList(rows, chosen, several, variant.checkList)
  const press = (option: ControlOption) => {
    if (several) tick(field, option)
    else if (!holds(chosen, option)) field.onChangeValue(option)
    else if (variant.unticks(control.type)) field.onChangeValue(null)
  }
  const mayEmpty = !several && !control.isRequired && !variant.unticks(control.type)
  const item = (option: ControlOption, index: number) => (
    <Pressable
      key={`${index} ${option.value}`}
      role={several ? 'checkbox' : 'radio'}
      aria-checked={holds(chosen, option)}
      onPress={() => press(option)}
      style={styles.item}
    >
      <Text style={styles.text} text={option.text || '-'} />
      <ChoiceMark type={several ? 'checkbox' : 'radio'} isOn={holds(chosen, option)} />
    </Pressable>
  )
  return (
    <>
      <View role={several ? 'group' : 'radiogroup'} aria-label={name}>
        {above.length > 0 && <Caption text="Đã chọn" />}
        {above.map(item)}
        {above.length > 0 && below.length > 0 && <Caption text="Lựa chọn khác" />}
        {below.map(item)}
      </View>
      {isLoading && <ActivityIndicator aria-label="Đang tải" color={colors.blue} style={styles.spinner} />}
      {failure && <SourceFailed name={name} onRetry={reload} />}
      {!isLoading && !failure && !rows.length && <Remark text="Không có dữ liệu" />}
      {isLong && <Link text="Xem thêm" label={`Xem thêm ${name}`} onPress={sheet.open} />}
      {mayEmpty && chosen.length > 0 && (
        <Link text="Bỏ chọn" label={`Bỏ chọn ${name}`} onPress={() => field.onChangeValue(null)} />
      )}
      {sheet.props && <ControlSheet {...sheet.props} />}
    </>
  )
}

const Caption = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} style={styles.caption} text={text} />
)

const styles = StyleSheet.create({
  item: { ...commonStyle.rowCenter, gap: 12, minHeight: 44, paddingVertical: 6 },
  text: { flex: 1 },
  caption: { marginTop: 6 },
  spinner: { alignSelf: 'flex-start', marginVertical: 8 },
})
