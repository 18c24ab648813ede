import { memo, type ReactNode, useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { Text, type TextPreset } from '../text/Text'
import { borderRadius, colors, topShadow } from '../tokens'

export type RowProps = Omit<PressableProps, 'children' | 'style'> & {
  /** An icon or a picture. */
  left?: ReactNode
  /** Who or what. */
  title?: ReactNode
  /** When and how much. */
  text?: ReactNode
  /** Why, or how long ago. */
  note?: ReactNode
  /** For records that people decide on. What they only read are lines of a list. */
  isCard?: boolean
  isChosen?: boolean
  /** No line under it. */
  isLast?: boolean
  /** At the right end: a badge, a button, a mark. */
  children?: ReactNode
  /** At the right end of a row that can be pressed itself: one button 40 wide. Screen readers find no button in another. */
  action?: ReactNode
}

/** One record of a list: `<Row title="Ô đen" text="Tầng 2" note="Hôm qua" onPress={open} />`. */
export function Row({ onPress, ...rest }: RowProps) {
  // Always the same function, so that a page that opens a sheet doesn't draw all its rows again first.
  const latest = useRef(onPress)
  latest.current = onPress
  const press = useCallback<NonNullable<typeof onPress>>(event => latest.current?.(event), [])
  return <DrawnRow {...rest} onPress={onPress && press} />
}

const DrawnRow = memo(
  ({ left, title, text, note, isCard, isChosen, isLast, children, action, onPress, ...rest }: RowProps) => {
    const Box = onPress || rest.onLongPress ? Pressable : View
    const side = note ? styles.top : styles.middle
    const row = (
      <Box
        {...rest}
        {...(onPress && { onPress })}
        style={[styles.row, isCard && styles.card, isChosen && styles.chosen]}
      >
        {left && <View style={[styles.left, side]}>{left}</View>}
        <View style={[styles.content, !isCard && !isLast && styles.line, !!action && styles.besideAction]}>
          <View style={styles.texts}>
            {line(title, 'App/Body/14 - Semi Bold', colors.text.primary)}
            {line(text, 'App/Body/14 - Regular', colors.text.secondary)}
            {line(note, 'App/Caption/12 - Regular', colors.text.tertiary)}
          </View>
          {children && <View style={[styles.right, side]}>{children}</View>}
        </View>
      </Box>
    )
    if (!action) return row
    return (
      <View>
        {row}
        <View style={styles.action}>{action}</View>
      </View>
    )
  },
)

const line = (content: ReactNode, preset: TextPreset, color: string) =>
  typeof content === 'string' || typeof content === 'number' ? (
    <Text preset={preset} color={color}>
      {content}
    </Text>
  ) : (
    content
  )

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingLeft: 16,
    backgroundColor: colors.background.primary,
  },
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    borderWidth: 1.5,
    borderColor: colors.background.primary,
    ...topShadow.sm,
  },
  chosen: { borderColor: colors.blue },
  left: { paddingVertical: 12 },
  right: { maxWidth: '50%' },
  top: { alignSelf: 'flex-start' },
  middle: { alignSelf: 'center' },
  content: { flex: 1, flexDirection: 'row', gap: 12, paddingVertical: 12, paddingRight: 16 },
  besideAction: { paddingRight: 68 },
  action: { position: 'absolute', top: 0, right: 16, bottom: 0, justifyContent: 'center' },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  texts: { flex: 1, justifyContent: 'center', gap: 2 },
})
