/*
 * Draws the two fields for giving a request to a department, and keeps no state of its own: each
 * choice goes up through `onChange` as a whole new assignment, and the form passes it back as
 * `value`. The second field appears once a department is chosen and a named handler is needed, and
 * loads its people by that department's id.
 */
import { View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { VelmoraHr } from '@/services/hr'
import type { NamedDepartment } from './checkDepartMng'
import { type Member, membersOf } from './steps'

/**
 * The handler outlasts a change of department, since each choice spreads the old value;
 * ChagreTicket passes it on only while `needsHandler` holds.
 */
export type Assignment = { department?: NamedDepartment; handler?: Member }

type AddCPHandlerProps = {
  value: Assignment
  onChange: (assignment: Assignment) => void
  needsHandler: boolean
  /** Says what is still missing. */
  isChecked: boolean
}

/** The department that is to handle a request, and who in it. */
export function AddCPHandler({ value, onChange, needsHandler, isChecked }: AddCPHandlerProps) {
  const { department, handler } = value
  return (
    <View>
      <ChoiceField<NamedDepartment>
        isRequired
        label="Gán bộ phận xử lý"
        placeholder="Vui lòng chọn"
        position={needsHandler ? 'first' : 'single'}
        error={isChecked && !department && 'Bạn chưa chọn bộ phận xử lý'}
        search={async (text: string, page: number) => dataOf(await VelmoraHr.searchDepartmentsTicket(page, text)).data}
        chosen={department}
        onChoose={(chosen: NamedDepartment) => onChange({ ...value, department: chosen })}
      />
      {needsHandler && department && (
        <ChoiceField
          isRequired
          label="Người xử lý"
          placeholder="Vui lòng chọn"
          position="last"
          error={isChecked && !handler && 'Bạn chưa chọn người xử lý'}
          load={() => membersOf(department.id)}
          chosen={handler}
          onChoose={(chosen: Member) => onChange({ ...value, handler: chosen })}
        />
      )}
    </View>
  )
}
