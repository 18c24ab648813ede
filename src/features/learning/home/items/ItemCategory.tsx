import { type ReactNode, useState } from 'react'
import { LayoutAnimation, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Motion } from '@/kit/Motion'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { cardLook } from './cardLook'

const foldTime = 300
const unfolding = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

/** A group of a list that its label folds away. */
export function ItemCategory({ label, children }: { label: string; children: ReactNode }) {
  const [presses, setPresses] = useState(0)
  const isOpen = presses % 2 === 0
  const toggle = () => {
    LayoutAnimation.configureNext({ duration: foldTime, update: { type: 'easeInEaseOut' } })
    setPresses(presses + 1)
  }
  const body = <View style={styles.body}>{children}</View>
  return (
    <View style={styles.group}>
      <Pressable aria-expanded={isOpen} onPress={toggle} style={styles.top}>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.labels.tertiary} />
        <Text style={[cardLook.name, styles.label]} text={label} />
      </Pressable>
      {isOpen &&
        (presses ? (
          <Motion frames={unfolding} duration={foldTime}>
            {body}
          </Motion>
        ) : (
          body
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { paddingHorizontal: 15, paddingBottom: 4 },
  top: { ...commonStyle.rowCenter, gap: 4, minHeight: 44 },
  label: { flex: 1 },
  body: { gap: 8, marginLeft: 10, paddingLeft: 13, borderLeftWidth: 1, borderLeftColor: colors.gray30 },
})
