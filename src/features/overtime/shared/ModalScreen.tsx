import { useRef } from 'react'
import { dataOf } from '@/core/load/result'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { type Choice, ChoiceRow } from '@/kit/fields/ChoiceRow'
import { PeoplePage } from '@/kit/people/PeoplePage'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { orSay } from './refusal'

type Employee = Choice & { fullName: string }
const idOf = ({ id }: Choice) => id

/** Several followers, employees or departments. Only "Xong" hands them back. */
export default function ModalScreen({ route }: ScreenProps<'ModalDataEmpScreen' | 'ModalChildrenFilter'>) {
  const { newTitle, type, dataChosen, departmentId, onChoose } = route.params
  const departments = useRef<Choice[]>(undefined)
  const page = {
    title: newTitle,
    backIcon: 'x_close',
    placeholder: type === 'followers' ? 'Nhập mã, tên nhân viên để tìm' : `Nhập tên ${newTitle.toLowerCase()} để tìm`,
    pause: 300,
    keyOf: idOf,
    emptyText: () => 'Không tìm thấy dữ liệu',
    onChoose,
  } as const

  if (type === 'departmentId') {
    return (
      <PeoplePage<Choice>
        {...page}
        chosen={dataChosen}
        ask={async (_, query) => {
          if (!query || !departments.current) {
            const asked = departmentStaffOperations.getMeListDepartments()
            departments.current = dataOf(await orSay(asked, 'Có lỗi xảy ra. Vui lòng thử lại!'))
          }
          const data = departments.current.filter(({ name }) => searchASCII(name, query))
          return { data: { data, totalCount: data.length } }
        }}
        renderRow={(item, isChosen, onPress) => <ChoiceRow type="checkbox" {...{ item, isChosen, onPress }} />}
      />
    )
  }
  return (
    <PeoplePage<Employee>
      {...page}
      chosen={dataChosen.map(one => ({ ...one, fullName: one.name }))}
      ask={async (page, query) => {
        const found = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page, query, departmentId })))
        const data = found.data?.map(({ id, fullName, userId, jobtitleName }) => ({
          id,
          fullName,
          name: fullName,
          description: [userId, jobtitleName].filter(Boolean).join(' · '),
        }))
        return { data: { ...found, data } }
      }}
      textOf={({ description }) => description}
      clearsSearch={type === 'followers'}
    />
  )
}
