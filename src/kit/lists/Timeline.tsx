import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

export type Step = {
  title: string
  text?: string
  time?: string
  /** Of the dot. */
  color?: string
  /** Makes the dot a large one. Give it to every step or to none. */
  icon?: IconName
  /** What else belongs to the step. */
  content?: ReactNode
}

/** What happened to a record, one step under the other: `<Timeline steps={history.map(toStep)} />`. */
export const Timeline = ({ steps }: { steps: Step[] }) => (
  <View role="list">
    {steps.map(({ title, text, time, color = colors.blue, icon, content }, index) => (
      <View key={index} role="listitem" style={styles.step}>
        <View style={styles.rail}>
          <View style={[icon ? styles.node : styles.dot, { backgroundColor: color }]}>
            {icon && <Icon name={icon} size={18} color={colors.baseWhite} />}
          </View>
          {index < steps.length - 1 && <View style={styles.line} />}
        </View>
        <View style={styles.texts}>
          <Text preset="App/Body/14 - Semi Bold" text={title} />
          {!!text && <Text color={colors.text.secondary} text={text} />}
          {content}
          {!!time && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={time} />}
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, marginTop: 6 },
  node: { ...commonStyle.center, width: 32, height: 32, borderRadius: 16 },
  line: { flex: 1, width: 2, marginTop: 4, marginBottom: -2, backgroundColor: colors.separator.opaque },
  texts: { flex: 1, gap: 2, paddingBottom: 20 },
})
