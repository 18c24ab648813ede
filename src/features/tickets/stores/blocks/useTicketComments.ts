import { useCallback, useEffect, useRef } from 'react'
import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { type CommentOptions, useComments } from '@/record/comments/useComments'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketAssigner } from '@/services/tasks/ticketSetting'
import { rootOf } from '@/services/transport/graphqlResult'
import { linkOf, type TicketTypeProfile } from '../shared/profiles/profile'
import { candidatesOf } from '../shared/ticketRights'

type Options = Pick<CommentOptions, 'isFolded' | 'staysPut' | 'onPosted'> & {
  /** The handlers of the type, where the page knows them. Of these only some may handle this ticket. */
  handlers?: TicketAssigner[]
}

/**
 * A ticket's thread. Its notices lead those who handle the ticket to the handler's page and everybody else to the
 * requester's, whoever writes: neither can go on with the ticket from the other's.
 */
export function useTicketComments(
  profile: TicketTypeProfile,
  side: 'doing' | 'create',
  ticket: CampaignTicket | undefined,
  { handlers, ...options }: Options = {},
) {
  const { id = '', code = '', comment_Token, assignTo, created_By, ref_To_Entity } = ticket ?? {}
  const handler = useRef(assignTo?.id)
  useEffect(() => {
    handler.current = assignTo?.id
  }, [assignTo?.id])
  /** It may have been handed over since the page was opened. */
  const findHandler = async () => {
    const now = await dataIfAny(rootOf(VelmoraTask.getTaskById(id)))
    if (now) handler.current = now.assignTo?.id
    return handler.current
  }
  const notice = profile.commentNotice(code)
  const linkFor = useCallback(
    (reader: number) => {
      const candidates = handlers ? candidatesOf({ ref_To_Entity }, handlers) : []
      const isHandler = [handler.current, ...candidates.map(({ zeniId }) => zeniId)].some(one => isSameId(one, reader))
      return linkOf(profile, isHandler ? 'doing' : 'create', id)
    },
    [profile, id, ref_To_Entity, handlers],
  )
  return useComments({
    token: comment_Token,
    link: linkOf(profile, side, id),
    linkFor,
    module: profile.module,
    moduleName: 'task',
    about: notice.slice(notice.indexOf('phiếu')),
    mentionText: writer => `${writer} ${profile.mentionNotice(code)}`,
    tell: { to: async () => [await findHandler(), created_By?.id], text: notice },
    ...options,
  })
}
