import { Children, type ReactElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { useFontScale } from '../text/fontScale'
import { Text } from '../text/Text'
import { colors } from '../tokens'

export type FactProps = {
  label: string
  text?: string | number | null
  /** The value at the right end of its label's line; a long one goes under the label. */
  isBeside?: boolean
  /** Stands, muted, where there are neither text nor children: "-". */
  missing?: string
  icon?: IconName | ReactElement
  color?: string
  /** Two such facts stand side by side in `Facts`, while there is room. */
  isHalf?: boolean
  /** Where a long text is cut, as on cards. */
  lines?: number
  /** Makes the text blue: a person's card, a call. Without a text there is nothing to press. */
  onPress?: () => void
  /** Under the text, or in its place. */
  children?: ReactNode
}

/** A label and its value: `<Fact label="Cửa hàng" text={store.name} />`. */
export function Fact({ label, text, isBeside, missing, icon, color, isHalf, lines, onPress, children }: FactProps) {
  const fontScale = useFontScale()
  const value = String(text ?? '')
  const hasText = !!value.trim()
  const hasMore = Children.toArray(children).length > 0
  const isUnderValue = isBeside && hasText && hasMore
  const press = hasText && onPress
  const Box = press ? Pressable : View
  const [labelLook, valueLook] = isBeside ? besideLooks : underLooks
  return (
    <Box
      {...(press && { onPress })}
      style={[
        styles.fact,
        (isBeside || (!!icon && !isHalf)) && styles.row,
        isHalf && [styles.half, { minWidth: 110 * fontScale }],
      ]}
    >
      {!!icon && (
        <View style={[styles.icon, isBeside && styles.iconBeside]}>
          {typeof icon === 'string' ? <Icon name={icon} size={20} color={colors.labels.tertiary} /> : icon}
        </View>
      )}
      <View style={[styles.words, isBeside && styles.beside]}>
        <Text {...labelLook} style={isBeside && styles.label} text={label} />
        <View style={isBeside ? styles.end : styles.under}>
          {hasText ? (
            <Text
              preset={valueLook}
              color={color ?? (press ? colors.text.accent : undefined)}
              numberOfLines={lines}
              selectable={(isBeside && !press) || undefined}
              text={value}
            />
          ) : (
            !hasMore && <Text preset={valueLook} color={colors.text.tertiary} text={missing ?? '-'} />
          )}
          {!isUnderValue && children}
        </View>
        {isUnderValue && <View style={styles.remarks}>{children}</View>}
      </View>
    </Box>
  )
}

/** Keeps facts apart, and halves side by side. */
export const Facts = ({ children }: { children: ReactNode }) => <View style={styles.facts}>{children}</View>

const underLooks = [{ preset: 'App/Caption/12 - Regular', color: colors.text.tertiary }, undefined] as const
const besideLooks = [{ color: colors.text.secondary }, 'App/Body/16 - Regular'] as const

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 10 },
  fact: { flexDirection: 'row', gap: 12, width: '100%' },
  row: { paddingVertical: 8 },
  half: { width: 'auto', flexGrow: 1, flexBasis: '45%' },
  icon: { alignItems: 'center', minWidth: 24 },
  iconBeside: { paddingTop: 3 },
  words: { flex: 1 },
  beside: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 16,
  },
  // Its line is 4 lower than the value's.
  label: { flexShrink: 1, paddingVertical: 2 },
  under: { gap: 4, paddingTop: 2 },
  remarks: { alignItems: 'flex-end', gap: 2, width: '100%' },
  end: { flexShrink: 1, alignItems: 'flex-end', gap: 2 },
})
