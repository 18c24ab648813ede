import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { FontGlyph } from '../icons/FontGlyph'

type CollapsibleCardProps = {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /** Whether it starts open. */
  visible?: boolean
  iconDown?: string
  iconUp?: string
  iconStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function CollapsibleCard({
  title,
  titleStyle,
  visible = false,
  iconDown = 'expand-more',
  iconUp = 'expand-less',
  iconStyle,
  style,
  children,
}: CollapsibleCardProps) {
  const [isOpen, setIsOpen] = useState(visible)
  return (
    <View style={styles.card}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[styles.header, style]}>
        <Text numberOfLines={1} style={[styles.title, titleStyle]} text={title} />
        <View style={iconStyle}>
          <FontGlyph name={isOpen ? iconUp : iconDown} size={20} />
        </View>
      </Pressable>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    margin: 5,
    borderRadius: 2,
    backgroundColor: '#fff',
    elevation: 2,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
  },
  header: { ...commonStyle.rowCenter, padding: 16 },
  title: { flex: 1 },
  body: { borderTopWidth: 1, borderTopColor: '#eee' },
})
