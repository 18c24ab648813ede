import { StyleSheet, View } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { colors } from '../tokens'

/** Colours of a mark that can't be changed. */
type DisabledLook = { ring: string; fill: string; dot: string; ticked: string }
const disabledLook = {
  ring: colors.labels.quaternary,
  fill: colors.gray20,
  dot: colors.labels.quaternary,
  ticked: colors.gray40,
}

type ChoiceMarkProps = {
  type: 'radio' | 'checkbox'
  isOn?: boolean
  disabled?: boolean
  /** "minus" shows that only some of what belongs together is chosen. */
  icon?: IconName
  look?: DisabledLook
}

/** The mark alone, for rows that are pressed as a whole. */
export function ChoiceMark({ type, isOn, disabled, icon = 'check', look = disabledLook }: ChoiceMarkProps) {
  const isRound = type === 'radio'
  const ticked = disabled ? look.ticked : colors.blue
  return (
    <View
      style={[
        styles.mark,
        isRound && styles.round,
        isOn && isRound && { borderColor: colors.blue },
        disabled && { borderColor: look.ring, backgroundColor: look.fill },
        isOn && !isRound && { borderColor: ticked, backgroundColor: ticked },
      ]}
    >
      {isOn && isRound && <View style={[styles.dot, disabled && { backgroundColor: look.dot }]} />}
      {isOn && !isRound && <Icon name={icon} size={16} color={colors.labels.white} />}
    </View>
  )
}

export type ChoiceControlProps = Omit<PressableProps, 'onPress' | 'children'> &
  ChoiceMarkProps & { onChange?: (isOn: boolean) => void }

/** The mark as a control of its own; without a text beside it that it belongs to, it needs an `aria-label`. */
export const ChoiceControl = ({ type, isOn, icon, look, onChange, disabled, ...rest }: ChoiceControlProps) => (
  <Pressable
    role={type}
    aria-checked={isOn ? icon !== 'minus' || 'mixed' : false}
    {...rest}
    disabled={disabled}
    onPress={() => onChange?.(!isOn)}
    style={[styles.touch, type === 'radio' && styles.roundTouch]}
    pressedStyle={{ backgroundColor: isOn ? 'rgba(0, 119, 255, 0.2)' : 'rgba(28, 29, 31, 0.1)' }}
  >
    <ChoiceMark type={type} isOn={isOn} disabled={!!disabled} icon={icon} look={look} />
  </Pressable>
)

const styles = StyleSheet.create({
  touch: { width: 28, height: 28, padding: 2, borderRadius: 6 },
  roundTouch: { borderRadius: 14 },
  mark: {
    width: 24,
    height: 24,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: colors.labels.tertiary,
    backgroundColor: colors.background.primary,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round: { borderRadius: 12 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.blue },
})
