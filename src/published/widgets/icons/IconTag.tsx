import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { FontGlyph } from './FontGlyph'

type Look = { backgroundColor?: string; color?: string; borderRadius?: number; borderWidth?: number }
const usual: Look = { backgroundColor: '#000', color: '#fff', borderRadius: 4, borderWidth: 1 }

type IconTagProps = {
  name?: string
  iconLeft?: string
  iconRight?: string
  onPress?: () => void
  /** Replaces the usual look as a whole. */
  style?: Look
}

export function IconTag({ name = 'Tag', iconLeft, iconRight, onPress, style = usual }: IconTagProps) {
  const { color, ...box } = style
  return (
    <Pressable onPress={onPress} style={[styles.tag, { ...box, borderColor: color }]}>
      {iconLeft && <FontGlyph name={iconLeft} size={16} color={color} />}
      <Text color={color} style={styles.name} text={name} />
      {iconRight && <FontGlyph name={iconRight} size={16} color={color} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tag: {
    ...commonStyle.rowCenter,
    flexWrap: 'wrap',
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  name: { marginHorizontal: 4, marginTop: -2 },
})
