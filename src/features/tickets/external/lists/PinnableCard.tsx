import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { TicketCard } from '@/record/page/TicketCard'
import type { FirmProfile } from '../shared/firms'
import type { MasterData } from '../shared/masterData'
import type { Pinnable } from './usePinnedList'

export type CardActions<Row> = Record<'onOpen' | 'onOptions' | 'unPin', (item: Row) => void>

export type Shown<Row> = { item: Row; firm: FirmProfile; masterData: MasterData }
export type CardProps<Row> = Shown<Row> & { actions: CardActions<Row> }

/** How a list draws and opens one kind of record. `onChanged` makes all lists of the screen load again. */
export type Cards<Row> = {
  Card: ComponentType<CardProps<Row>>
  codeOf: (item: Row) => string
  open: (item: Row, list: Record<'replace' | 'drop', (item: Row) => void> & { onChanged: () => void }) => void
}

export type Cell = { label: string; text?: string; color?: string; isHalf?: boolean }

export const deadlineCell = (deadline: string | undefined, isMissed: boolean): Cell => ({
  text: formatTime(deadline, 'DD/MM/YYYY HH:mm'),
  ...(isMissed ? { label: 'Thời hạn (quá hạn)', color: colors.red } : { label: 'Thời hạn' }),
})

/** `value`: a number of stars, or the name of a priority. */
export const Rating = ({ value, isYellow }: { value?: number | string; isYellow?: boolean }) => {
  const isKnown = !!value && value !== '--'
  return (
    <View style={styles.rating}>
      {isKnown ? (
        <Text
          preset="App/Body/14 - Semi Bold"
          aria-label={typeof value === 'number' ? `${value} sao` : undefined}
          text={String(value)}
        />
      ) : (
        <Text color={colors.text.tertiary} text="Chưa xác định" />
      )}
      <Icon
        name="star_01_fill"
        size={16}
        color={isYellow ? settingApp.colorYellow : isKnown ? settingApp.orange : colors.gray30}
      />
    </View>
  )
}

export const Priority = ({ label, text, color }: Cell) => (
  <Text color={colors.text.tertiary}>
    {`${label}: `}
    <Text preset="App/Body/14 - Semi Bold" color={color} text={text} />
  </Text>
)

type PinnableCardProps<Row> = {
  item: Row
  actions: CardActions<Row>
  code: string
  title: string
  /** Two in a row, unless they say otherwise. */
  cells: Cell[]
  /** Who has it. */
  people: string | undefined
  badge: { text: string; color: string; textColor?: string }
  /** Under the title. */
  children?: ReactNode
}

/** A customer ticket in a list, with its pin and its options. */
export const PinnableCard = <Row extends Pinnable>({
  item,
  actions,
  code,
  title,
  cells,
  people,
  badge,
  children,
}: PinnableCardProps<Row>) => (
  <View>
    <TicketCard
      code={`Ticket #${code}`}
      title={title}
      right={<View style={item.isPin ? styles.underTwo : styles.underOne} />}
      onPress={() => actions.onOpen(item)}
      footer={
        <>
          <Text
            color={people ? colors.text.accent : colors.text.tertiary}
            numberOfLines={1}
            style={styles.wide}
            text={people || 'Chưa phân công'}
          />
          <StatusBadge {...badge} />
        </>
      }
    >
      {children}
      <Facts>
        {cells.map((cell, index) => (
          <Fact key={index} isHalf lines={2} {...cell} />
        ))}
      </Facts>
    </TicketCard>
    {/* They lie over the card: a button can't hold another. */}
    <View style={styles.corner}>
      {item.isPin && (
        <Pressable aria-label={`Bỏ ghim #${code}`} onPress={() => actions.unPin(item)} style={styles.button}>
          <Icon name="pin_02" size={20} color={colors.blue} />
        </Pressable>
      )}
      <Pressable aria-label={`Tuỳ chọn #${code}`} onPress={() => actions.onOptions(item)} style={styles.button}>
        <Icon name="dots_horizontal" size={20} color={colors.labels.secondary} />
      </Pressable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  rating: { ...commonStyle.rowCenter, gap: 4, marginTop: -4 },
  wide: { flex: 1 },
  underOne: { width: 32 },
  underTwo: { width: 76 },
  // As high as the card, or Android would draw them under it.
  corner: { position: 'absolute', top: 0, right: 20, flexDirection: 'row', elevation: 1 },
  button: { ...commonStyle.center, width: 44, height: 44 },
})
