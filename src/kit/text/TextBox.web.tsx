import { use } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'
import { IsInText } from '../PlainView'
import { plainStyle } from '../plainStyle'

/** Most texts are words and a look, nothing more. The toolkit's would be six components, and this is one element. */
export function TextBox(props: TextProps) {
  // Browsers enlarge whole pages, not letters.
  const { numberOfLines: lines = 0, maxFontSizeMultiplier: _, style, children, ...rest } = props
  const isWords = typeof children === 'string' || typeof children === 'number'
  if (isWords && Object.values(rest).every(value => value === undefined) && !use(IsInText)) {
    const cut =
      lines > 1 ? [styles.cut, styles.lines, { WebkitLineClamp: lines }] : lines === 1 && [styles.cut, styles.line]
    return (
      <div dir="auto" {...plainStyle([styles.words$raw, cut, style])}>
        {children}
      </div>
    )
  }
  return (
    <IsInText value>
      <Text {...props} />
    </IsInText>
  )
}

const styles = StyleSheet.create({
  // The ending makes it one class, which every other style overrides.
  words$raw: {
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'inline',
    position: 'relative',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  } as object,
  cut: { maxWidth: '100%', overflow: 'clip', textOverflow: 'ellipsis' } as object,
  line: { whiteSpace: 'nowrap', wordWrap: 'normal' } as object,
  lines: { display: '-webkit-box', WebkitBoxOrient: 'vertical' } as object,
})
