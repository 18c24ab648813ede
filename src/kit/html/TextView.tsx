import { Platform, type StyleProp, StyleSheet, type TextStyle, Text as ToolkitText } from 'react-native'
import { mayPress } from '@/core/device/screen/secondTap'
import { useLetters } from '../text/fontScale'
import { Text, type TextPreset } from '../text/Text'
import { colors } from '../tokens'
import type { Run, TextBlock } from './blocks'
import { mentionedIn } from './openTextLink'

type OnPressLink = (address: string) => void
type TextViewProps = { text: TextBlock; onPressLink: OnPressLink; style?: StyleProp<TextStyle> }

const headings: TextPreset[] = ['default', 'App/Heading/H1', 'App/Heading/H2']

export const TextView = ({ text: { runs, level = 0, align }, onPressLink, style }: TextViewProps) => (
  <Text
    // An iPhone copies the whole paragraph.
    selectable
    preset={headings[level] ?? 'App/Heading/H3'}
    {...(level > 0 && { role: 'heading', 'aria-level': level })}
    style={[align && { textAlign: align }, style]}
  >
    {runs.map((run, place) =>
      run.style || run.link ? <RunView key={place} run={run} onPressLink={onPressLink} /> : run.text,
    )}
  </Text>
)

/** In a browser a real link, which keys reach too. */
const webLink = (address: string) => (Platform.OS === 'web' ? { href: address, hrefAttrs: { rel: 'noopener' } } : {})

function RunView({ run: { text, link, ...run }, onPressLink }: { run: Run; onPressLink: OnPressLink }) {
  const { style } = useLetters(run)
  return link ? (
    <ToolkitText
      role="link"
      {...webLink(link)}
      onPress={event => {
        event.preventDefault()
        if (mayPress()) onPressLink(link)
      }}
      // Whoever holds it on a phone wants to copy it: it doesn't open then.
      onLongPress={() => {}}
      style={[style, !run.style?.backgroundColor && styles.link, !!mentionedIn(link) && styles.mention]}
    >
      {text}
    </ToolkitText>
  ) : (
    <ToolkitText style={style}>{text}</ToolkitText>
  )
}

const styles = StyleSheet.create({ link: { color: colors.labels.accent }, mention: { fontWeight: '500' } })
