import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TableHint } from '@/kit/html/TableHint'
import { withLinks } from '@/kit/html/withLinks'
import { mail as icons } from '@/kit/icons/sets/SvgCPMail'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraIc } from '@/services/ic'
import type { MailQuote } from '@/services/ic/mail'
import { RenderAttachment } from './RenderAttachment'

type ShownQuote = MailQuote & { author?: string }

/**
 * The quotes that stand open, by their message's list of ids. A message far out of sight is taken off the screen, and
 * has to come back as high as it was.
 */
const standingOpen = new WeakMap<string[], ShownQuote[]>()

/** The messages that one quotes. Each opening asks for them anew. */
export function Quotes({ ids }: { ids: string[] }) {
  const [isOpen, setIsOpen] = useState(standingOpen.has(ids))
  const toggle = () => {
    standingOpen.delete(ids)
    setIsOpen(!isOpen)
  }
  return (
    <View>
      <Pressable aria-label="Trích dẫn" aria-expanded={isOpen} onPress={toggle} style={styles.toggle}>
        <icons.iconQoute />
      </Pressable>
      {isOpen && <OpenQuotes ids={ids} />}
    </View>
  )
}

/** A mail from outside or from a department has no colleague as its author. */
async function withAuthor(quote: MailQuote): Promise<ShownQuote> {
  const author = quote.createdBy ? (await loadColleague(quote.createdBy))?.fullName : quote.from?.name
  return { ...quote, author }
}

function OpenQuotes({ ids }: { ids: string[] }) {
  const kept = standingOpen.get(ids)
  const { value = kept, failure } = useLoad(
    async () => ({ data: kept ?? (await Promise.all(dataOf(await VelmoraIc.getListQoute(ids)).map(withAuthor))) }),
    [ids.join()],
  )
  useEffect(() => {
    if (value) standingOpen.set(ids, value)
  }, [ids, value])
  if (failure || value?.length === 0)
    return <Text color={colors.labels.tertiary} text="Không thể hiển thị được trích dẫn" />
  if (!value) return <ActivityIndicator aria-label="Đang tải" color={colors.blue} style={styles.waiting} />
  return (
    <View style={styles.quotes}>
      {value.map(({ id, author, createdAt, content, attachments }) => (
        <View key={id} style={styles.quote}>
          <Text color={colors.labels.tertiary}>
            <Text color={colors.labels.accent} text={author} />
            {` đã viết lúc ${formatTime(createdAt, 'DD/MM/YYYY HH:mm', true)}`}
          </Text>
          <TableHint html={content} />
          <SafeHtml html={withLinks(content ?? '')} isAtOnce={!!kept} />
          {!!attachments?.length && (
            <>
              <Text preset="App/Body/14 - Semi Bold" text="File đính kèm" />
              <RenderAttachment listAttachment={attachments} />
            </>
          )}
        </View>
      ))}
    </View>
  )
}

const line = colors.separator.opaque
const styles = StyleSheet.create({
  toggle: { width: 44, height: 44, marginVertical: -8, justifyContent: 'center' },
  waiting: { alignSelf: 'flex-start' },
  quotes: { gap: 12, marginTop: 8, paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: colors.gray40 },
  quote: { gap: 8, paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: line },
})
