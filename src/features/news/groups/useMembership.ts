/*
 * Sends a join or a leave as one action and reports how it went: a toast once it is saved, an
 * alert with the cause when it fails. The colleague is read from the store at the moment of the
 * call, so a change of account since the last drawing is respected.
 */
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { boundActions, store } from '@/store'
import { alertFailure } from './alertFailure'

type Then = (id: Id, join: boolean) => unknown
/**
 * `leftText` replaces only the toast for leaving; the one for joining is fixed.
 */
type Outcome = { leftText?: string; onDone: Then; onRefusedOrLost: () => unknown }

/** `joinGroup(id, true)` joins a group, `joinGroup(id, false)` leaves it. Every open list of groups hears of it. */
export const useMembership = ({ leftText = 'Đã rời khỏi nhóm thành công', onDone, onRefusedOrLost }: Outcome) =>
  useAction((id: Id, join: boolean) => VelmoraIc.JoinGroup(id, join, store.getState().app.colleague!), {
    onFailed: (caught, _, join) =>
      alertFailure(
        `Đã ${join ? 'tham gia' : 'rời khỏi'} nhóm thất bại. \n Lý do: Lỗi hệ thống. \n Đề xuất: Thử lại lần nữa `,
        caught,
      ),
    onRefusedOrLost,
    onSaved: (_, __, join) => {
      ToastShow('success', join ? 'Đã tham gia nhóm thành công' : leftText)
      if (join) boundActions.discuss.loadMemberList(true)
      else boundActions.discuss.loadLeaveGroup(true)
    },
    onDone: (_, id, join) => onDone(id, join),
  })
