/*
 * Draws one mail in a list, with sender line, subject, preview, attachments and labels, and
 * handles opening, selecting and starring it. The selection lives in the parent: the row gets
 * flags and reports through `onSelect`. The search text goes to the highlighted pieces, while the
 * unread state picks the stronger styles. Parts of the row wait for `useHasLanded`, which keeps a
 * row cheaper to draw until then.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { checkIconFile, checkTypeUrl } from '@/core/files/fileKinds'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { mail as icons } from '@/kit/icons/sets/SvgCPMail'
import { pictures } from '@/kit/icons/sets/SvgCPPictures'
import { useHasLanded } from '@/kit/lists/fling'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatar } from '@/services/avatars'
import type { AttachmentItem } from '@/services/files/attachment'
import type { MailboxKey } from '@/services/ic/mail'
import { ExternalChip, LabelChip } from '../shared/MailChip'
import { useStar } from '../shared/useStar'
import { HighlightedText } from './HighlightedText'
import { chipsOf, firstLineOf, type ShownRow, senderOf, timeText } from './rowTexts'

type MailRowProps = {
  row: ShownRow
  /**
   * Passed to `firstLineOf` for the sender line, and to the detail screen as `isNameActive`.
   */
  mailbox: MailboxKey
  search: string
  isSelected: boolean
  isSelecting: boolean
  /**
   * Must keep its identity between renders, or `memo` on the row has no effect. The main screen
   * wraps it in `useCallback` for this.
   */
  onSelect: (row: ShownRow) => void
}

/** A tap opens the mail; a long press, or a tap on the picture, selects it. Once one is selected, any tap does. */
export const MailRow = memo(({ row, mailbox, search, isSelected, isSelecting, onSelect }: MailRowProps) => {
  // A subject that is missing or only spaces gets the placeholder, which the labels of both
  // checkboxes then use too.
  const subject = row.subject?.trim() || '(Không có tiêu đề)'
  // Decides the dot and the heavier text styles. A missing `isReaded` counts as unread.
  const isNew = !row.mailInfo.isReaded
  const select = () => onSelect(row)
  const star = useStar(row)
  const Star = star.isStarred ? icons.icon_stared : icons.icon_stared_nocheck
  // While this is false, the file icons, the select area over the picture and the star are left
  // out. A long press on the texts still selects, as that pressable is there from the start.
  const hasLanded = useHasLanded()
  // The select area and the star are siblings of the text pressable, laid over the row, so a tap
  // on them doesn't open the mail. The star is disabled during a selection and for a row without a
  // `mailInfo.id`.
  return (
    <View style={[styles.row, isSelected && styles.selected]}>
      {isSelected ? (
        <Icon name="check" size={22} color={colors.baseWhite} containerStyle={[styles.who, styles.tick]} />
      ) : (
        <Avatar
          name={senderOf(row)}
          picture={row.zeniId ? getAvatar(row.zeniId, 'small') : undefined}
          style={styles.who}
        />
      )}
      <Pressable
        onPress={isSelecting ? select : () => open('DetailMail', { row, isNameActive: mailbox })}
        onLongPress={select}
        style={styles.texts}
      >
        <View style={styles.line}>
          {isNew && <View role="img" aria-label="Chưa đọc" style={styles.dot} />}
          {row.isDraft && <Text style={styles.draft} text="Nháp" />}
          <HighlightedText
            content={firstLineOf(row, mailbox)}
            searchValue={search}
            stylesText={isNew ? styles.newSender : styles.sender}
          />
          <Text style={isNew ? styles.newTime : styles.small} text={timeText(row.createdAt)} />
        </View>
        <HighlightedText
          content={subject}
          searchValue={search}
          stylesText={isNew ? styles.newSubject : styles.subject}
        />
        {!!row.preview && <HighlightedText content={row.preview} searchValue={search} stylesText={styles.preview} />}
        {!!row.attachments?.length && <Files files={row.attachments} hasIcons={hasLanded} />}
        <Labels row={row} />
      </Pressable>
      {hasLanded && (
        <>
          <Pressable
            role="checkbox"
            aria-checked={isSelected}
            aria-label={`Chọn thư ${subject}`}
            onPress={select}
            style={styles.overWho}
          />
          <Pressable
            role="checkbox"
            aria-checked={star.isStarred}
            aria-label={`Gắn sao thư ${subject}`}
            disabled={isSelecting || !row.mailInfo.id}
            onPress={star.toggle}
            style={styles.star}
          >
            <Star />
          </Pressable>
        </>
      )}
    </View>
  )
})

