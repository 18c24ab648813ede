import { isSameId } from '@/core/isSameId'
import type { PollAudience } from '@/services/ic/poll'
import { isMainCompany } from '@/services/orgs'
import { useAppState } from '@/store'

/** What the screens for participants and time hand back to the form. It is gone with the form. */
export type PollDraft = {
  participants?: PollAudience
  fromDate?: string
  toDate?: string
  typeOptionTime?: 'Date' | 'None'
}

export const usePollDraft = () => (useAppState(state => state.ic.bodyVotedAdd) ?? {}) as PollDraft

/** The department that a poll is offered to. In another company than their own, people hold an acting position. */
export function useDepartmentName() {
  const { colleague, companyInfo } = useAppState(state => state.app)
  const position = isMainCompany(companyInfo, colleague)
    ? colleague?.mainPosition
    : colleague?.actingPositions?.find(({ subCompanyId }) => isSameId(subCompanyId, companyInfo?.id))
  return position?.departmentName ?? 'Phòng ban của bạn'
}
