import { feature } from '@/navigation/routes'
import type { Ballot } from './form/ballots'
import type { Voter } from './polls/tally'

declare module '@/navigation/routes' {
  interface Routes {
    /** Asks for the group, then opens `CreateThread`. */
    CreateThreadSocial: undefined
    /** A poll or a card of questions for a thread that is being written. */
    ThreadBallot: { ballot: Ballot; onDone?: (ballot: Ballot) => void }
    /** `hasResult`: say whether this was the right answer. */
    DetailVoteResult: {
      title: string
      subTitle: string
      votes?: Voter[]
      hasResult?: boolean
      isCorrectResult?: boolean
    }
  }
}

export const threads = feature({
  routes: ['DetailDiscuss', 'DetailVoteResult', 'CreateThread', 'CreateThreadSocial', 'ThreadBallot'],
  screens: () => import('./screens'),
})
