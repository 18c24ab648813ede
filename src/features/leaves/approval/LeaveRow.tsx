/*
 * Draws one leave as a card that opens its detail page, with an optional checkbox for choosing
 * several at once. The card body and the checkbox are sibling pressables, so ticking a leave
 * doesn't open it. The row keeps no state: the parent says whether it is chosen and is told the id
 * on a toggle.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatar } from '@/services/avatars'
import { ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { leaveAmountText } from '@/services/hr/leave/leaveAmount'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { pendingCancellation, pendingRequest } from '../shared/requests'
import { whenText } from './leaveTexts'

/**
 * The presence of onToggle decides whether there is a checkbox, and with it whether the name
 * leaves room for one.
 */
type LeaveRowProps = { leave: Leave; isChosen?: boolean; onToggle?: (id: number) => void }

/**
 * Thanks to memo a row renders again only when one of its props changes identity. A parent that
 * passes a new onToggle function on each render loses that gain for the whole list.
 */
export const LeaveRow = memo(({ leave, isChosen, onToggle }: LeaveRowProps) => {
  const name = leave.employee?.fullName ?? 'Nhân viên'
  // Used for the visible text and for the checkbox label, where it tells apart several leaves of
  // one person.
  const when = whenText(leave)
  // A waiting cancellation comes first, whatever the status. A plea for approval counts only on a
  // denied leave. If neither holds, the value is falsy and no badge is drawn.
  const asked = pendingCancellation(leave)
    ? 'Đề nghị huỷ'
    : leave.status === ELeaveStatus.DENIED && pendingRequest(leave, ERequestType.APPROVE_LEAVE) && 'Đề nghị duyệt'
  return (
    <View style={[styles.card, isChosen && styles.chosen]}>
      <Pressable onPress={() => open('ApprovedLeaveDetail', { item: leave })} style={styles.main}>
        <Avatar picture={getAvatar(leave.employee?.zeniId, 'small')} name={name} />
        <View style={styles.texts}>
          <Text preset="App/Body/14 - Semi Bold" style={!!onToggle && styles.besideMark} text={name} />
          <Text color={colors.text.secondary}>
            <Text style={styles.when} text={when} />
            {` · ${[leave.leaveTypeName, leaveAmountText(leave)].filter(Boolean).join(', ')}`}
          </Text>
          {!!leave.reason && (
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.text.tertiary}
              numberOfLines={2}
              text={leave.reason}
            />
          )}
          {!!asked && <StatusBadge text={asked} color="Orange" />}
        </View>
      </Pressable>
      {onToggle && (
        <Pressable
          role="checkbox"
          aria-checked={!!isChosen}
          aria-label={`Chọn phiếu của ${name}, ${when}`}
          onPress={() => onToggle(leave.id)}
          style={styles.mark}
        >
          <ChoiceMark type="checkbox" isOn={isChosen} />
        </Pressable>
      )}
    </View>
  )
})

/**
 * The border is there in white before a leave is chosen, so choosing changes its colour without
 * moving the content. The mark lies over the top right corner, and its padding enlarges the area
 * to press.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    borderRadius: borderRadius.card,
    borderWidth: 2,
    borderColor: colors.baseWhite,
    backgroundColor: colors.baseWhite,
  },
  chosen: { borderColor: colors.blue },
  main: { flexDirection: 'row', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 3 },
  besideMark: { marginRight: 36 },
  when: { fontWeight: '500' },
  mark: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingTop: 10,
    paddingBottom: 16,
    paddingLeft: 16,
    paddingRight: 12,
  },
})
