/*
 * Offers the owner of a leave one action behind a "more" button, and sends it as a request with a
 * note. The button opens the option sheet, its option opens the note sheet, and sending posts the
 * request. The parent hears through onAsk that the note sheet is opening, and through onSent that
 * the leave should be shown anew.
 */
import { useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { formatLocalTime } from '@/core/time/formatTime'
import { BarButton } from '@/kit/page/TopBar'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { VelmoraHr } from '@/services/hr'
import { ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import type { Leave } from '@/services/hr/leave/leave'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { boundActions } from '@/store'
import { RequestSheet, requestKinds } from '../shared/RequestSheet'
import { pendingRequest } from '../shared/requests'

/** The "more" button, by which the owner asks to cancel an approved leave or to approve a denied one. */
type OwnerRequestProps = { leave: Leave; kind: 'cancel' | 'approve'; onAsk: () => void; onSent: () => void }

export function OwnerRequest({ leave, kind, onAsk, onSent }: OwnerRequestProps) {
  const { id, from, to, leaveTypeCode, leaveTypeId, leaveTypeName, employeeId } = leave
  // Asking to cancel travels as REJECT_LEAVE. The same type is used to look for a request that
  // already waits, so the two can't disagree.
  const type = kind === 'cancel' ? ERequestType.REJECT_LEAVE : ERequestType.APPROVE_LEAVE
  // The states and useAction stand before the early return of null, since hooks must run in the
  // same order on every render.
  const [isMoreOpen, setIsMoreOpen] = useState(false)
  const [isAsking, setIsAsking] = useState(false)
  // Runs after a refusal or a lost answer as well as after success. In those cases the leave on
  // screen may be out of date, or the request may have arrived after all.
  const showAnew = () => {
    boundActions.leaves.loadHistoryLeaves(true)
    onSent()
  }
  // RequestData carries a copy of the leave as a JSON string, with from and to as they came. Only
  // requestApproveDate goes through shownTimes and a fixed format.
  const onRequestLeave = useAction(
    (requestNote: string) =>
      VelmoraHr.postLeaveRequest({
        dataId: id,
        RequestData: JSON.stringify({ from, to, leaveTypeCode, leaveTypeId, leaveTypeName }),
        requestApproveDate: formatLocalTime(shownTimes(leave).from, 'YYYY-MM-DD HH:mm'),
        type,
        status: ERequestStatus.CREATE,
        requestNote,
        requesterId: employeeId,
      }),
    {
      onSaved() {
        showAnew()
        // When the sheet has gone.
        setTimeout(() => ToastShow('success', 'Đã gửi yêu cầu thành công'), 500)
      },
      onRefusedOrLost: showAnew,
    },
  )
  // One that waits says all.
  if (pendingRequest(leave, type)) return null
  // The parent is told first, then the note sheet opens.
  const ask = () => {
    onAsk()
    setIsAsking(true)
  }
  return (
    <>
      <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn" onPress={() => setIsMoreOpen(true)} />
      <OptionSheet
        isOpen={isMoreOpen}
        onClose={() => setIsMoreOpen(false)}
        options={[
          {
            title: requestKinds[kind].action,
            icon: kind === 'cancel' ? 'calendar_minus' : 'calendar_check',
            onPress: ask,
          },
        ]}
      />
      <RequestSheet kind={kind} isOpen={isAsking} onClose={() => setIsAsking(false)} send={onRequestLeave} />
    </>
  )
}
