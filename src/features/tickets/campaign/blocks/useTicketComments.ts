import { sendNotice } from '@/features/comments/core/notices'
import { type CommentOptions, useComments } from '@/features/comments/legacy/useComments'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { linkOf, type TicketTypeProfile } from '../shared/profiles/profile'

type People = (number | null | undefined)[]
const sides = ['doing', 'create'] as const

/**
 * A ticket's thread. Its notices lead the handler to the handler's page and the creator to the requester's, whoever
 * writes: neither can go on with the ticket from the other's.
 */
export function useTicketComments(
  profile: TicketTypeProfile,
  side: (typeof sides)[number],
  ticket: CampaignTicket | undefined,
  { onPosted, ...options }: Pick<CommentOptions, 'isFolded' | 'staysPut' | 'onPosted'> = {},
) {
  const { id = '', code = '', comment_Token, assignTo, created_By } = ticket ?? {}
  const notice = profile.commentNotice(code)
  const sideOf = (person: unknown) => (person === assignTo?.id ? 'doing' : person === created_By?.id ? 'create' : side)
  const tell = (people: People, content: string) =>
    Promise.all(
      sides.map(at =>
        sendNotice({
          sendToUser: people.flatMap(one => (one && sideOf(one) === at ? one : [])),
          content,
          link: linkOf(profile, at, id),
          module: profile.module,
        }),
      ),
    )
  return useComments({
    token: comment_Token,
    link: linkOf(profile, side, id),
    module: profile.module,
    moduleName: 'task',
    about: notice.slice(notice.indexOf('phiếu')),
    mentionText: null,
    async onPosted(posted) {
      await tell(posted.mentioned, `${posted.comment.created_By.name} ${profile.mentionNotice(code)}`)
      await tell([assignTo?.id, created_By?.id], notice)
      await onPosted?.(posted)
    },
    ...options,
  })
}
