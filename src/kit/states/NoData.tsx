import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Illustrations } from '../icons/Illustrations'
import { Text } from '../text/Text'
import { colors } from '../tokens'

type NoDataProps = {
  /** An element, or the name of an illustration. */
  icon?: ReactNode
  content?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  textContentStyle?: StyleProp<TextStyle>
}

export const NoData = ({ icon, content, containerStyle, textContentStyle }: NoDataProps) => (
  <View style={[styles.box, containerStyle]}>
    {typeof icon === 'string' ? Illustrations[icon as keyof typeof Illustrations]?.() : icon}
    {typeof content === 'string' ? (
      <Text color={colors.labels.tertiary} style={[styles.text, textContentStyle]} text={content} />
    ) : (
      content
    )}
  </View>
)

const styles = StyleSheet.create({
  box: { paddingHorizontal: 40, paddingVertical: 124, gap: 16, alignItems: 'center' },
  text: { textAlign: 'center' },
})
