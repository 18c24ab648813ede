/*
 * Lays out a ticket page for both sides, the owner's and the approver's, around a load that the
 * calling page owns. The side picks the wording of the status, the timeline route and the link
 * under which comments are announced. The ticket's `commentToken` feeds the comment thread, which
 * in turn supplies the scroll ref, the comment bar and part of the refresh. Callers add their own
 * parts through `right`, `buttons`, `editor` and `children`.
 */
import { type ReactNode, useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { isSameId } from '@/core/isSameId'
import type { Load } from '@/core/load/useLoad'
import { NeighbourArrows, type Neighbours } from '@/kit/page/Neighbours'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { useComments } from '@/record/comments/useComments'
import type { Id } from '@/services/hr/employee'
import type { OvertimeTicket } from '@/services/hr/overtime'
import { approverStanding, createProcessArray, ownStanding } from '../shared/stages'
import { Approved, Creator, Followers, Registration, StatusLine } from './sections'

/**
 * The keys do double duty: they choose the functions and routes here, and they are also the first
 * path segment in `linkOf`. Renaming one changes the links.
 */
const sides = {
  me: { standingOf: ownStanding, timeline: 'ModalProcessEmployeeOT' },
  supervisor: { standingOf: approverStanding, timeline: 'ModalProcessOT' },
} as const

type DetailFrameProps = {
  side: keyof typeof sides
  load: Load<OvertimeTicket>
  steps: Neighbours
  right?: ReactNode
  /** In the footer, beside the arrows. */
  buttons?: ReactNode
  /** In place of what has been approved. */
  editor?: ReactNode
  /** Sheets and covers. */
  children?: ReactNode
}

/**
 * Ticket 7 gives a path of `me/overtime/detail/7` or `supervisor/overtime/detail/7`, the two
 * beginnings that the link handler in `feature.ts` tells apart.
 */
const linkOf = (side: keyof typeof sides, id: Id) => `${serviceOrigin('hr')}/${side}/overtime/detail/${id}`

/** Whether a ticket's notices lead somebody to the owner's page: without a decision to make, the other one is closed. */
const isReader = ({ createdBy, followers, approveRounds }: OvertimeTicket, zeniId: number) =>
  !approveRounds?.some(({ approver }) => isSameId(approver?.zeniId, zeniId)) &&
  [createdBy, ...(followers ?? []).map(({ employee }) => employee?.zeniId)].some(id => isSameId(id, zeniId))

/** One ticket with its comments, as its owner and its approvers both see it. */
export function DetailFrame({ side, load, steps, right, buttons, editor, children }: DetailFrameProps) {
  const { standingOf, timeline } = sides[side]
  const ticket = load.value
  // The link depends on who reads it, not on who writes. A follower without an approval round gets
  // `me`; a creator who is also an approver gets `supervisor`. Until the ticket is loaded,
  // everyone gets `supervisor`.
  const linkFor = useCallback(
    (reader: number) => linkOf(ticket && isReader(ticket, reader) ? 'me' : 'supervisor', steps.id),
    [ticket, steps.id],
  )
  const thread = useComments({
    token: ticket?.commentToken,
    link: linkOf(side, steps.id),
    linkFor,
    module: 15,
    moduleName: 'Recruitment',
    about: 'phiếu làm thêm',
    mentionText: name => `${name} đã nhắc đến bạn trong 1 bình luận`,
    isFolded: true,
  })
  // False for a lone ticket without buttons, so no empty footer is drawn. While the thread has its
  // bar, the bar takes this place and the arrows are hidden.
  const footer = (!!buttons || steps.count > 1) && (
    <View style={styles.footer}>
      {buttons}
      <NeighbourArrows {...steps} />
    </View>
  )
  // `children` stand beside the screen, not within its scrolling content, so sheets don't depend
  // on the ticket being loaded.
  return (
    <>
      <Screen
        title={`Phiếu làm thêm #${steps.id}`}
        right={right}
        scrolls
        isWhite={!!load.failure && !load.value}
        scrollRef={thread.scrollRef}
        onRefresh={() => Promise.all([load.reload(), thread.reload()])}
        footer={thread.hasBar ? <CommentBar thread={thread} /> : footer}
      >
        <LoadView load={load}>
          {ticket => (
            <>
              <StatusLine
                ticket={ticket}
                standing={standingOf(ticket)}
                onPress={() => open(timeline, { listProcess: createProcessArray(ticket) })}
              />
              <Creator ticket={ticket} />
              <Registration ticket={ticket} />
              {editor || <Approved ticket={ticket} />}
              <Followers ticket={ticket} />
              <Comments thread={thread} />
            </>
          )}
        </LoadView>
      </Screen>
      {children}
    </>
  )
}

const styles = StyleSheet.create({ footer: { ...commonStyle.rowCenter, flex: 1, justifyContent: 'center', gap: 8 } })
