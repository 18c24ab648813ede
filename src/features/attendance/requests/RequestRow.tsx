/*
 * Draws one request as a card: who asks, for what and when, with the note and the status. Presses
 * are reported through onAction together with the request, so the row keeps no state and decides
 * nothing itself. While choosing, the card acts as a checkbox and the line with status and buttons
 * is gone. Otherwise an open request offers buttons to reject and approve.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import type { EmployeeRequest } from '@/services/hr/employeeRequest'
import { RequestStatus } from './RequestStatus'
import { isOpen, requestTimes, STATUS_ARRAY, statusOf, subjectOf, typeLook, unreadable } from './request'

/**
 * The list screen keeps a Record over these names, so a new one doesn't compile until it has a
 * handler there.
 */
export type RowAction = 'open' | 'choose' | 'note' | 'approve' | 'reject'

type RequestRowProps = {
  request: EmployeeRequest
  /** A press ticks the row instead of opening it. */
  isChoosing: boolean
  isChosen: boolean
  /** This request is being approved, or another one. */
  busy?: 'this' | 'other'
  /**
   * Must stay the same function between renders, or memo would spare no row.
   */
  onAction: (action: RowAction, request: EmployeeRequest) => void
}

/**
 * Drawn anew only when a prop changes by identity. A tick touches one row, but an approval touches
 * all: its own row gets 'this' and the others 'other', which locks their buttons too.
 */
export const RequestRow = memo(({ request, isChoosing, isChosen, busy, onAction }: RequestRowProps) => {
  const { requester, requestNote, type } = request
  const name = requester?.fullName ?? 'Nhân viên'
  // Without a subject the request can't be read: the card says so beside a warning icon and
  // approving is disabled. Rejecting stays possible, as it doesn't need the subject.
  const subject = subjectOf(request)
  const status = statusOf(request)
  const { title, shortTitle } = typeLook(type)
  // The name of the leave type goes before that of the shift. Missing parts are filtered out
  // before joining, so no separator is left dangling.
  const what = [shortTitle, subject?.leaveTypeName ?? subject?.shiftName]
  // Goes into the labels of both buttons, because their visible text is the same in each row and
  // wouldn't tell a screen reader whose request it is.
  const whose = `${title.toLowerCase()} của ${name}`
  return (
    <View style={[styles.card, { backgroundColor: STATUS_ARRAY[status]?.background }, isChosen && styles.chosen]}>
      <Pressable
        // A browser keeps the role that an element had first.
        key={String(isChoosing)}
        {...(isChoosing && { role: 'checkbox', 'aria-checked': isChosen })}
        onPress={() => onAction(isChoosing ? 'choose' : 'open', request)}
        style={styles.main}
      >
        <View style={styles.line}>
          <Avatar picture={getAvatar(requester?.zeniId, 'small')} name={name} />
          <View style={styles.texts}>
            <Text preset="App/Body/14 - Semi Bold">
              {name}
              {!!requester?.userId && (
                <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={` · ${requester.userId}`} />
              )}
            </Text>
            <Text color={colors.text.secondary} text={what.filter(Boolean).join(' · ')} />
          </View>
          {isChoosing && <ChoiceMark type="checkbox" isOn={isChosen} />}
        </View>
        <View style={styles.fact}>
          <Icon name={subject ? 'clock' : 'alert_triangle'} size={16} color={colors.labels.tertiary} />
          <Text
            color={subject ? undefined : colors.text.negative}
            style={styles.texts}
            text={subject ? requestTimes(subject, type) : unreadable}
          />
        </View>
      </Pressable>
      {!!requestNote && (
        <Pressable onPress={() => onAction('note', request)} style={[styles.fact, styles.note]}>
          <Icon name="align_left" size={16} color={colors.labels.tertiary} />
          <Text color={colors.text.tertiary} numberOfLines={1} style={styles.texts} text={requestNote} />
        </Pressable>
      )}
      {!isChoosing && (
        <View style={styles.end}>
          <View style={styles.status}>
            <RequestStatus status={status} />
          </View>
          {isOpen(request) && (
            <View style={styles.fact}>
              <Button
                text="Từ chối"
                aria-label={`Từ chối ${whose}`}
                size="32"
                hierarchy="secondary-gray"
                disabled={!!busy}
                onPress={() => onAction('reject', request)}
              />
              <Button
                text="Duyệt"
                aria-label={`Duyệt ${whose}`}
                size="32"
                hierarchy="secondary-color"
                disabled={!subject || !!busy}
                isLoading={busy === 'this'}
                onPress={() => onAction('approve', request)}
              />
            </View>
          )}
        </View>
      )}
    </View>
  )
})

/**
 * The card has its border of 2 at all times, in white until it is chosen. A tick changes only the
 * colour, so the content doesn't shift.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    paddingBottom: 10,
    borderRadius: borderRadius.card,
    borderWidth: 2,
    borderColor: colors.baseWhite,
  },
  chosen: { borderColor: colors.blue },
  main: { gap: 8, paddingHorizontal: 12, paddingTop: 12, paddingBottom: 2 },
  line: { ...commonStyle.rowCenter, gap: 12 },
  texts: { flex: 1 },
  status: { flexGrow: 1 },
  fact: { ...commonStyle.rowCenter, gap: 8 },
  note: { paddingHorizontal: 12, minHeight: 28 },
  end: {
    ...commonStyle.rowCenter,
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 12,
    paddingTop: 6,
  },
})
