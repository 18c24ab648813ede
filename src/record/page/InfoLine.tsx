import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'

type InfoLineProps = {
  label: string
  text?: string | null
  /** Stands, muted, where there is no text: "--", unless there are children. */
  missing?: string
  color?: string
  /** Two such lines stand side by side in `InfoLines`. */
  isHalf?: boolean
  /** Where a long text is cut, as on cards. */
  lines?: number
  /** Makes the text blue: a person's card, a call. Without a text there is nothing to press. */
  onPress?: () => void
  /** Under the text, or in its place. */
  children?: ReactNode
}

/** One fact of a ticket, under its label: `<InfoLine isHalf label="Cửa hàng" text={store.name} />`. */
export function InfoLine({ label, text, missing, color, isHalf, lines, onPress, children }: InfoLineProps) {
  const hasText = !!text?.trim()
  const press = hasText && onPress
  const Box = press ? Pressable : View
  return (
    <Box {...(press && { onPress })} style={isHalf ? styles.half : styles.whole}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={label} />
      {hasText ? (
        <Text color={color ?? (press ? colors.text.accent : undefined)} numberOfLines={lines} text={text!} />
      ) : (
        (!children || !!missing) && <Text color={colors.text.tertiary} text={missing ?? '--'} />
      )}
      {!!children && <View style={styles.more}>{children}</View>}
    </Box>
  )
}

export const InfoLines = ({ children }: { children: ReactNode }) => <View style={styles.lines}>{children}</View>

type BylineProps = {
  zeniId?: Id | null
  name?: string | null
  /** Under the name: what they did and when, or their job title. */
  text?: string
}

/** Who wrote or did something. A press opens their card. It asks for nothing itself. */
export function Byline({ zeniId, name, text }: BylineProps) {
  const Box = zeniId ? Pressable : View
  return (
    <Box {...(!!zeniId && { onPress: () => showPerson(zeniId) })} style={styles.byline}>
      <Avatar size={36} name={name ?? undefined} picture={getAvatar(zeniId, 'small')} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" color={zeniId ? colors.text.accent : undefined} text={name || '--'} />
        {!!text && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />}
      </View>
    </Box>
  )
}

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  half: { width: '48%' },
  whole: { width: '100%' },
  more: { gap: 8, paddingTop: 4 },
  byline: { ...commonStyle.rowCenter, gap: 10 },
  texts: { flex: 1 },
})