/**
 * Images have a picture of their own; other kinds go through `checkIconFile`, with 'iconFileOther'
 * when it gives nothing. The cast only satisfies the type checker, so a name that `pictures` lacks
 * would give undefined and break the render.
 */
function iconOf(name?: string) {
  const kind = checkTypeUrl(name)
  return kind === 'image' ? pictures.icon_image : pictures[(checkIconFile(kind) ?? 'iconFileOther') as 'iconFileOther']
}

/**
 * At most two files are named and the rest are counted: five files give two names and "+3". The
 * icon's box keeps its width of 18 while the icon is absent, so the names don't move when it
 * appears.
 */
const Files = ({ files, hasIcons }: { files: AttachmentItem[]; hasIcons: boolean }) => (
  <View style={styles.chips}>
    {files.slice(0, 2).map(({ name }, index) => {
      const Kind = iconOf(name)
      return (
        <View key={index} style={styles.file}>
          <View style={styles.kind}>{hasIcons && <Kind />}</View>
          <Text numberOfLines={1} style={styles.fileName} text={name} />
        </View>
      )
    })}
    {files.length > 2 && <Text style={styles.small} text={`+${files.length - 2}`} />}
  </View>
)

function Labels({ row }: { row: ShownRow }) {
  const { labels, more } = chipsOf(row)
  // Without this an empty chip line would still take its top margin. An external mail without
  // labels keeps the line for its chip.
  if (!labels.length && !row.isExternal) return null
  return (
    <View style={styles.chips}>
      {row.isExternal && <ExternalChip />}
      {labels.map(label => (
        <LabelChip key={label.id} label={label} />
      ))}
      {more > 0 && <Text style={styles.small} text={`+ ${more}`} />}
    </View>
  )
}

const { primary, secondary, tertiary, accent } = colors.text
const small = { fontSize: 12, lineHeight: 18, color: tertiary } as const
const sender = { flex: 1, fontSize: 15, lineHeight: 22, color: secondary } as const
/**
 * The right margin of 32 and the 16 of padding in `texts` leave 48 free, just what the star takes:
 * 44 wide, 4 from the edge.
 */
const subject = { marginRight: 32, fontSize: 14, lineHeight: 21, color: secondary } as const

/**
 * `overWho` is 68 wide to cover the picture's column: 16 of left margin, 40 for the tick and 12 of
 * right margin.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 90 },
  selected: { backgroundColor: '#EAF2FF' },
  who: { marginTop: 14, marginLeft: 16, marginRight: 12 },
  overWho: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 68 },
  tick: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: colors.blue },
  texts: {
    flex: 1,
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  line: { ...commonStyle.rowCenter, gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.blue },
  draft: { fontSize: 15, lineHeight: 22, color: colors.labels.negative },
  sender,
  newSender: { ...sender, fontWeight: '600', color: primary },
  small,
  newTime: { ...small, fontWeight: '600', color: accent },
  subject,
  newSubject: { ...subject, fontWeight: '600', color: primary },
  preview: { ...subject, color: tertiary },
  star: { ...commonStyle.center, position: 'absolute', top: 36, right: 4, width: 44, height: 44 },
  chips: { ...commonStyle.rowCenter, gap: 6, marginTop: 6, marginRight: 24 },
  file: {
    ...commonStyle.rowCenter,
    flexShrink: 1,
    gap: 4,
    minHeight: 28,
    paddingHorizontal: 8,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
  },
  kind: { ...commonStyle.center, width: 18 },
  fileName: { ...small, flexShrink: 1, color: secondary },
})
