import { memo } from 'react'
import { View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import { checkClassStatus } from '../../common/classRules'
import { StatusChip } from '../../common/StatusChip'
import { subjectNamesOf } from '../rules'
import { cardLook, cardOf } from './cardLook'

type ItemClassProps = {
  item: ClassEntry
  width?: number
  textButton?: string
  onItemPress: (item: ClassEntry) => void
  /** Where the button does something else than the card. */
  onQuickAction?: (item: ClassEntry) => void
}

const fact = (icon: IconName, text?: string) =>
  !!text && (
    <View style={cardLook.line}>
      <Icon name={icon} size={16} color={colors.labels.tertiary} />
      <Text numberOfLines={1} style={cardLook.fact} text={text} />
    </View>
  )

export const ItemClass = memo((props: ItemClassProps) => {
  const { item, width, textButton = 'Xem chi tiết', onItemPress, onQuickAction = onItemPress } = props
  const days = [item.scheduleStartDate || item.fromDate, item.scheduleEndDate || item.toDate]
  const seats = [item.totalStudent ?? item.totalStudentRegister ?? 0, ...[item.setting?.maxStudent || []].flat()]
  return (
    <View style={cardOf(width)}>
      <Pressable onPress={() => onItemPress(item)} style={cardLook.body}>
        <View style={cardLook.ends}>
          <StatusChip status={checkClassStatus(item)} />
          <Text style={cardLook.note} text={`${seats.join('/')} học viên`} />
        </View>
        <Text numberOfLines={2} style={cardLook.name} text={item.name} />
        {fact('book_open', subjectNamesOf(item))}
        {fact('graduation_hat', item.lecturer?.fullName)}
        {fact('calendar', days.flatMap(day => (day ? formatDate(day, 'DD/MM/YYYY') : [])).join(' - '))}
      </Pressable>
      <View style={cardLook.foot}>
        <Button
          text={textButton}
          aria-label={`${textButton}: ${item.name}`}
          size="32"
          hierarchy="secondary-color"
          onPress={() => onQuickAction(item)}
        />
      </View>
    </View>
  )
})
