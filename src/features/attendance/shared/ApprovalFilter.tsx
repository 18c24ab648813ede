/*
 * Lays out a filter page and the rows that choose its values. A `FilterRow` opens a pick list and
 * hands it `onChoose`, through which the choice returns to the owner of the filter. The page holds
 * no values: its owner says when reset and apply are possible.
 */
import type { ReactNode } from 'react'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { FieldPosition } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { Screen } from '@/kit/page/Screen'
import { finish, open } from '@/navigation/navigate'
import type { FilterPick } from './FilterPickList'

type ApprovalFilterProps = {
  canReset: boolean
  onReset: () => void
  canApply: boolean
  onApply: () => void
  children: ReactNode
}

/** The page on which a manager narrows a list of things to approve. */
export function ApprovalFilter({ canReset, onReset, canApply, onApply, children }: ApprovalFilterProps) {
  // Hands the filter over first and leaves the page afterwards. Resetting only calls `onReset`, so
  // the page stays open.
  const apply = () => {
    onApply()
    finish()
  }
  return (
    <Screen
      title="Bộ lọc"
      backIcon="x_close"
      scrolls
      footer={
        <>
          <Button text="Đặt lại" hierarchy="secondary-gray" disabled={!canReset} onPress={onReset} />
          <Button text="Áp dụng" disabled={!canApply} onPress={apply} />
        </>
      }
    >
      {children}
    </Screen>
  )
}

type FilterRowProps = Omit<FilterPick, 'newTitle' | 'idChosen'> & {
  title: string
  chosen?: Choice
  route: 'ModalScreenApproved' | 'ModalScreenRequest'
  position: FieldPosition
  /** Its entries belong to a department, and none is chosen yet. */
  lacksDepartment: boolean
}

/**
 * While a department is lacking, a press shows a toast and does not navigate. Otherwise no choice
 * is passed as null, which the pick list reads as "Tất cả".
 */
export const FilterRow = ({ title, chosen, route, position, lacksDepartment, ...pick }: FilterRowProps) => (
  <PickField
    label={title}
    text={chosen?.name || 'Tất cả'}
    position={position}
    onPress={() =>
      lacksDepartment
        ? ToastShow('error', 'Vui lòng chọn đơn vị.')
        : open(route, { ...pick, newTitle: title, idChosen: chosen?.id ?? null })
    }
  />
)
