/*
 * Shows the chosen reason as a row and opens a sheet to change it. The owner holds the choice and
 * gets a name, or null when it is cleared; only whether the sheet is open is state here.
 */
import { useState } from 'react'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import type { useGetListReason } from '../face/useGetListReason'
import { ApproveItem } from './ApproveItem'

export type Reasons = ReturnType<typeof useGetListReason>

type ReasonProps = Reasons & {
  reason: string | null
  onChoose: (name: string | null) => void
  /** Also where a reason is required. */
  isRemovable?: boolean
}

/** The row of an `ApprovalCard` with the reason for a check-in, which is known by its name. */
export function Reason({ listReason, configReason, reloadReasons, reason, onChoose, isRemovable }: ReasonProps) {
  const [isOpen, setIsOpen] = useState(false)
  // A required reason gets a star and cannot be cleared, unless `isRemovable` is set.
  const isRequired = configReason.isCheckinNoteRequired
  // An empty list is requested again on each press. The sheet opens without waiting, and its items
  // follow when `listReason` changes.
  const openModalChoose = () => {
    if (!listReason.length) reloadReasons()
    setIsOpen(true)
  }
  return (
    <>
      <ApproveItem
        icon="info_circle"
        title="Lý do"
        content={reason}
        isRequired={isRequired}
        iconRight="chevron_right"
        isBorder
        onPress={openModalChoose}
      />
      <ChoiceSheet
        title="Lý do"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={listReason}
        chosen={reason ? { id: reason } : null}
        isChosen={({ name }) => name === reason}
        onChoose={({ name }) => onChoose(name)}
        onClear={isRequired && !isRemovable ? undefined : () => onChoose(null)}
      />
    </>
  )
}
