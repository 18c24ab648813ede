import { useState } from 'react'
import { EApproveStatus } from '@/services/hr/attendance/approval'
import type { Clocked } from './approvalTimes'

/** `isChanged`: the manager's times give another total, which needs a note. */
export type Draft = Edits & { isChanged: boolean }
export type Edits = Clocked['proposal'] & { note: string }

/** The proposal, with whatever the manager has changed in it. What is approved already stays as it is. */
export function useDraft() {
  const [edits, setEdits] = useState<Partial<Edits>>({})
  return {
    draftOf(clocked: Clocked, note?: string | null): Draft {
      const { proposal, status, minutesOf } = clocked
      const draft = { ...proposal, note: note ?? '', ...(status !== EApproveStatus.approve && edits) }
      return { ...draft, isChanged: minutesOf(draft) !== minutesOf(proposal) }
    },
    isBegun: Object.keys(edits).length > 0,
    edit: (more: Partial<Edits>) => setEdits(old => ({ ...old, ...more })),
    forgetEdits: () => setEdits({}),
  }
}

export const missingNote = (status: number, { isChanged, note }: Draft) =>
  status === EApproveStatus.approve && isChanged && !note.trim() ? 'Vui lòng nhập ghi chú' : undefined
