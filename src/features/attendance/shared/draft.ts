import { useState } from 'react'
import { EApproveStatus } from '@/services/hr/attendance/approval'
import type { Clocked } from './approvalTimes'

/** `isChanged`: the manager's times give another total, which needs a note. */
export type Draft = Clocked['proposal'] & { note: string; isChanged: boolean }

/** The proposal, with whatever the manager has changed in it. */
export function useDraft() {
  const [edits, setEdits] = useState<Partial<Draft>>({})
  return {
    draftOf: (clocked: Clocked, note?: string | null): Draft => ({
      ...clocked.proposal,
      note: note ?? '',
      isChanged: false,
      ...edits,
    }),
    edit: (more: Partial<Draft>) => setEdits(old => ({ ...old, ...more })),
    forgetEdits: () => setEdits({}),
  }
}

export const missingNote = (status: number, { isChanged, note }: Draft) =>
  status === EApproveStatus.approve && isChanged && !note.trim() ? 'Vui lòng nhập ghi chú' : undefined
