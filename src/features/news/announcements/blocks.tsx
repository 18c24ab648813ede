/*
 * Draws the parts of an announcement's page: a title with its status badge, headings, and the HTML
 * body. The badge takes its words and colours from checkStatus, while the block style is exported
 * for the sections around these parts.
 */
import { StyleSheet, View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { Announcement } from '@/services/ic/announcement'
import { checkStatus } from './rules'

export function Title({ code, name, status }: Pick<Announcement, 'code' | 'name' | 'status'>) {
  // A look with a tint, such as waiting, gives coloured text on the tint with corners of 4. One
  // without, such as draft, gives white text on the colour, fully rounded.
  const { text, color, tint } = checkStatus(status)
  return (
    <View style={styles.title}>
      <Text selectable preset="App/Heading/H2" text={[code, name].filter(Boolean).join(' - ')} />
      <View style={[styles.status, { backgroundColor: tint ?? color, borderRadius: tint ? 4 : 999 }]}>
        <Text preset="App/Caption/12 - Semi Bold" color={tint ? color : colors.baseWhite} text={text} />
      </View>
    </View>
  )
}

export const Heading = ({ text }: { text: string }) => (
  <Text role="heading" aria-level={2} preset="App/Heading/H3" text={text} />
)

/**
 * The heading stays when the content is missing or empty; only the HTML view is left out.
 */
export const Description = ({ content }: { content?: string }) => (
  <>
    <Heading text="Nội dung" />
    {!!content && (
      <View>
        <SafeHtml html={content} />
      </View>
    )}
  </>
)

/** White from edge to edge, with grey between: tables and pictures need the whole width of a phone. */
export const blockStyles = StyleSheet.create({
  block: { gap: 8, padding: 16, borderTopWidth: 8, borderTopColor: colors.background.secondary },
})

const styles = StyleSheet.create({
  title: { gap: 8, padding: 16, paddingTop: 8 },
  status: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 3 },
})
