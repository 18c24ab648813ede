import { StyleSheet } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { TabPages } from '@/kit/page/TabPages'
import type { SubjectCategory } from '@/services/ic/learning/subject'
import { SubjectGroup } from '../items/SubjectGroup'
import { ListByStatusScreen } from './ListByStatusScreen'

const views = [
  { key: 'category', title: 'Theo danh mục' },
  { key: 'status', title: 'Theo trạng thái' },
]

/** The catalogue: all subjects by their category, or by how far the learner has come. */
export default function ListByCategoryScreen({ categories }: { categories: Load<SubjectCategory[]> }) {
  return (
    <TabPages tabs={views} renderBar={bar => <SegmentedBar {...bar} style={styles.bar} />}>
      {view =>
        view === 'status' ? (
          <ListByStatusScreen />
        ) : (
          <PagedList
            list={categories}
            isFlush
            firstCount={3}
            emptyIcon="book_open"
            emptyText="Danh sách môn học đang trống"
            emptyHint="Môn học mới sẽ hiện ở đây."
            renderItem={({ name, subjects }) => <SubjectGroup label={name || 'Khác'} subjects={subjects} />}
          />
        )
      }
    </TabPages>
  )
}

const styles = StyleSheet.create({ bar: { marginHorizontal: 15, marginTop: 12, marginBottom: 8 } })
