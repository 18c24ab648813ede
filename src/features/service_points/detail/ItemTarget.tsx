/*
 * Draws one row of a check-list: a heading for an item that is no criterion, otherwise the
 * criterion with its label, result, points and photos. Presses on the label and the name are
 * handed up with the note or the item; only the photo viewer is opened and closed in here. Label,
 * name and photo are press targets beside each other and not nested, so one press does one thing.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { MediaTile } from '@/kit/media/MediaTile'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { kindOf } from '@/kit/media/mediaItem'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { AttachmentItem } from '@/services/files/attachment'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { criterionFlags, evidenceRules, isCriterion } from '@/services/tasks/servicePoints/criterionRules'
import { dataCritical } from '@/services/tasks/servicePoints/labels'
import type { CriticalNote } from '../shared/BottomSheetCritical'
import { pointsOf, resultOf } from './result'

type ItemTargetProps = {
  item: CheckListItem
  /**
   * These belong to the whole check-list. Together with the item's own settings they decide
   * whether a missing picture is pointed out.
   */
  templateSettings: string[] | null | undefined
  onOpen: (criterion: CheckListItem) => void
  onExplain: (note: CriticalNote) => void
}

/** A section's heading, or a criterion with its result. */
export function ItemTarget({ item, templateSettings, onOpen, onExplain }: ItemTargetProps) {
  if (!isCriterion(item)) {
    return (
      <View style={styles.section}>
        <Text role="heading" aria-level={2} preset="App/Body/14 - Semi Bold" text={item.name || '--'} />
      </View>
    )
  }
  const { isCritical, isCriticalAll } = criterionFlags(item)
  // The order matters: a criterion with both flags gets the first note, the one for the whole
  // check-list, and the red badge to match.
  const note = isCriticalAll ? dataCritical[0] : isCritical ? dataCritical[1] : undefined
  // Undefined before scoring: the badge is left out then and the points stay grey, for example
  // "0/2 điểm".
  const result = resultOf(item)
  const attachments = item.attachments ?? []
  // Without attachments, the empty square appears only where the rules ask for a picture;
  // elsewhere the name takes the full width.
  return (
    <View style={styles.criterion}>
      {note && (
        <Pressable onPress={() => onExplain(note)} style={styles.note}>
          <StatusBadge text={note.title} color={isCriticalAll ? colors.red70 : 'Orange'} />
        </Pressable>
      )}
      <View style={styles.row}>
        <Pressable onPress={() => onOpen(item)} style={styles.body}>
          <Text text={item.name || '--'} />
          <View style={styles.result}>
            {result && <StatusBadge text={result.text} color={result.isAchieved ? 'Green' : 'Red'} />}
            <Text
              preset="App/Body/14 - Semi Bold"
              color={result?.isAchieved ? colors.green80 : colors.text.tertiary}
              text={pointsOf(item)}
            />
          </View>
        </Pressable>
        {attachments.length > 0 ? (
          <Proof attachments={attachments} />
        ) : (
          evidenceRules(templateSettings, item.settings).isPicture && (
            <View style={styles.noProof}>
              <Text
                preset="App/Caption/10 - Regular"
                color={colors.text.tertiary}
                style={styles.centred}
                text="Không có hình ảnh"
              />
            </View>
          )
        )}
      </View>
    </View>
  )
}

/** The first photo, and how many there are. A press shows them all. */
function Proof({ attachments }: { attachments: AttachmentItem[] }) {
  // The viewer is mounted only while this is true, so each opening starts at `first` again.
  const [isOpen, setIsOpen] = useState(false)
  // `findIndex` gives -1 when there is no image, and `Math.max` turns that into 0, the first
  // attachment of whatever kind. For a video followed by two images the result is 1.
  const first = Math.max(
    0,
    attachments.findIndex(item => kindOf(item) === 'image'),
  )
  // The `!` relies on ItemTarget, which renders this only for a list that isn't empty. The badge
  // gives the total and not the remainder: three attachments read "+3".
  return (
    <View>
      <MediaTile item={attachments[first]!} size={proofSize} onPress={() => setIsOpen(true)} />
      {attachments.length > 1 && (
        <View aria-hidden style={styles.count}>
          <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} text={`+${attachments.length}`} />
        </View>
      )}
      {isOpen && <MediaViewer items={attachments} index={first} onClose={() => setIsOpen(false)} />}
    </View>
  )
}

/**
 * Shared by the photo and the empty square that takes its place, so rows with and without proof
 * line up. The components above can use it because they read it only when they render.
 */
const proofSize = 56
/**
 * In `count`, `pointerEvents: 'none'` lets a press go through to the photo underneath, which the
 * overlay covers completely.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  criterion: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
    backgroundColor: colors.background.primary,
  },
  note: { alignSelf: 'flex-start', paddingBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  body: { flex: 1, gap: 6 },
  result: { ...commonStyle.rowCenter, flexWrap: 'wrap', gap: 8 },
  noProof: {
    ...commonStyle.center,
    width: proofSize,
    height: proofSize,
    padding: 4,
    borderRadius: 8,
    backgroundColor: colors.background.secondary,
  },
  centred: { textAlign: 'center' },
  count: {
    ...StyleSheet.absoluteFill,
    ...commonStyle.center,
    borderRadius: 8,
    backgroundColor: 'rgba(16, 24, 41, 0.5)',
    pointerEvents: 'none',
  },
})
