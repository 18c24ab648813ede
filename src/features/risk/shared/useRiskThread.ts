import { useEffect } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { dataIfAny } from '@/core/load/result'
import { type CommentOptions, useComments } from '@/record/comments/useComments'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { RMHandleableDepartment, RMTicket } from '@/services/tasks/risk/records'
import { isComplete } from '@/services/tasks/risk/rules'

/** The ticket's page on the web. */
export const linkOf = (ticketId: Id | undefined) => `${serviceOrigin('tasks')}/rmticket/detail/${ticketId}`

const asNumbers = (...ids: (Id | undefined)[]) => ids.map(id => (id ? Number(id) : undefined))

type Subject = {
  ticket: RMTicket
  /** `null` while no department's thread is open. Left out, the thread is the ticket's own. */
  department?: RMHandleableDepartment | null
  /** The input closes when another tab comes to the front, or another thread. */
  isInFront: boolean
} & Pick<CommentOptions, 'showNew'>

/** The comments of a ticket, or of one department's part in it. New ones are told to everybody concerned. */
export function useRiskThread({ ticket, department, isInFront, showNew }: Subject) {
  const { id, code, followers, packageCreating, packageReceiving } = ticket
  const handlers = async () =>
    department
      ? ((await dataIfAny(VelmoraTask.rm_get_user_handle_depart_list(id, department.departmentId))) ?? [])
      : asNumbers(packageCreating?.user_Id)
  const name = `phiếu báo rủi ro #${code}`
  const token = department === undefined ? ticket.commentToken : department?.commentToken
  // Whoever follows the notice finds the department's part open.
  const place = department ? `1&handleableDepartments=${department.departmentId}` : 0
  const thread = useComments({
    token,
    link: `${linkOf(id)}?tab=${place}`,
    module: 22,
    moduleName: 'task',
    about: name,
    tell: {
      to: async () => [
        ...(await handlers()),
        ...asNumbers(...(followers ?? []).map(({ zeniId }) => zeniId), packageReceiving?.user_Id),
      ],
      text: `đã bình luận vào ${name}`,
    },
    noEditable: isComplete(ticket),
    isFolded: true,
    showNew,
  })
  useEffect(() => {
    thread.fold?.setIsOpen(false)
  }, [isInFront, token])
  return thread
}
