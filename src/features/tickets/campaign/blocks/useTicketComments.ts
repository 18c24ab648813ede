import { type CommentOptions, useComments } from '@/features/comments/legacy/useComments'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { linkOf, type TicketTypeProfile } from '../shared/profiles/profile'

/** A ticket's thread. Its notices lead to the side from which the comment was written. */
export function useTicketComments(
  profile: TicketTypeProfile,
  side: 'doing' | 'create',
  ticket: CampaignTicket | undefined,
  options?: Pick<CommentOptions, 'isFolded' | 'staysPut' | 'onPosted'>,
) {
  const { id = '', code = '', comment_Token, assignTo, created_By } = ticket ?? {}
  const notice = profile.commentNotice(code)
  return useComments({
    token: comment_Token,
    link: linkOf(profile, side, id),
    module: profile.module,
    moduleName: 'task',
    about: notice.slice(notice.indexOf('phiếu')),
    mentionText: writer => `${writer} ${profile.mentionNotice(code)}`,
    tell: { to: [assignTo?.id, created_By?.id], text: notice },
    ...options,
  })
}
