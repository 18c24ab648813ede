import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { ERoleString } from '@/services/ic/learning/codes'
import { useReload } from '../../common/reload'
import { useSearchMode } from '../../common/useSearchMode'
import { withRows } from '../../common/withRows'
import { ItemClass } from '../items/ItemClass'
import { openClass } from '../openEntry'
import { searchClasses } from '../rules'

const taughtClasses = async () => ({ data: dataOf(await VelmoraIc.getSubjectsAndClassesByLecturer()).classes ?? [] })

export default function AllListClassScreen({ route: { params } }: ScreenProps<'AllListClassScreen'>) {
  const isLecturer = params?.role === ERoleString.lecturer
  const search = useSearchMode('Nhập tên lớp, môn học để tìm kiếm')
  const classes = useLoad(() => (isLecturer ? taughtClasses() : VelmoraIc.getAllClassesByStudent()), [isLecturer])
  useReload('dashboard', classes.reload)
  const found = withRows(classes, all => searchClasses(all, search.text))
  return (
    <Screen title={params?.title ?? 'Lớp học của tôi'} bar={search.bar} right={search.button}>
      <PagedList
        list={found}
        header={search.hits(found.value?.length ?? 0)}
        firstCount={4}
        emptyIcon="presentation_chart"
        {...search.empty(`Lớp học mà bạn ${isLecturer ? 'giảng dạy' : 'tham gia'} sẽ hiện ở đây.`)}
        renderItem={item => <ItemClass item={item} onItemPress={openClass} />}
      />
    </Screen>
  )
}
