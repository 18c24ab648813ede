import { serviceOrigin } from '@/core/hosts'
import { useComments } from '@/record/comments/useComments'
import type { Id } from '@/services/hr/employee'

type Subject = { token: string | undefined; ticketId: Id; code: string | undefined; departmentId?: Id }

/** The comments of a customer ticket or, with a `departmentId`, of one department's part in it. */
export const useTicketThread = ({ token, ticketId, code, departmentId }: Subject) =>
  useComments({
    token,
    link: `${serviceOrigin('tasks')}/tfexticket/ticket/${ticketId}${departmentId ? `?handleableDepartments=${departmentId}` : ''}`,
    module: 10,
    moduleName: 'task',
    about: code ? ` phiếu #${code}` : '',
    mentionText: 'đã nhắc đến bạn trong một bình luận',
    isFolded: true,
  })
