import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { PersonRow } from '@/kit/people/PersonRow'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { useSearchMode } from '../common/useSearchMode'
import { withRows } from '../common/withRows'
import { isFound } from './rules'

/** The people whose learning a manager may read. */
export default function ReportManagerDirectly() {
  const search = useSearchMode('Nhập mã, tên nhân viên để tìm kiếm')
  const staff = useLoad(() => VelmoraIc.getLearningSubordinates(), [])
  const found = withRows(staff, all => all.filter(person => isFound(person, search.text)))
  return (
    <Screen title="Báo cáo nhân viên" bar={search.bar} right={search.button}>
      <PagedList
        list={found}
        keyOf={({ zeniId }) => zeniId}
        header={search.hits(found.value?.length ?? 0)}
        emptyIcon="users"
        emptyText={search.text ? 'Không có kết quả' : 'Không có nhân viên thuộc quản lý trực tiếp'}
        renderItem={employee => (
          <PersonRow
            isCard
            zeniId={employee.zeniId}
            name={employee.fullName}
            text={employee.mainPosition?.jobtitleName}
            note={employee.mainPosition?.departmentName}
            onPress={() => open('EmployeeReportScreen', { employee })}
          />
        )}
      />
    </Screen>
  )
}
