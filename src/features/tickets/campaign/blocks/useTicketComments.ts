import { useCallback } from 'react'
import { type CommentOptions, useComments } from '@/features/comments/legacy/useComments'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { linkOf, type TicketTypeProfile } from '../shared/profiles/profile'

/**
 * A ticket's thread. Its notices lead the handler to the handler's page and the creator to the requester's, whoever
 * writes: neither can go on with the ticket from the other's.
 */
export function useTicketComments(
  profile: TicketTypeProfile,
  side: 'doing' | 'create',
  ticket: CampaignTicket | undefined,
  options?: Pick<CommentOptions, 'isFolded' | 'staysPut' | 'onPosted'>,
) {
  const { id = '', code = '', comment_Token, assignTo, created_By } = ticket ?? {}
  const [handler, creator] = [assignTo?.id, created_By?.id]
  const notice = profile.commentNotice(code)
  const linkFor = useCallback(
    (reader: number) => linkOf(profile, reader === handler ? 'doing' : reader === creator ? 'create' : side, id),
    [profile, side, id, handler, creator],
  )
  return useComments({
    token: comment_Token,
    link: linkOf(profile, side, id),
    linkFor,
    module: profile.module,
    moduleName: 'task',
    about: notice.slice(notice.indexOf('phiếu')),
    mentionText: writer => `${writer} ${profile.mentionNotice(code)}`,
    tell: { to: [handler, creator], text: notice },
    ...options,
  })
}
