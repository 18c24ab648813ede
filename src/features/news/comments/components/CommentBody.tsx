/*
 * Draws the part of a row beside the picture: name, text, attachments and the reaction bar, or
 * just a name and a notice once the comment is deleted. Text passes through a cache of parsed HTML
 * that belongs to the module, so it outlives the rows and serves them all. What a row allows comes
 * from the shared `setting`; its callbacks receive the comment as an argument, which is why one
 * object can serve every row.
 */
import { StyleSheet, View } from 'react-native'
import { onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { formatDate, readUtc } from '@/core/time/formatTime'
import { TimeAgo } from '@/core/time/timeAgo'
import { Pressable } from '@/kit/buttons/Pressable'
import type { Block } from '@/kit/html/blocks'
import { openTextLink } from '@/kit/html/openTextLink'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TextView } from '@/kit/html/TextView'
import { toBlocks } from '@/kit/html/toBlocks'
import { withLinks } from '@/kit/html/withLinks'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { Attachment } from '@/record/comments/core/Attachment'
import type { Comment } from '@/record/comments/core/authors'
import { getMyReaction, getObjReaction } from '@/record/comments/core/reactions'
import { deletionText } from '@/record/comments/core/records'
import { StillIcon } from '@/record/comments/core/StillIcon'
import type { ShownComment } from '../thread'
import { BoxReaction, type ReplyMode } from './BoxReaction'

/** What all rows of a list share. It stays the same object, so a row is drawn anew only when its comment changes. */
export type RowSetting = {
  /**
   * Compared with the author's id to find the user's own comments, and used to pick out the user's
   * own reaction.
   */
  zeniId?: number
  /**
   * Takes the reply word away; the options button does not depend on it.
   */
  noEditable?: boolean
  /**
   * Gives the options button on other people's comments too.
   */
  isEditAll?: boolean
  /** An edit is under way. */
  isDisable?: boolean
  /** The comment being answered stands out. */
  idReply?: string
  typeReply: ReplyMode
  /**
   * `parent` is the comment a reply stands under; a comment of the thread itself comes without
   * one.
   */
  onReply: (item: Comment, parent?: Comment) => void
  openModalAction: (item: Comment, parent?: Comment) => void
  onReaction: (type: string | undefined, previous: string | undefined, item: Comment) => void
  onOpenReactionList: (item: Comment) => void
}

/** Rows come and go while a list scrolls; their HTML is read once. */
const parsed = new Map<string, Block[]>()
// The texts one person has read do not stay in memory for the next.
onPersonChange(() => parsed.clear())

/**
 * The key is the HTML itself, so an edited comment gets a fresh entry and equal texts share one.
 * The map is emptied whole once it holds more than 3000: the call that finds 3001 entries clears
 * them and leaves its own. A comment that comes down to a single text block takes the plain
 * `TextView`; for other content the blocks just settle the choice, and `SafeHtml` gets the linked
 * HTML.
 */
function textOf(html: string) {
  if (parsed.size > 3000) parsed.clear()
  const blocks = parsed.get(html) ?? toBlocks(withLinks(html))
  parsed.set(html, blocks)
  const [first] = blocks
  if (blocks.length === 1 && first?.kind === 'text') return <TextView text={first} onPressLink={openTextLink} />
  return <SafeHtml html={withLinks(html)} />
}

const week = 7 * 86_400_000

/**
 * An age of 59 seconds reads as just now, three days as a time ago, and exactly seven days already
 * as a date. A time ahead of the device's clock gives a negative age and also reads as just now.
 * The age is taken at drawing, with no timer behind it here.
 */
function timeOf(created: string) {
  const at = readUtc(created).valueOf()
  const age = Date.now() - at
  if (age < 60_000) return 'Vừa xong'
  return age < week ? `${TimeAgo(at)} trước` : formatDate(created, 'DD/MM/YYYY')
}

type CommentBodyProps = { item: ShownComment; parent?: Comment; setting: RowSetting }

/** A comment or reply beside its author's picture. */
export function CommentBody({ item, parent, setting }: CommentBodyProps) {
  const { created_By: author, isWriting } = item
  const { zeniId, isDisable } = setting
  // Stands before the rest so that text, attachments, reactions and options of a deleted comment
  // are not drawn.
  if (item.isDelete) {
    return (
      <View style={styles.deleted}>
        <Text preset="App/Body/14 - Semi Bold" text={author.name} />
        <Text preset="App/Caption/12 - Regular" color="#98A2B3" text={deletionText(item)} />
      </View>
    )
  }
  // A comment still being sent offers no options, even to its author.
  const mayAct = !isWriting && (setting.isEditAll || isSameId(author.id, zeniId))
  // Without text the bubble loses its background and lower padding, leaving the name above the
  // attachments. `answered` comes last in the styles, so its grey wins over the transparent one.
  return (
    <View style={[styles.body, isWriting && styles.pending]}>
      <View style={[styles.bubble, !item.content && styles.bare, item.id === setting.idReply && styles.answered]}>
        <Text
          preset="App/Body/14 - Semi Bold"
          numberOfLines={1}
          onPress={() => showPerson(author.id)}
          style={mayAct && styles.name}
          text={author.name}
        />
        {!!item.content && textOf(item.content)}
        {mayAct && (
          <Pressable
            aria-label="Tùy chọn bình luận"
            disabled={isDisable}
            onPress={() => setting.openModalAction(item, parent)}
            style={styles.more}
          >
            <StillIcon name="dots_horizontal" size={18} color={colors.text.tertiary} />
          </Pressable>
        )}
      </View>
      {item.attachments?.map((file, place) => file && <Attachment key={place} file={file} />)}
      <BoxReaction
        time={isWriting ? 'Đang gửi…' : timeOf(item.created_At)}
        objReaction={getObjReaction(item)}
        myAction={getMyReaction(item, zeniId)}
        typeReply={setting.typeReply}
        noEditable={setting.noEditable}
        isDisable={isDisable || isWriting}
        onReaction={(type, previous) => setting.onReaction(type, previous, item)}
        onReply={() => setting.onReply(item, parent)}
        onOpenReactionList={() => setting.onOpenReactionList(item)}
      />
    </View>
  )
}

/**
 * The dots lie over the bubble without taking width from the text. At 18 wide and 12 from the edge
 * they reach 30 in, while the name stops at 12 + 28 = 40, which leaves 10 between them.
 */
const styles = StyleSheet.create({
  body: { flex: 1, paddingBottom: 6 },
  pending: { opacity: 0.6 },
  deleted: { flex: 1, paddingBottom: 12, paddingLeft: 12 },
  bubble: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.secondary,
  },
  bare: { paddingBottom: 0, backgroundColor: 'transparent' },
  answered: { backgroundColor: colors.gray30 },
  name: { marginRight: 28 },
  more: { position: 'absolute', top: 10, right: 12 },
})
