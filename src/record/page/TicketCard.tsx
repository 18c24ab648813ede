import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

type TicketHeadProps = {
  /** As people quote it: "#GY-0412". */
  code?: string | null
  /** At the right of the code: a `StatusBadge`, or room for buttons that lie over the card. */
  right?: ReactNode
  title?: string | null
}

/** Which ticket it is and how far it has come. It begins a card, and the first `Block` of a detail. */
export const TicketHead = ({ code, right, title, lines }: TicketHeadProps & { lines?: number }) => (
  <View style={styles.head}>
    <View style={styles.top}>
      <Text
        preset="App/Caption/12 - Semi Bold"
        color={colors.text.tertiary}
        numberOfLines={1}
        style={styles.number}
        text={code || '--'}
      />
      {right}
    </View>
    <Text preset="App/Heading/H3" numberOfLines={lines} text={title || '--'} />
  </View>
)

type TicketCardProps = TicketHeadProps & {
  onPress: () => void
  /** Under a line, side by side: who has the ticket, and its status. */
  footer?: ReactNode
  /** `CardButton`s in that place. They stand beside what is pressed: a screen reader finds no button in a button. */
  buttons?: ReactNode
  /** `Facts`, mostly. */
  children?: ReactNode
}

/** A ticket in a list. */
export function TicketCard({ onPress, footer, buttons, children, ...head }: TicketCardProps) {
  const body = (
    <Pressable onPress={onPress} style={buttons ? styles.overButtons : styles.card}>
      <TicketHead {...head} lines={2} />
      {children}
      {!!footer && <View style={styles.footer}>{footer}</View>}
    </Pressable>
  )
  if (!buttons) return body
  return (
    <View style={styles.card}>
      {body}
      <View style={[styles.footer, styles.buttons]}>{buttons}</View>
    </View>
  )
}

type CardButtonProps = {
  /** What it changes, for a screen reader: "Trạng thái". */
  label: string
  text: string
  /** An icon or a `Dot`. */
  left?: ReactNode
  /** Without it the value is only shown. */
  onPress?: () => void
}

/** A value that can be changed without opening the ticket. */
export function CardButton({ label, text, left, onPress }: CardButtonProps) {
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress, 'aria-label': `${label}: ${text}` })} style={styles.button}>
      {left}
      <Text preset="App/Caption/12 - Semi Bold" numberOfLines={2} style={styles.value} text={text} />
      {onPress && <Icon name="chevron_down" size={16} color={colors.text.tertiary} />}
    </Box>
  )
}

export const Dot = ({ color }: { color: string }) => <View style={[styles.dot, { backgroundColor: color }]} />

/** Grey shapes where cards or blocks will be: the `waiting` of a list. */
export const CardPlaceholders = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.waiting}>
    {[0, 1, 2, 3].map(place => (
      <View key={place} style={styles.card}>
        <Skeleton w={72} h={12} rounded={6} />
        <Skeleton w={240} h={18} rounded={6} />
        <Skeleton w={180} h={12} rounded={6} />
        <Skeleton w={210} h={12} rounded={6} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: { ...commonStyle.card, gap: 12, padding: 16 },
  overButtons: { gap: 12, margin: -16, marginBottom: -12, padding: 16, paddingBottom: 12 },
  head: { gap: 4 },
  top: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 8, rowGap: 4 },
  number: { flexGrow: 1, maxWidth: '100%' },
  footer: {
    ...commonStyle.rowCenter,
    gap: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  buttons: { alignItems: 'stretch' },
  button: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 6,
    minHeight: 40,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: borderRadius.element,
    backgroundColor: colors.background.secondary,
  },
  value: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  waiting: { paddingTop: 12 },
})
