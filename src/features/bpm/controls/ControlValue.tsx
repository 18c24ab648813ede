/*
 * Draws a stored value as read-only content in a form that suits the control's type. The checks
 * run in a fixed order: unsupported type, unreadable value, number, files, then choices. What is
 * left is shown as text, with the web addresses in it made pressable. The settings on size and
 * cutting travel down as one look object, so a table cell and a full line share the same path.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { withoutSentenceEnd } from '@/core/text/links'
import { Pressable } from '@/kit/buttons/Pressable'
import { openTextLink } from '@/kit/html/openTextLink'
import { Icon } from '@/kit/icons/Icon'
import { Text, type TextProps } from '@/kit/text/Text'
import { TextAdvanced } from '@/kit/text/TextAdvanced'
import { colors, commonStyle } from '@/kit/tokens'
import type { AttachmentItem } from '@/services/files/attachment'
import { supportedControls } from '@/services/tavro/constants'
import type { BudgetOption, FormControl } from '@/services/tavro/control'
import { EControlType, ETextType } from '@/services/tavro/enums'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { chosenOf, decodeControl, isUnreadable } from '../values/controlData'
import { splitURLFromString } from '../values/texts'
import { presetOf } from './field'
import { isMultiple, isNumeric, shownText } from './shownText'

/**
 * The loader has to give an object with a default, so the named export is wrapped in one.
 */
const AttachmentList = lazily(async () => ({ default: (await import('./AttachmentList')).AttachmentList }))

type ControlValueProps = {
  control: FormControl
  /** The stored text, when it isn't the control's own. */
  value?: string | null
  inTable?: boolean
  /** Long texts never fold. */
  disableAdvanced?: boolean
  /** Where texts are cut. */
  lines?: number
  /** Choices are one plain text, without cards and bullets. */
  isBrief?: boolean
  /** With it, files are only counted, and a press hands them over. */
  handleAction?: (files: AttachmentItem[]) => void
}

/** A value that can't be changed here. */
export function ControlValue({ control, value = control.data, isBrief, handleAction, ...look }: ControlValueProps) {
  // By now undefined has fallen back to control.data, but null has not. A caller that passes null
  // therefore shows an empty value and not the control's own.
  const { type } = control
  const preset = presetOf(look)
  if (!supportedControls.includes(type)) return <Remark text="Loại trường này chưa được hỗ trợ trên ứng dụng." />
  // Stands before the calls that decode the value, so that they only get what has passed this
  // check.
  if (isUnreadable(type, value))
    return type === EControlType.budget ? <Text preset={preset} text="-" /> : <Unreadable />

  const text = shownText(control, value)
  if (isNumeric(control)) {
    const { name, code } = control.controlConfig?.currencyConfig ?? {}
    // The name of the currency wins over its code. An amount shown as 5,000 with the name USD
    // reads "5,000 USD"; in a table cell it is 5,000 alone, and an empty amount is a dash without
    // a unit.
    const unit = type === EControlType.currency && !look.inTable && (name || code)
    return (
      <Text preset={preset} style={look.inTable && styles.figure}>
        {text && unit ? `${text} ${unit}` : text || '-'}
      </Text>
    )
  }
  if (type === EControlType.fileUpload) {
    // Two files become the link "2 tệp" if there is a handleAction, which then gets both, and a
    // list for downloading if there is none. Without files neither return applies, and the text at
    // the end is drawn.
    const files = decodeControl(type, value)
    if (files.length && !handleAction) return <AttachmentList listFile={files} action="download" />
    if (files.length) return <Link text={`${files.length} tệp`} onPress={() => handleAction?.(files)} />
  }
  // A brief value leaves this list empty, so none of the three branches below applies and the
  // choices appear as the one text from shownText.
  const chosen = isBrief ? [] : chosenOf(control, value)
  const [first] = chosen
  if (first && type === EControlType.employee) {
    return <CardProfileTavro zeniId={Number(first.value)} name={first.text} nameTextStyle={personStyle(look)} />
  }
  if (first && type === EControlType.budget) return <BudgetValue option={first} {...look} />
  // With a line limit the choices stay one text, because a limit handed to the bullets would cut
  // each of them and not the list.
  if (first && isMultiple(control) && !look.lines) return <Bullets texts={chosen.map(one => one.text)} {...look} />
  return <LinkedText text={text} {...look} />
}

