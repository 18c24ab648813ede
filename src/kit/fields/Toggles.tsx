import { useEffect, useRef } from 'react'
import { Animated, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { colors } from '../tokens'

const SPRING_CONFIG = {
  damping: 80,
  stiffness: 500,
  overshootClamping: true,
  restDisplacementThreshold: 0.1,
  restSpeedThreshold: 0.1,
}

type TogglesProps = Omit<PressableProps, 'onPress' | 'children'> & {
  active?: boolean
  onChange?: (active: boolean) => void
  disabledStyle?: StyleProp<ViewStyle>
}

export function Toggles({
  active = false,
  disabled = false,
  onChange,
  style,
  disabledStyle = styles.pale,
  ...rest
}: TogglesProps) {
  const offset = useRef(new Animated.Value(0)).current
  useEffect(() => {
    Animated.spring(offset, {
      ...SPRING_CONFIG,
      toValue: active ? 20 : 0,
      useNativeDriver: Platform.OS !== 'web',
    }).start()
  }, [active, offset])
  return (
    <Pressable
      role="switch"
      aria-checked={active}
      {...rest}
      disabled={disabled}
      onPress={() => onChange?.(!active)}
      pressedStyle={null}
      style={[styles.track, active && styles.on, disabled && disabledStyle, style]}
    >
      <Animated.View style={[styles.thumb, { transform: [{ translateX: offset }] }]} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  track: { width: 48, height: 28, padding: 4, borderRadius: 999, backgroundColor: colors.gray40 },
  on: { backgroundColor: colors.blue60 },
  pale: { opacity: 0.5 },
  thumb: {
    position: 'absolute',
    top: 4,
    left: 4,
    width: 20,
    height: 20,
    borderRadius: 999,
    backgroundColor: colors.labels.white,
  },
})
