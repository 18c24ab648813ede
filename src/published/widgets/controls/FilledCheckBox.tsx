/*
 * Draws a check box that fills with its colour when checked. It keeps no state: the caller answers
 * onPress by passing a new checked.
 */
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { commonStyle } from '@/kit/tokens'
import { FontGlyph } from '../icons/FontGlyph'

type FilledCheckBoxProps = {
  checked?: boolean
  color?: string
  disabled?: boolean
  borderRadius?: number
  borderWidth?: number
  onPress?: () => void
  'aria-label'?: string
}

/**
 * The check is drawn in both states, transparent ('#0000') while unchecked, so its room stays the
 * same. rest carries onPress and the label to the Pressable.
 */
export const FilledCheckBox = ({
  checked = false,
  color = '#000',
  disabled = false,
  borderRadius = 1,
  borderWidth = 2,
  ...rest
}: FilledCheckBoxProps) => (
  <Pressable
    {...rest}
    role="checkbox"
    aria-checked={checked}
    disabled={disabled}
    style={[
      styles.box,
      { borderColor: color, borderRadius, borderWidth, opacity: disabled ? 0.4 : 1 },
      checked && { backgroundColor: color },
    ]}
  >
    <FontGlyph name="check" size={16} color={checked ? '#fff' : '#0000'} />
  </Pressable>
)

const styles = StyleSheet.create({ box: { ...commonStyle.center, alignSelf: 'flex-start' } })
