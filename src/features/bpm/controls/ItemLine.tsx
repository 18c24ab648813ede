/*
 * Draws one control as a line: its name and description, its editor, a message if something is
 * wrong, and a notice if it is open in principle but locked. The line takes a small summary of its
 * cell through useFormValue, and the message is worked out inside that selector. ControlEditor
 * reads the same cell on its own and only reports its focus back, which decides the colour of the
 * name and of the rule below the line.
 */
import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { FormControl } from '@/services/tavro/control'
import { EFormValidationErrorType } from '@/services/tavro/enums'
import type { BpmForm, FormValidationError } from '@/services/tavro/form'
import { namesWithCurrency } from '../engine/equation'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { isPastDay } from '../values/dates'
import { ControlEditor } from './ControlEditor'
import { CostControlMark } from './CostControlMark'
import { variants } from './variants'

const caption = 'App/Caption/12 - Regular'

const pastText = 'Ngày này đã qua. Vui lòng chọn ngày khác.'
const neededText = 'Cần có thông tin này để kiểm tra ngân sách.'
const refusedText = 'Thông tin này chưa đạt kiểm tra ngân sách.'

/**
 * A budget error wins over the type of the error. The general text covers each type without a
 * wording of its own, so only a renamed choice reaches the last return. With the new name "Kho A"
 * it reads: Lựa chọn đã được đổi tên thành "Kho A". Vui lòng kiểm tra lại.
 */
export function errorText(
  { type, isBudgetError, optionNameChanged, relativeControls }: FormValidationError,
  form: BpmForm,
) {
  if (isBudgetError) return neededText
  if (type === EFormValidationErrorType.empty) return 'Vui lòng điền thông tin này.'
  if (type === EFormValidationErrorType.mixedCurrency) {
    // If no names come back, the sentence ends without the colon and the list.
    const names = namesWithCurrency(relativeControls, form)
    return `Các trường trong công thức phải cùng đơn vị tiền tệ${names && `: ${names}`}.`
  }
  if (type !== EFormValidationErrorType.dataSourceChangedName) return 'Giá trị không hợp lệ.'
  return `Lựa chọn đã được đổi tên${optionNameChanged ? ` thành "${optionNameChanged}"` : ''}. Vui lòng kiểm tra lại.`
}

/**
 * LockNotice calls this only for controls with preventEditAfterKeptMoneyType, so the second text
 * is for those that aren't cost control fields themselves.
 */
const lockNotice = ({ isCostControlField }: FormControl) =>
  isCostControlField
    ? 'Vòng kiểm soát chi phí đã được trừ tiền, bạn không thể chỉnh sửa các trường thông tin dùng để kiểm tra ngân sách'
    : 'Trường này được dùng làm tham số cho trường mapping kiểm soát ngân sách tại vòng kiểm soát chi phí và vòng này đã được trừ tiền. Bạn không thể chỉnh sửa thông tin trường này'

type ItemLineProps = { session: FormSession; id: string; lineId?: string; isLast?: boolean }

/** One control with its name, description and marks. A changed value redraws its editor alone. */
export const ItemLine = memo(function ItemLine({ session, id, lineId, isLast }: ItemLineProps) {
  const [isFocused, setIsFocused] = useState(false)
  // The data is used in here but not returned. What the line depends on is the message that
  // follows from the value, not the value.
  const { control, isHidden, isEditable, isOpen, problem } = useFormValue(session, () => {
    const { control, data, isHidden, isEditable, error, isBudgetError } = session.cell(id, lineId)
    // Both have to hold: a past day without this error gets no message for it, and an invalid
    // value that is no past day gets the general one.
    const isPast = error?.type === EFormValidationErrorType.invalid && isPastDay(control, data)
    const said = isPast ? pastText : error && errorText(error, session.form)
    // On a filled control a budget error wins over the text of any other error. On an empty one
    // the control's own error speaks first, and neededText follows only if there is none.
    const problem = isBudgetError && data ? refusedText : said || (isBudgetError ? neededText : '')
    // isOpen comes from the control and isEditable from the cell. Where the first holds without
    // the second, the lock notice has its place.
    return { control, isHidden, isEditable, isOpen: !control.isReadOnly, problem }
  })
  if (isHidden) return null
  // While an editable control has the focus, the rule below is accented even if there is a
  // problem. The name is coloured separately and stays negative for as long as the problem lasts.
  const color = isFocused && isEditable ? colors.text.accent : problem ? colors.text.negative : undefined
  // The last line never has a rule. Elsewhere a read-only control has one only if the variant
  // rules every line.
  const isRuled = !isLast && (isOpen || variants[session.variant].rulesEveryLine)
  return (
    <View style={[styles.line, isRuled && styles.ruled, isRuled && !!color && { borderBottomColor: color }]}>
      <ControlWrapper control={control} color={problem ? colors.text.negative : color} />
      <ControlEditor session={session} id={id} lineId={lineId} onFocusChange={setIsFocused} />
      {!!problem && <Text role="alert" preset={caption} color={colors.text.negative} text={problem} />}
      {isOpen && !isEditable && <LockNotice control={control} />}
    </View>
  )
})

/** Why something in an open section can't be changed. */
export const LockNotice = ({ control }: { control: FormControl }) =>
  !!control.preventEditAfterKeptMoneyType && (
    <View style={styles.notice}>
      <Icon name="lock" size={14} color={colors.labels.warning} containerStyle={styles.lock} />
      <Text preset={caption} color={colors.labels.warning} style={styles.text} text={lockNotice(control)} />
    </View>
  )

/** The name of a control, and its description. */
export const ControlWrapper = ({ control, color = colors.text.tertiary }: { control: FormControl; color?: string }) =>
  !!control.name && (
    <>
      <View style={styles.name}>
        <Text preset={caption} color={color} style={styles.text}>
          {control.name}
          {!!control.isRequired && <Text preset={caption} color={colors.red} text=" *" />}
        </Text>
        {!!control.isCostControlField && <CostControlMark />}
      </View>
      {!!control.description && <Text preset={caption} color={colors.labels.placeholder} text={control.description} />}
    </>
  )

const styles = StyleSheet.create({
  line: { gap: 2, paddingVertical: 10 },
  ruled: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  name: { ...commonStyle.rowCenter, gap: 5 },
  text: { flexShrink: 1 },
  notice: { flexDirection: 'row', gap: 6 },
  lock: { paddingTop: 2 },
})
