import { isSameId } from '@/core/isSameId'
import { lazily } from '@/core/load/lazily'
import { dataOf } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import type { IconName } from '@/kit/icons/Icon'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { ESearchEntityType } from '@/services/hr/structure'
import { EControlType, EDepartmentListType, EEmployeeListType } from '@/services/tavro/enums'
import { CardProfileTavro } from '../../common/CardProfileTavro'
import { chosenOf } from '../../values/controlData'
import { BudgetValue, personStyle } from '../ControlValue'
import type { Field, FieldProps } from '../field'
import { useSheet } from '../sheets/useSheet'
import { shownText } from '../shownText'
import { ValueRow } from './ValueRow'

export const ControlSheet = lazily(() => import('../sheets/ControlSheet'))

const { employee, department, budget, tree } = EControlType

const icons: Partial<Record<EControlType, IconName>> = {
  [employee]: 'user',
  [department]: 'treecompany',
  [budget]: 'currency_dollar_circle',
  [tree]: 'dataflow_02',
}

const isCompanyWide = ({ control: { type, controlConfig } }: Field) =>
  (type === employee && controlConfig?.employeeConfig?.listType === EEmployeeListType.all) ||
  (type === department && controlConfig?.departmentConfig?.listType === EDepartmentListType.all)

/** The company's tree doesn't know the codes of its units. */
const codeOf = (id: Id, name: string) =>
  VelmoraHr.searchDepartments(name)
    .then(answer => dataOf(answer).data.find(unit => unit.id === Number(id))?.code ?? '')
    .catch(() => '')

function openCompanyTree({ session, control, lineId, data, name: label, onChangeValue }: Field) {
  const isPerson = control.type === employee
  open('TreeCompany', {
    label,
    typeTreeCompany: isPerson ? 'User' : 'Department',
    isOnlyChooseUser: isPerson,
    value: chosenOf(control, data).map(({ text: name, value }) =>
      isPerson
        ? { type: ESearchEntityType.User, name, zeniId: value }
        : { type: ESearchEntityType.Department, name, departmentId: value },
    ),
    onChange([picked]) {
      if (!picked) return onChangeValue(null)
      const { name: text = '', zeniId, userId, departmentId } = picked
      // Written again, the same choice would lose what the tree doesn't know of it, and empty those that follow it.
      const cell = session.cell(control.id, lineId)
      const [held] = chosenOf(control, cell.data)
      // One that is still being looked up would come after it.
      if (!cell.lookUp && isSameId(isPerson ? zeniId : departmentId, held?.value)) return
      if (isPerson && zeniId) return onChangeValue({ text, value: Number(zeniId), userId })
      if (isPerson) return ToastShow('error', `${text} chưa có tài khoản nên không chọn được.`)
      if (!departmentId) return
      const unit = codeOf(departmentId, text).then(departmentCode => ({ text, value: departmentId, departmentCode }))
      session.setLater(control.id, unit, lineId)
    },
  })
}

/** One choice from a sheet: an option, a leaf, a remote row, a person, a unit or a budget. */
export function ControlSelect({ field }: FieldProps) {
  const { control, data, variant, inTable } = field
  const sheet = useSheet(field)
  const [chosen] = chosenOf(control, data)
  const detailed = variant.showsDetails && chosen
  return (
    <>
      <ValueRow
        field={field}
        text={chosen ? shownText(control, data) || '-' : ''}
        icon={icons[control.type]}
        onClear={() => field.onChangeValue(null)}
        onPress={variant.usesCompanyTree && isCompanyWide(field) ? () => openCompanyTree(field) : sheet.open}
      >
        {detailed && control.type === employee ? (
          <CardProfileTavro
            zeniId={Number(chosen.value)}
            name={chosen.text}
            nameTextStyle={personStyle(field)}
            disablePress
          />
        ) : (
          detailed &&
          control.type === budget && <BudgetValue option={chosen} inTable={inTable} lines={inTable ? 1 : undefined} />
        )}
      </ValueRow>
      {sheet.props && <ControlSheet {...sheet.props} />}
    </>
  )
}
