/*
 * Draws one card for a group of leaves: a band with the day, then each leave with its facts, badge
 * and note. What the owner may do follows from the status of the leave and from a cancellation
 * that still waits. Editing and the details open their screens from here, while deleting and
 * cancelling only pass the type and the leave up through `handleShowModal`, and the screen above
 * asks for confirmation or a reason.
 */
import { StyleSheet, View } from 'react-native'
import { dayTitle } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { LeaveFacts } from '@/record/leave/LeaveFacts'
import { NoteTool } from '@/record/page/NoteTool'
import { ELeaveStatus, isCancelled, leaveLook, leaveLooks } from '@/services/hr/leave/leaveStatus'
import { pendingCancellation } from '../shared/requests'
import type { HistoryLeave, LeaveGroup } from './history'

export type LeaveAction = 'delete' | 'cancel'
type Acting = { handleShowModal: (type: LeaveAction, leave: HistoryLeave) => void }

/** The leaves of one day, each with what it allows: the first in the band, the others over their card. */
export const Item = ({ item: { fromDate, list }, handleShowModal }: Acting & { item: LeaveGroup }) => (
  <View style={styles.card}>
    <View style={styles.band}>
      <Text preset="App/Body/14 - Semi Bold" style={styles.wide} text={dayTitle(fromDate)} />
      {list[0] && <Actions leave={list[0]} handleShowModal={handleShowModal} />}
    </View>
    {list.map((leave, index) => (
      <View key={leave.id} style={index > 0 && styles.following}>
        {index > 0 && (
          <View style={styles.actions}>
            <Actions leave={leave} handleShowModal={handleShowModal} />
          </View>
        )}
        <LeaveCard leave={leave} />
      </View>
    ))}
  </View>
)

/**
 * Gives bare elements without a row of its own, because the caller provides it: the band for the
 * first leave, a right-aligned row for the others.
 */
function Actions({ leave, handleShowModal }: Acting & { leave: HistoryLeave }) {
  // A status without a look gives undefined, and so no buttons at all, although the badge below
  // falls back to the pending look.
  const ownerMay = leaveLook(leave.status)?.ownerMay
  if (ownerMay === 'change') {
    // The form is given only the id. Deleting hands up the whole leave, since the confirmation
    // names its start.
    return (
      <>
        <Pressable
          aria-label="Sửa phiếu"
          onPress={() => open('UpdateLeaves', { item: { id: leave.id } })}
          style={styles.tool}
        >
          <SvgCP.icon_editor_leaves />
        </Pressable>
        <Pressable aria-label="Xóa phiếu" onPress={() => handleShowModal('delete', leave)} style={styles.tool}>
          <SvgCP.icon_delete_follower color="#757575" />
        </Pressable>
      </>
    )
  }
  if (ownerMay !== 'cancel') return null
  // Checked before the button is offered, so that a second request can't be raised while the first
  // waits. Once that one is refused it no longer counts as pending, and the button comes back.
  if (pendingCancellation(leave)) {
    return (
      <Text preset="App/Caption/12 - Semi Bold" color={colors.red80} style={styles.asked} text="Đã gửi yêu cầu hủy" />
    )
  }
  return (
    <Pressable onPress={() => handleShowModal('cancel', leave)} style={styles.cancel}>
      <Text preset="App/Caption/12 - Semi Bold" color={colors.baseWhite} text="Yêu cầu hủy" />
    </Pressable>
  )
}

/**
 * The second spread on the badge must follow the first, as it replaces the text of the status. A
 * rejected leave whose cancellation was granted thus reads "Đã hủy" and not "Đã từ chối". The note
 * is trimmed before space is kept for it, so one of mere blanks leaves the badge at the edge.
 */
const LeaveCard = ({ leave }: { leave: HistoryLeave }) => (
  <View>
    <Pressable
      onPress={() => open('ApprovedLeaveDetail', { item: leave, disableHandle: true, enableAction: true })}
      style={styles.leave}
    >
      <View style={[styles.top, !!leave.approverNote?.trim() && styles.besideNote]}>
        <Text preset="App/Body/14 - Semi Bold" style={styles.wide} text="Bạn có lịch nghỉ phép" />
        <StatusBadge
          {...(leaveLook(leave.status) ?? leaveLooks[ELeaveStatus.PENDING]).history}
          {...(isCancelled(leave) && { text: 'Đã hủy' })}
        />
      </View>
      <LeaveFacts leave={leave} isRoomy />
    </Pressable>
    {/* Over the card and not in it: a button can't hold another. */}
    <View style={styles.note}>
      <NoteTool note={leave.approverNote} />
    </View>
  </View>
)

/**
 * `tool` is 40 high, the same as the least height of the band, so the buttons don't make the band
 * taller. `note` is positioned absolutely and takes no room in the layout; the 30 points of
 * `besideNote` keep the badge from lying under it.
 */
const styles = StyleSheet.create({
  card: { ...commonStyle.card, overflow: 'hidden' },
  band: { ...commonStyle.rowCenter, minHeight: 40, paddingLeft: 16, paddingRight: 4, backgroundColor: '#E0E0E0' },
  wide: { flex: 1 },
  tool: { ...commonStyle.center, width: 44, height: 40 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 4 },
  asked: { marginRight: 12 },
  cancel: {
    marginRight: 12,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 6,
    backgroundColor: settingApp.redLigth,
  },
  following: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  leave: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  top: { ...commonStyle.rowCenter, gap: 8 },
  besideNote: { paddingRight: 30 },
  note: { position: 'absolute', top: 13, right: 16 },
})
