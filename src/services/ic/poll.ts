import { saysTwice } from '../../core/text/saysTwice.ts'
import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'

/** What can be switched on in a poll: no voters in the results, no results before one's own vote, several choices. */
export const ESettings = ['IsHideUserVoters', 'IsHideResultsVoted', 'IsMultipleOptions'] as const
export type PollSetting = (typeof ESettings)[number]

/** Who may vote: the creator's department, or the people named. */
export const EAudience = { department: 1, chosen: 2 } as const
export type PollAudience = { type: (typeof EAudience)[keyof typeof EAudience]; participantZeniIds: number[] | null }

export type PollUser = Pick<Colleague, 'zeniId' | 'fullName'>

export type HomePollOption = {
  code: string
  name: string
  /** Everybody who chose it. */
  participantZeniIds?: number[] | null
  /** The first of them. */
  participantUsers?: PollUser[] | null
}

export type HomePoll = {
  id: Id
  /** The question. */
  name: string
  settings: PollSetting[] | null
  items: HomePollOption[] | null
  /** A poll without it never ends. */
  fromDate?: string
  toDate?: string
  createByUser?: PollUser | null
  createdAt?: string
  participant?: PollAudience | null
}

export type NewPoll = Pick<HomePoll, 'name' | 'settings' | 'fromDate' | 'toDate' | 'participant'> & {
  items: Pick<HomePollOption, 'name'>[]
}

/** What is wrong with the options of a poll, here and in the forum: "Đỏ" and "đỏ" would share their votes. */
export const optionFault = (names: string[]) => (saysTwice(names) ? 'Các lựa chọn không được trùng nhau.' : undefined)

export const pollOperations = {
  /** The polls in which the user may vote. */
  getVotedByMe: get('ic', '/poll/getVotedByMe', () => ({}), gives<{ data: HomePoll[] }>),
  addVoted: post('ic', '/poll/addVoted', (poll: NewPoll) => ({ $body: poll }), gives<Done>),
  postVoted: post('ic', '/poll/postVoted', (id: Id, codes: string[]) => ({ id, codes }), gives<Done>),
  /** Takes the user's vote back. */
  postRemoveVoted: post('ic', '/poll/postRemoveVoted', (id: Id) => ({ id }), gives<Done>),
  /** Only the poll's creator may do this. */
  addVotedOption: post(
    'ic',
    '/poll/addVotedOption',
    (id: Id, name: string) => ({ id, name }),
    gives<{ data: HomePollOption }>,
  ),
}
