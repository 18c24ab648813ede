import { useState } from 'react'
import { EApproveStatus } from '@/services/hr/attendance/approval'
import type { Clocked } from './approvalTimes'

/** `isChanged`: the manager's times give another total, which needs a note. */
export type Draft = Clocked['proposal'] & { note: string; isChanged: boolean }

/** The proposal, with whatever the manager has changed in it. What is approved already stays as it is. */
export function useDraft() {
  const [edits, setEdits] = useState<Partial<Draft>>({})
  return {
    draftOf: (clocked: Clocked, note?: string | null): Draft => ({
      ...clocked.proposal,
      note: note ?? '',
      isChanged: false,
      ...(clocked.status !== EApproveStatus.approve && edits),
    }),
    isBegun: Object.keys(edits).length > 0,
    edit: (more: Partial<Draft>) => setEdits(old => ({ ...old, ...more })),
    forgetEdits: () => setEdits({}),
  }
}

export const missingNote = (status: number, { isChanged, note }: Draft) =>
  status === EApproveStatus.approve && isChanged && !note.trim() ? 'Vui lòng nhập ghi chú' : undefined
