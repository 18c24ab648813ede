/*
 * Loads one overtime ticket for its owner or a follower, and offers the owner the menu, the
 * cancellation and the new registration. The outer component turns the route params into steps
 * through the list, and the inner one loads the ticket for the step at hand. From that load comes
 * `own`, which decides whether the actions appear, while `DetailFrame` draws the ticket for
 * everyone. A cancellation raises the reload signal that this page itself listens to, so the new
 * status arrives through the same load.
 */
import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { type Neighbours, useNeighbours } from '@/kit/page/Neighbours'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { EOvertimeStatus, type OvertimeTicket, overtimeOperations } from '@/services/hr/overtime'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { decidedIn } from '../shared/approval'
import { orSay, ticketFailure } from '../shared/refusal'
import { isChangeable, ownerOf } from '../shared/stages'
import { DetailFrame } from './DetailFrame'

const { cancelled } = EOvertimeStatus

/** This page and the list beneath it. */
const showAnew = () => boundActions.approveSignOT.getReloadDetail(true)

/** A ticket for its owner, who may edit it, cancel it or sign up again. A follower only reads and comments. */
export default function DetailEmployeeOT({ route: { params } }: ScreenProps<'DetailEmployeeOT'>) {
  const steps = useNeighbours(params.id, params.listId, { wraps: true })
  // The key mounts a new `Detail` whenever the arrows reach another ticket. The load below has no
  // dependencies and relies on this; without the key the page would keep the former ticket and an
  // open sheet.
  return <Detail key={steps.id} steps={steps} />
}

function Detail({ steps }: { steps: Neighbours }) {
  const myId = useAppState(state => state.app.colleague?.zeniId)
  const load = useLoad(() => orSay(overtimeOperations.getDetailSignOT_employee(steps.id), ticketFailure), [])
  useSignal(actions.approveSignOT.getReloadDetail, load.reload)
  // Undefined while nothing is loaded and for a follower, which hides both the menu and the button
  // and leaves the confirmation without effect.
  const own = load.value && isSameId(ownerOf(load.value), myId) ? load.value : undefined
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isAsking, setIsAsking] = useState(false)
  const cancelTicket = useAction(
    async (ticket: OvertimeTicket) => {
      // The ticket is read again just before the write, and the id sent comes from what `stillAs`
      // returns, not straight from the ticket on screen.
      const { id } = await stillAs(ticket, overtimeOperations.getDetailSignOT_employee(ticket.id), decidedIn)
      return orSay(overtimeOperations.putSignOTEmployee({ id, status: cancelled }), 'Có lỗi xảy ra. Vui lòng thử lại!')
    },
    {
      onSaved: showAnew,
      // The question closes and the ticket reloads, so that the user sees its present state before
      // choosing again.
      onRefused() {
        setIsAsking(false)
        showAnew()
      },
    },
  )
  return (
    <DetailFrame
      side="me"
      {...{ load, steps }}
      right={
        own &&
        isChangeable(own) && (
          <BarButton icon="dots_horizontal" aria-label="Tùy chọn" onPress={() => setIsMenuOpen(true)} />
        )
      }
      buttons={
        own?.status === cancelled && (
          <Button text="Đăng ký lại" onPress={() => open('RegisterSignOT', { dataAgain: own })} style={{ flex: 1 }} />
        )
      }
    >
      <OptionSheet
        isOpen={isMenuOpen}
        onClose={() => setIsMenuOpen(false)}
        options={[
          { title: 'Chỉnh sửa', icon: 'edit', onPress: () => open('RegisterSignOT', { dataEdit: own }) },
          { title: 'Hủy phiếu làm thêm', icon: 'trash', color: colors.text.negative, onPress: () => setIsAsking(true) },
        ]}
      />
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Hủy phiếu làm thêm này?"
        text="Phiếu đã hủy sẽ không được duyệt nữa."
        cancelText="Đóng"
        confirmText="Hủy phiếu"
        isDestructive
        onConfirm={() => own && cancelTicket(own)}
      />
    </DetailFrame>
  )
}
