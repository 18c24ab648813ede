/*
 * Draws the body of one mail message: its HTML with links made pressable, then attachments, quoted
 * messages and the reply buttons, each only where there is something to show. A set shared by all
 * messages remembers which have been drawn, and lets SafeHtml draw those at once when they return.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TableHint } from '@/kit/html/TableHint'
import { withLinks } from '@/kit/html/withLinks'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { Quotes } from './Quotes'
import { RenderAttachment } from './RenderAttachment'
import { canReply, type MessageProps, openReply, replies } from './replies'

/** A message far out of sight is taken off the screen, and has to come back as high as it was. */
const drawnBefore = new WeakSet<MessageProps['data']>()

/** What a message says, carries and quotes, and the ways to answer it. */
export function ContentItem(props: MessageProps) {
  const { data } = props
  const { content, attachments, quotes } = data
  // The message is recorded on leaving, not on drawing, so its first appearance still counts as
  // new. The set goes by object identity: the same message loaded again as another object starts
  // afresh, and the weak reference doesn't keep old ones in memory.
  useEffect(() => () => void drawnBefore.add(data), [data])
  return (
    <>
      <TableHint html={content} />
      <SafeHtml html={withLinks(content ?? '')} isAtOnce={drawnBefore.has(data)} />
      {!!attachments?.length && <RenderAttachment listAttachment={attachments} />}
      {!!quotes?.length && <Quotes ids={quotes} />}
      {canReply(props.data) && (
        <View style={styles.replies}>
          {replies.map(({ typeReply, title, icon }) => (
            <Pressable key={typeReply} onPress={() => openReply(props, typeReply)} style={styles.reply}>
              <Icon name={icon} size={16} color={colors.labels.secondary} />
              <Text color={colors.labels.secondary} style={styles.title} text={title} />
            </Pressable>
          ))}
        </View>
      )}
    </>
  )
}

/**
 * The reply buttons grow to share the width and wrap on to another line when it is too narrow.
 */
const styles = StyleSheet.create({
  replies: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  reply: {
    ...commonStyle.rowCenter,
    flexGrow: 1,
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: colors.gray30,
    borderRadius: 8,
  },
  title: { fontSize: 13, lineHeight: 20, fontWeight: '500' },
})
