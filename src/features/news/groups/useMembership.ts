import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { store } from '@/store'
import { alertFailure } from './alertFailure'

type Then = (id: Id, join: boolean) => unknown
type Outcome = { leftText?: string; onSaved?: Then; onDone: Then; onRefused: () => unknown }

/** `joinGroup(id, true)` joins a group, `joinGroup(id, false)` leaves it. */
export const useMembership = ({ leftText = 'Đã rời khỏi nhóm thành công', onSaved, onDone, onRefused }: Outcome) =>
  useAction((id: Id, join: boolean) => VelmoraIc.JoinGroup(id, join, store.getState().app.colleague!), {
    onFailed: (caught, _, join) =>
      alertFailure(
        `Đã ${join ? 'tham gia' : 'rời khỏi'} nhóm thất bại. \n Lý do: Lỗi hệ thống. \n Đề xuất: Thử lại lần nữa `,
        caught,
      ),
    onRefused,
    onLost: onRefused,
    onSaved: (_, id, join) => {
      ToastShow('success', join ? 'Đã tham gia nhóm thành công' : leftText)
      onSaved?.(id, join)
    },
    onDone: (_, id, join) => onDone(id, join),
  })
