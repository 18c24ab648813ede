import type { PollAudience } from '@/services/ic/poll'
import { useAppState } from '@/store'

/** What the screens for participants and time hand back to the form. It is gone with the form. */
export type PollDraft = {
  participants?: PollAudience
  fromDate?: string
  toDate?: string
  typeOptionTime?: 'Date' | 'None'
}

export const usePollDraft = () => (useAppState(state => state.ic.bodyVotedAdd) ?? {}) as PollDraft
