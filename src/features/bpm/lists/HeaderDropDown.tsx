import { useEffect, useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ListKind } from './lists'

type HeaderDropDownProps = {
  show: boolean
  options: ListKind[]
  selected: ListKind
  onSelect: (kind: ListKind) => void
  onClose: () => void
}

/** It lies over the list and leaves the header free, whose subtitle closes it again. */
export function HeaderDropDown({ show, options, selected, onSelect, onClose }: HeaderDropDownProps) {
  const [opacity] = useState(() => new Animated.Value(0))
  const [isDrawn, setIsDrawn] = useState(false)
  if (show && !isDrawn) setIsDrawn(true)
  useEffect(() => {
    if (!isDrawn) return
    const useNativeDriver = Platform.OS !== 'web'
    const fade = Animated.timing(opacity, { toValue: show ? 1 : 0, duration: 300, useNativeDriver })
    fade.start(({ finished }) => finished && setIsDrawn(show))
    return () => fade.stop()
  }, [show])
  if (!isDrawn) return null
  return (
    <Animated.View aria-hidden={!show} style={[styles.layer, { opacity, pointerEvents: show ? 'auto' : 'none' }]}>
      <View role="radiogroup" aria-label="Loại danh sách" style={styles.panel}>
        {options.map(option => {
          const isChosen = option === selected
          const choose = () => {
            onClose()
            onSelect(option)
          }
          return (
            <Pressable
              key={option.value}
              role="radio"
              aria-checked={isChosen}
              disabled={isChosen}
              onPress={choose}
              style={styles.row}
            >
              <Text
                preset="App/Body/16 - Regular"
                color={isChosen ? colors.text.accent : undefined}
                text={option.label}
              />
              {isChosen && <Icon name="check" size={20} color={colors.text.accent} />}
            </Pressable>
          )
        })}
      </View>
      <Pressable aria-label="Đóng" onPress={onClose} style={styles.rest} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#00000080' },
  panel: { backgroundColor: colors.background.primary },
  row: {
    ...commonStyle.flexRowCenterBetween,
    minHeight: 52,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
  rest: { flex: 1 },
})
