import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { ERoleString } from '@/services/ic/learning/codes'
import { useReload } from '../../common/reload'
import { useSearchMode } from '../../common/useSearchMode'
import { withRows } from '../../common/withRows'
import { ItemHolders } from '../items/ItemHolder'
import { ItemSubject } from '../items/ItemSubject'
import { SubjectGroup } from '../items/SubjectGroup'
import { openSubject } from '../openEntry'
import { groupTitlesOf, searchSubjects } from '../rules'

type Searched = { search: ReturnType<typeof useSearchMode> }

export default function AllListCourseScreen({ route: { params } }: ScreenProps<'AllListCourseScreen'>) {
  const search = useSearchMode('Nhập mã, tên môn học để tìm kiếm')
  return (
    <Screen title={params?.title ?? 'Môn học của tôi'} bar={search.bar} right={search.button}>
      {params?.role === ERoleString.lecturer ? <Taught search={search} /> : <Learned search={search} />}
    </Screen>
  )
}

function Taught({ search }: Searched) {
  const taught = useLoad(() => VelmoraIc.getSubjectsAndClassesByLecturer(), [])
  const found = withRows(taught, ({ subjects }) => searchSubjects(subjects, search.text))
  return (
    <PagedList
      list={found}
      header={search.hits(found.value?.length ?? 0)}
      firstCount={3}
      waiting={<ItemHolders isVerticalList />}
      emptyIcon="book_open"
      {...search.empty('Môn học mà bạn giảng dạy sẽ hiện ở đây.')}
      renderItem={item => <ItemSubject item={item} isTaught onItemPress={openSubject} onQuickAction={openSubject} />}
    />
  )
}

function Learned({ search }: Searched) {
  const groups = useLoad(() => VelmoraIc.getListByStatus(), [])
  useReload('dashboard', groups.reload)
  const found = withRows(groups, all =>
    all
      .map(({ type, subjects }) => ({ id: type, subjects: searchSubjects(subjects, search.text) }))
      .filter(({ subjects }) => subjects.length),
  )
  return (
    <PagedList
      list={found}
      header={search.hits(found.value?.flatMap(({ subjects }) => subjects).length ?? 0)}
      firstCount={2}
      emptyIcon="book_open"
      {...search.empty('Môn học dành cho bạn sẽ hiện ở đây.')}
      renderItem={({ id, subjects }) => <SubjectGroup label={groupTitlesOf(id).subjects} subjects={subjects} />}
    />
  )
}
