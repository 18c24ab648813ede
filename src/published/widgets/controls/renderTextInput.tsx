/*
 * Draws a labelled input that takes its text from value and reports each change through
 * handleTextInput. As type goes along with the text, one handler can serve several fields.
 */
import { memo } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { fontFamily } from '@/kit/tokens'

type RenderTextInputProps<Type> = {
  title: string
  value?: string
  /** The field is required. */
  redItem?: boolean
  placeHolderText?: string
  /** Handed back with every change. */
  type?: Type
  /**
   * Gets undefined as its second argument if the field was given no type.
   */
  handleTextInput?: (text: string, type: Type | undefined) => void
}

/** One line of text under its label. The screen keeps the text. */
function RenderTextInput<Type>({
  title,
  value,
  redItem,
  placeHolderText,
  type,
  handleTextInput,
}: RenderTextInputProps<Type>) {
  // The label is a separate text, so the input carries the title as aria-label, without the star.
  return (
    <View style={styles.box}>
      <Text style={{ fontSize: settingApp.txt_12 }} color={settingApp.colorDisable}>
        {`${title} `}
        {redItem && <Text style={{ fontSize: settingApp.txt_12 }} color={settingApp.redLigth} text=" *" />}
      </Text>
      <TextInput
        aria-label={title}
        value={value}
        placeholder={placeHolderText}
        placeholderTextColor={settingApp.colorDisable}
        onChangeText={text => handleTextInput?.(text, type)}
        style={styles.input}
      />
    </View>
  )
}

/**
 * memo drops the type parameter, and the cast restores it. A handler created anew on each render
 * makes memo render again every time.
 */
export default memo(RenderTextInput) as typeof RenderTextInput

const styles = StyleSheet.create({
  box: { borderBottomWidth: 1, borderBottomColor: settingApp.lineColor, marginBottom: 15 },
  input: {
    width: settingApp.width_30,
    minHeight: 44,
    padding: 0,
    fontFamily,
    fontSize: settingApp.txt_14,
    color: settingApp.blackText,
  },
})
