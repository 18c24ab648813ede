import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '../tokens'

/** Settings that belong together, under their common name. */
export const Group = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.group}>
    {title && (
      <Text role="heading" preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} style={styles.name}>
        {title}
      </Text>
    )}
    <View style={styles.card}>
      <View style={styles.rows}>{children}</View>
    </View>
  </View>
)

type SettingRowProps = {
  icon: IconName
  color: string
  title: string
  text?: string
  /** Something about it is new. */
  hasDot?: boolean
  /** Without it only what stands at the row's end can be pressed. */
  onPress?: () => void
  children?: ReactNode
}

export function SettingRow({ icon, color, title, text, hasDot, onPress, children }: SettingRowProps) {
  const Box = onPress ? Pressable : View
  return (
    <Box {...(onPress && { onPress })} style={styles.row}>
      <View style={[styles.circle, { backgroundColor: color }]}>
        <Icon name={icon} size={20} color={colors.baseWhite} />
        {hasDot && <View role="img" aria-label="Có bản mới" style={styles.dot} />}
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <Text style={styles.title} text={title} />
          {!!text && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />}
        </View>
        {children}
        {onPress && <Chevron />}
      </View>
    </Box>
  )
}

export const Chevron = () => <Icon name="chevron_right" size={20} color={colors.text.quaternary} />

const styles = StyleSheet.create({
  group: { gap: 8 },
  name: { paddingHorizontal: 16 },
  card: {
    borderRadius: borderRadius.card,
    overflow: 'hidden',
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
  // Every row brings the line over it; the first one's lies outside the card.
  rows: { marginTop: -1 },
  row: { ...commonStyle.rowCenter, gap: 12, paddingLeft: 16 },
  circle: { ...commonStyle.center, width: 32, height: 32, borderRadius: 16 },
  dot: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: colors.baseWhite,
    backgroundColor: settingApp.redLigth,
  },
  content: {
    ...commonStyle.rowCenter,
    flex: 1,
    gap: 8,
    minHeight: 56,
    paddingVertical: 10,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: '500' },
})
