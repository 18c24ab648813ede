import { useState } from 'react'
import { View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { FilterRow, positionIn } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { EIssueTabTypeEmployee, ETypeApplyTo, EContentFilterIssue as Kind } from '@/services/tasks/servicePoints/codes'
import { loadGrading } from '@/services/tasks/servicePoints/loading'
import { getStoreByZone } from '@/services/tasks/servicePoints/storeScope'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import { useAppState } from '@/store'
import type { Choice } from '../shared/filters'
import { countOf, emptyFilter, filterLines, valuesOf, withPick } from './filterForm'

const statuses = [
  { id: 1, name: 'Mới' },
  { id: 2, name: 'Chờ duyệt' },
  { id: 3, name: 'Bị từ chối' },
  { id: 4, name: 'Hoàn tất' },
]
const processing = [
  { id: 1, name: 'Trễ hạn' },
  { id: 2, name: 'Không trễ hạn' },
]
const unitChoices = (units: TicketEntity[]): Choice[] =>
  units.map(unit => ({ id: unit.department_Id!, name: unit.department_Name ?? '' }))

/** What makes a tab of employee issues what it is stays as it is. */
const lockedIn: Record<number, number> = {
  [EIssueTabTypeEmployee.NeedApproval]: Kind.RESULT_APPROVED,
  [EIssueTabTypeEmployee.AssignTo]: Kind.USERS,
}

export default function FilterIssue({ route: { params } }: ScreenProps<'FilterIssue'>) {
  const { filter = {}, typeApplyTo = ETypeApplyTo.Department, SubmitFromFillTer } = params
  const me = useAppState(({ app }) => app.colleague)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  const [form, setForm] = useState(filter)
  const load = useLoad(async () => {
    const [grading, templates, groups] = await Promise.all([
      loadGrading('issues', me, role),
      dataIfAny(VelmoraTask.getTemplates()),
      dataIfAny(VelmoraTask.getTemplateGroups()),
    ])
    return { data: { ...grading.data.scope, templates, groups } }
  }, [])
  const isOfStores = typeApplyTo === ETypeApplyTo.Department
  const locked = isOfStores ? undefined : lockedIn[filter.typeTabFocus ?? 0]

  /** Nothing when they haven't come. */
  function choicesOf(kind: number, { stores, zones, templates, groups }: NonNullable<typeof load.value>) {
    const zoneIds = form.zones?.map(({ id }) => id) ?? []
    switch (kind) {
      case Kind.ISSUE_STATUS:
        return statuses
      case Kind.PROCESSING_STATUS:
        return processing
      case Kind.DEPARTMENT_ZONE:
        return unitChoices(zones)
      case Kind.DEPARTMENT_STORE:
        return unitChoices(zoneIds.length ? getStoreByZone(stores, zoneIds) : stores)
      case Kind.TEMPLATE:
        return templates?.filter(template => template.typeApplyTo === typeApplyTo)
      case Kind.TEMPLATE_GROUP:
        return groups
      default:
        return []
    }
  }

  return (
    <FilterScreen
      canReset={countOf(form) > 0}
      onReset={() => setForm(emptyFilter)}
      onApply={() => SubmitFromFillTer?.({ ...emptyFilter, ...form })}
    >
      <LoadView load={load}>
        {given => {
          const lines = filterLines.filter(line => isOfStores || !line.isOfStores)
          const checkType = (title: string, kind: number) => {
            const setParams = (pick: Parameters<typeof withPick>[1], kind: number) =>
              setForm(old => withPick(old, pick, kind))
            if (kind === Kind.PERSON_EMP) {
              return open('EmployeeFilter', {
                dataValue: form.listPersonEmp ?? [],
                setParams: people => setParams(people, kind),
              })
            }
            const listData = choicesOf(kind, given)
            if (!listData) {
              load.reload()
              return ToastShow('error', 'Lỗi hệ thống, vui lòng thử lại !')
            }
            const value = form[lines.find(line => line.kind === kind)!.name] as Choice | Choice[] | null
            open('FilterIssueItem', {
              title,
              type: kind,
              listData,
              listValue: kind === Kind.DATE_TIME || !value ? [] : [value].flat(),
              dataTime: form.dateTime,
              setParams,
            })
          }
          return (
            <View>
              {lines.map(({ kind, name, title }, index) => (
                <FilterRow
                  key={kind}
                  title={title}
                  text={kind === locked ? me?.fullName : valuesOf(form, name).join(', ')}
                  position={positionIn(lines, index)}
                  isLocked={kind === locked}
                  onPress={() => checkType(title, kind)}
                  onClear={() => setForm({ ...form, [name]: emptyFilter[name] })}
                />
              ))}
            </View>
          )
        }}
      </LoadView>
    </FilterScreen>
  )
}
