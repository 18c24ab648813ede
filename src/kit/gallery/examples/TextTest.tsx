import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { Pressable } from '../../buttons/Pressable'
import { Text } from '../../text/Text'
import { colors } from '../../tokens'

/** The plainest way to cut a text: at most `ml` lines of 14 points, and the rest on demand. */
export function TextTest({
  ml = 4,
  lineHeight = 14,
  children,
}: {
  ml?: number
  lineHeight?: number
  children: ReactNode
}) {
  const [isLong, setIsLong] = useState(false)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View>
      <Text
        onLayout={({ nativeEvent }) => nativeEvent.layout.height > ml * lineHeight && setIsLong(true)}
        numberOfLines={isLong && !isOpen ? ml : undefined}
        style={{ fontSize: 10, lineHeight }}
      >
        {children}
      </Text>
      {isLong && (
        <Pressable onPress={() => setIsOpen(!isOpen)}>
          <Text color={colors.blue} text={isOpen ? 'Show less' : 'Show more'} />
        </Pressable>
      )}
    </View>
  )
}
