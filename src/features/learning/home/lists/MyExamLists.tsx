import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { useReload } from '../../common/reload'
import { useFailureText } from '../../common/useFailureText'
import { useSearchMode } from '../../common/useSearchMode'
import { withRows } from '../../common/withRows'
import { ItemMyExam } from '../items/ItemMyExam'
import { openExam } from '../openEntry'

export default function MyExamLists({ route: { params } }: ScreenProps<'MyExamLists'>) {
  const search = useSearchMode('Nhập tên kỳ thi để tìm kiếm')
  const load = useLoad(() => VelmoraIc.getMyExamLists(null), [])
  const exams = useFailureText(load, 'Có lỗi xảy ra, Vui lòng thử lại')
  useReload('myExamList', exams.reload)
  const found = withRows(exams, ({ data }) => data?.filter(exam => searchASCII(exam.classroomExamName, search.text)))
  return (
    <Screen title={params?.title ?? 'Kỳ thi của tôi'} bar={search.bar} right={search.button}>
      <PagedList
        list={found}
        header={search.hits(found.value?.length ?? 0)}
        emptyIcon="clipboard_check"
        {...search.empty('Kỳ thi được mở cho bạn sẽ hiện ở đây.')}
        renderItem={item => <ItemMyExam item={item} role={params?.role} onItemPress={openExam} />}
      />
    </Screen>
  )
}
