import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { Money, mainStyles as main } from './Money'

type ItemSalaryProps = {
  date: string
  money?: string
  percentage?: number
  isPercentage?: boolean
  textMoneyStyle?: StyleProp<TextStyle>
  textTimeStyle?: StyleProp<TextStyle>
  subInfoLeft?: ReactNode
  onPressItem: () => void
  isHideBorderBottom?: boolean
}

export const ItemSalary = memo(({ isHideBorderBottom = true, ...props }: ItemSalaryProps) => (
  <Pressable onPress={props.onPressItem} style={[main.row, !isHideBorderBottom && main.lined]}>
    <View style={main.wide}>
      <Text style={[main.label, props.textTimeStyle]} text={props.date} />
      {props.subInfoLeft}
    </View>
    <View style={main.end}>
      <Money money={props.money || '0'} style={[styles.medium, props.textMoneyStyle]} />
      {props.isPercentage && <Percentage percentage={props.percentage} />}
    </View>
    <Svg_v2.IconArrowRight18 />
  </Pressable>
))

function Percentage({ percentage }: { percentage?: number }) {
  const isUp = (percentage ?? 0) > 0
  const color = percentage === 0 ? colors.labels.primary : isUp ? colors.labels.success : colors.red
  return (
    <View style={commonStyle.rowCenter}>
      {percentage !== 0 && (isUp ? <Svg_v2.IconPercentageIncrease /> : <Svg_v2.IconPercentageDecrease />)}
      <Text preset="App/Caption/12 - Semi Bold" color={color} text={`${percentage ?? 0}%`} />
    </View>
  )
}

type ItemFieldSalaryProps = { fieldName: string; money?: string; onPress: () => void }

export const ItemFieldSalary = memo(({ fieldName, money, onPress }: ItemFieldSalaryProps) => (
  <Pressable onPress={onPress} style={[main.card, main.row]}>
    <Text style={[main.label, main.wide]} text={fieldName} />
    <Money money={money} style={main.label} />
    <Svg_v2.IconArrowRight18 />
  </Pressable>
))

type ItemTotalMoneyProps = { money: string; title: string; isRedCover?: boolean }

export const ItemTotalMoney = memo(({ money, title, isRedCover = false }: ItemTotalMoneyProps) => (
  <View style={styles.total}>
    <View style={[styles.badge, { backgroundColor: isRedCover ? '#FDA19E' : '#30C894' }]}>
      <Svg_v2.IconSalaryCurrency isRedCover={isRedCover} />
    </View>
    <View style={main.wide}>
      <Text color={colors.labels.tertiary} style={styles.title} text={title} />
      <Money isLarge money={money} style={{ color: isRedCover ? '#CA4E4A' : '#1D7859' }} />
    </View>
  </View>
))

type ItemDayProps = Record<'day' | 'weekDay' | 'month' | 'year', number | string> & { money: string }

/** `weekDay` counts as people say it: 2 is Monday, 1 is Sunday. */
export const ItemDay = memo(({ day, weekDay, month, year, money }: ItemDayProps) => (
  <View style={[main.card, main.row, styles.dayRow]}>
    <Text style={styles.day} text={String(day)} />
    <View style={main.wide}>
      <Text style={[main.small, styles.medium]} text={Number(weekDay) === 1 ? 'Chủ nhật' : `Thứ ${weekDay}`} />
      <Text style={[main.small, styles.medium]} text={`tháng ${month}, ${year}`} />
    </View>
    <Money money={money} style={styles.blue} />
  </View>
))

type ItemChildrenSalaryProps = { title: string; money: string; description?: string }

export const ItemChildrenSalary = ({ title, money, description }: ItemChildrenSalaryProps) => (
  <View style={main.row}>
    <Text style={[main.label, main.wide]} text={title} />
    <View style={main.end}>
      <Money money={money} />
      {!!description && <Text style={main.small} text={description} />}
    </View>
  </View>
)

const styles = StyleSheet.create({
  medium: { fontWeight: '500' },
  blue: { color: colors.blue },
  total: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 16, backgroundColor: colors.baseWhite },
  badge: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20 },
  title: { fontSize: 16, fontWeight: '500' },
  dayRow: { marginBottom: 8 },
  day: { ...commonStyle.evenDigits, minWidth: 36, fontSize: dimensions.scale(24), fontWeight: '500' },
})
