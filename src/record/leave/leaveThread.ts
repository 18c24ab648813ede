import { serviceOrigin } from '@/core/hosts'
import type { Leave } from '@/services/hr/leave/leave'
import { VelmoraIc } from '@/services/ic'
import type { NotificationRequest } from '@/services/ic/notification'
import type { CommentOptions } from '../comments/useComments'

const module = 3
const send = (notice: NotificationRequest) => VelmoraIc.sentNotiTicket(notice).catch(() => {})

/** The approver opens a leave by another link than its owner and everybody else. */
export function leaveThreadOf(leave: Leave | undefined): CommentOptions {
  const ref_Url = `${serviceOrigin('hr')}/supervisor/approveleave/${leave?.id}`
  const link = `${serviceOrigin('hr')}/me/leaves/DetailOfMyLeave/${leave?.id}`
  return {
    token: leave?.commentToken,
    link: ref_Url,
    module,
    moduleName: 'Recruitment',
    about: 'chi tiết phiếu nghỉ phép',
    isFolded: true,
    mentionText: null,
    async onPosted({ mentioned }) {
      const approver = leave?.approver?.zeniId ?? leave?.approverZeniId
      const taggedIds = mentioned.filter(id => id && id !== approver)
      const mention = { taggedIds, content: 'đã nhắc đến bạn trong 1 bình luận trong chi tiết phiếu nghỉ phép', module }
      if (taggedIds.length) await send({ ...mention, sendToUser: taggedIds, link })
      if (approver && mentioned.includes(approver)) await send({ ...mention, sendToUser: [approver], link: ref_Url })
      // The service finds the owner by the link.
      await send({ link, content: 'đã bình luận trong phiếu nghỉ phép của bạn', mentionIds: [], module })
    },
  }
}
