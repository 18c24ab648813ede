/*
 * Shows a labelled group whose label folds its content away and back. The open state lives in the
 * component, so each group folds by itself and starts open again when it is mounted anew.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Fold } from '../../common/Fold'
import { cardLook } from './cardLook'

/** A group of a list that its label folds away. */
export function ItemCategory({ label, children }: { label: string; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <View style={styles.group}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.top}>
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.labels.tertiary} />
        <Text style={[cardLook.name, styles.label]} text={label} />
      </Pressable>
      <Fold isOpen={isOpen}>
        <View style={styles.body}>{children}</View>
      </Fold>
    </View>
  )
}

/**
 * The line down the left starts at 10, under the middle of the 20 wide icon. With 1 for the line
 * and 13 of padding the content begins at 24, level with the label after the icon and its gap of
 * 4.
 */
const styles = StyleSheet.create({
  group: { paddingHorizontal: 15, paddingBottom: 4 },
  top: { ...commonStyle.rowCenter, gap: 4, minHeight: 44 },
  label: { flex: 1 },
  body: { gap: 8, marginLeft: 10, paddingLeft: 13, borderLeftWidth: 1, borderLeftColor: colors.gray30 },
})
