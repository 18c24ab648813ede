/*
 * Draws one row of the announcement list: title, validity and read count, with the creator and the
 * approver below. A press on the row opens the announcement, while the names are press targets of
 * their own that lie over it. A row whose read count isn't known asks the service and hands the
 * answer to the list, which passes it back in `data`, so the count itself is kept only there.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { showPerson } from '@/kit/people/PersonRow'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { Announcement } from '@/services/ic/announcement'

/** `isCounted`: its readers were asked for, so a `readCount` of 0 is the truth. False has them counted again. */
export type ListedAnnouncement = Announcement & { isCounted?: boolean }

/**
 * The owner has to store the count together with `isCounted: true`. Without the flag a count of 0
 * would still pass for unknown, and the spinner would go on.
 */
type ItemNotiProps = { data: ListedAnnouncement; onChangeReadCount: (id: string, count: number) => void }

const dayOf = (time: string) => formatTime(time, 'DD/MM/YYYY')

export function ItemNoti({ data, onChangeReadCount }: ItemNotiProps) {
  const { name, isReaded, startedAt, endedAt, createdBy, createdByName } = data
  // Only the last stage is shown. With no stages this is undefined and the approver's name stays
  // blank.
  const approver = data.approveds?.at(-1)
  return (
    <View style={[styles.row, !isReaded && styles.unread]}>
      <Pressable onPress={() => open('DetailNotification', { data, isManagerView: false })} style={styles.about}>
        <Text numberOfLines={1} style={[styles.title, !isReaded && styles.bold]} text={name} />
        <Line icon="clock">
          <Text
            preset="App/Caption/12 - Regular"
            style={styles.validity}
            text={`Từ ${startedAt ? dayOf(startedAt) : 'Khi được duyệt'}${endedAt ? ` - ${dayOf(endedAt)}` : ''}`}
          />
          <ReadCount data={data} onChangeReadCount={onChangeReadCount} />
        </Line>
      </Pressable>
      <View style={styles.people}>
        <Line icon="user">
          <Name role="Người tạo" name={createdByName} zeniId={createdBy} />
        </Line>
        <Line icon="user_check_01">
          <Name role="Người duyệt" name={approver?.approvedByName} zeniId={approver?.approvedByUser} />
        </Line>
      </View>
    </View>
  )
}

/**
 * Neither the line nor its icon takes touches, so a press beside a name falls through to the row
 * beneath and opens it.
 */
const Line = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.line}>
    <Icon name={icon} size={16} color={colors.labels.tertiary} containerStyle={styles.untouched} />
    {children}
  </View>
)

function Name({ role, name, zeniId }: { role: string; name?: string; zeniId?: number | null }) {
  const text = <Text numberOfLines={1} color={colors.blue} text={name} />
  // A button needs a name to announce and an id to open. If one is missing, the text lets the
  // touch through to the row.
  if (!name || !zeniId) return <View style={styles.untouched}>{text}</View>
  return (
    <Pressable aria-label={`${role}: ${name}`} reach={24} onPress={() => showPerson(zeniId)} style={styles.name}>
      {text}
    </Pressable>
  )
}

function ReadCount({ data: { id, readCount, isCounted }, onChangeReadCount }: ItemNotiProps) {
  // The flag wins where it is set. Without it a `readCount` of 12 is taken as known, while 0 or
  // none is asked for.
  const isKnown = isCounted ?? !!readCount
  const [hasGivenUp, setHasGivenUp] = useState(false)
  useEffect(() => {
    if (isKnown) return
    // Turns false once the row is gone or its count became known, so that a late answer changes
    // nothing.
    let isWanted = true
    let timer: ReturnType<typeof setTimeout> | undefined
    // Without data the spinner stays five more seconds, then the old count is shown, or 0 if there
    // was none. A row with 5 readers whose recount fails is back at 5.
    dataIfAny(VelmoraIc.getAnnounceReadCount(id)).then(data => {
      if (!isWanted) return
      if (data) onChangeReadCount(id, data.count)
      else timer = setTimeout(() => setHasGivenUp(true), 5000)
    })
    // Also stops a timer that is already running; otherwise it would set state for a row that has
    // left.
    return () => {
      isWanted = false
      clearTimeout(timer)
    }
  }, [id, isKnown])
  return (
    <View style={styles.chip}>
      {isKnown || hasGivenUp ? (
        <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={`${readCount ?? 0} người đọc`} />
      ) : (
        <ActivityIndicator aria-label="Đang đếm người đọc" size={14} color={colors.text.tertiary} />
      )}
    </View>
  )
}

/** Two lines with the room around them. */
const peopleHeight = 64

/**
 * `peopleHeight` has to match the styles below: two lines of 24, the gap of 2, the bottom padding
 * of 12 and 2 of room above make 64. The margin of 2 - 64 = -62 then lifts the people by their own
 * height, so they end where `about` ends. A change to `minHeight`, `gap` or the padding must be
 * carried into it.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
    backgroundColor: colors.background.primary,
  },
  unread: { backgroundColor: settingApp.color_not_read },
  // It reaches under the people, so that they aren't buttons inside a button and the whole row still opens.
  about: { gap: 2, paddingHorizontal: 16, paddingTop: 12, paddingBottom: peopleHeight },
  people: { gap: 2, marginTop: 2 - peopleHeight, paddingHorizontal: 16, paddingBottom: 12, pointerEvents: 'box-none' },
  untouched: { flexShrink: 1, pointerEvents: 'none' },
  title: { fontSize: settingApp.txt_16, lineHeight: settingApp.scale(24) },
  bold: { fontWeight: '600' },
  line: { ...commonStyle.rowCenter, gap: 8, minHeight: 24, pointerEvents: 'box-none' },
  validity: { flex: 1, color: colors.text.secondary },
  name: { flexShrink: 1 },
  chip: {
    ...commonStyle.center,
    minWidth: 72,
    minHeight: 22,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: colors.background.tertiary,
  },
})
