import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { borderRadius, colors, dimensions } from '../tokens'
import { Input, type InputProps } from './Input'

/** A note of several lines on a white card; with `maxLength` it counts along. */
export function TextArea({ style, onChangeText, ...rest }: InputProps) {
  const [typed, setTyped] = useState(rest.defaultValue ?? '')
  const type = (text: string) => {
    setTyped(text)
    onChangeText?.(text)
  }
  return (
    <View style={styles.container}>
      <View style={styles.contentWrapper}>
        <Input
          aria-label={rest.placeholder}
          {...rest}
          onChangeText={type}
          multiline
          style={[styles.textInput, style]}
        />
      </View>
      {!!rest.maxLength && (
        <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} style={styles.count}>
          {(rest.value ?? typed).length}/{rest.maxLength}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { backgroundColor: colors.background.primary, borderRadius: borderRadius.card, gap: 4, padding: 16 },
  contentWrapper: { minHeight: 40, flexGrow: 1 },
  textInput: {
    fontWeight: '400',
    color: colors.gray100,
    fontSize: dimensions.txt_14,
    lineHeight: dimensions.scale(20),
    letterSpacing: 0.1,
    minHeight: 44,
  },
  count: { textAlign: 'right' },
})
