import { ToastShow } from '@/core/messages/toast'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { FieldPosition } from '@/kit/fields/FormField'
import { FilterRow } from '@/kit/lists/FilterRow'
import { open } from '@/navigation/navigate'
import type { FilterPick } from './FilterPickList'

type UnitRowProps = Omit<FilterPick, 'newTitle' | 'idChosen' | 'onChoose'> & {
  title: string
  chosen?: Choice
  /** Gets nothing for all of them. */
  onChoose: (entry?: Choice) => void
  route: 'ModalScreenApproved' | 'ModalScreenRequest'
  position: FieldPosition
  /** Its entries belong to a department, and none is chosen yet. */
  lacksDepartment: boolean
}

/** One department, job title or employee in a manager's filter. */
export const UnitRow = ({ title, chosen, route, position, lacksDepartment, ...pick }: UnitRowProps) => (
  <FilterRow
    title={title}
    text={chosen?.name}
    emptyText="Tất cả"
    position={position}
    onClear={() => pick.onChoose()}
    onPress={() =>
      lacksDepartment
        ? ToastShow('error', 'Vui lòng chọn đơn vị.')
        : open(route, { ...pick, newTitle: title, idChosen: chosen?.id ?? null })
    }
  />
)