type Look = Pick<ControlValueProps, 'inTable' | 'disableAdvanced' | 'lines'>

export const personStyle = ({ inTable }: Look) => (inTable ? styles.smallName : styles.name)

export const Remark = ({ text }: { text: string }) => <Text color={colors.text.tertiary} text={text} />
export const Unreadable = () => <Remark text="Không đọc được giá trị đã lưu." />

export const Link = ({ text, label, onPress }: { text: string; label?: string; onPress: () => void }) => (
  <Pressable aria-label={label} onPress={onPress} style={styles.link}>
    <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={text} />
  </Pressable>
)

const openAddress = (address: string) => openTextLink(withoutSentenceEnd(address).replace(/^www\./i, 'https://$&'))

function LinkedText({ text, bullet = '', lines, disableAdvanced, inTable }: Look & { text: string; bullet?: string }) {
  // The quick test spares a text without addresses the splitting. The result is then false, and
  // the text is drawn in one piece.
  const pieces = /https?:|www\./i.test(text) && splitURLFromString(text)
  // The pieces come grouped by line, so the breaks between lines have to be put back: the first
  // row starts with the bullet, each later one with a line break. A blank text becomes a dash
  // after the bullet.
  const content = pieces
    ? pieces.map((line, row) => (
        <Fragment key={row}>
          {row ? '\n' : bullet}
          {line.map(({ value, type }, at) =>
            type === ETextType.url ? <Text key={at} {...linkProps(value)} preset={presetOf({ inTable })} /> : value,
          )}
        </Fragment>
      ))
    : bullet + (text.trim() || '-')
  const props = { preset: presetOf({ inTable }), numberOfLines: lines, children: content } as const
  // Folding has to measure, which only a long text is worth.
  const mayFold = !disableAdvanced && !lines && (text.length > 160 || text.split('\n').length > 5)
  // A text of 160 characters in 5 lines is still plain; one more character or one more line makes
  // it fold, unless folding is disabled or a line limit is set.
  return mayFold ? <TextAdvanced {...props} text={text} /> : <Text {...props} />
}

const linkProps = (text: string): TextProps => ({
  text,
  role: 'link',
  color: colors.text.accent,
  onPress: () => openAddress(text),
})

const foldedCount = 6

/**
 * Seven choices show six bullets and "Xem thêm", while six show no toggle at all. Once expanded,
 * the slice ends at undefined, which means the whole list. The index is the key because two
 * choices may have the same text.
 */
function Bullets({ texts, ...look }: Look & { texts: string[] }) {
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <View>
      {texts.slice(0, isExpanded ? undefined : foldedCount).map((text, index) => (
        <LinkedText key={index} bullet="• " text={text} {...look} />
      ))}
      {texts.length > foldedCount && (
        <Link text={isExpanded ? 'Thu gọn' : 'Xem thêm'} onPress={() => setIsExpanded(!isExpanded)} />
      )}
    </View>
  )
}

/** A sub-account, and under it its account. */
export const BudgetValue = ({ option, lines, inTable }: Look & { option: BudgetOption }) => (
  <View>
    <Text preset={presetOf({ inTable })} numberOfLines={lines} text={option.text || '-'} />
    <View style={styles.account}>
      <Icon name="corner_down_right" size={14} color={colors.text.tertiary} />
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        numberOfLines={lines}
        style={styles.accountName}
        text={`${option.parentAccountCode ?? ''} - ${option.parentAccountName || '-'}`}
      />
    </View>
  </View>
)

const styles = StyleSheet.create({
  figure: { ...commonStyle.evenDigits, textAlign: 'right' },
  name: { fontSize: 16, lineHeight: 26, fontWeight: '400' },
  smallName: { fontSize: 14, lineHeight: 22, fontWeight: '400' },
  link: { alignSelf: 'flex-start', paddingVertical: 4 },
  account: { ...commonStyle.rowCenter, gap: 4 },
  accountName: { flex: 1 },
})
