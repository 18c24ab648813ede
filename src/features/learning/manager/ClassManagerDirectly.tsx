import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import { useReload } from '../common/reload'
import { useSearchMode } from '../common/useSearchMode'
import { withRows } from '../common/withRows'
import { ItemClass } from '../home/items/ItemClass'
import { searchClasses } from '../home/rules'
import { type ClassOrder, sortClasses } from './rules'

const orders = [
  { key: 'time', title: 'Khai giảng sớm nhất' },
  { key: 'registerNumber', title: 'Đăng ký nhiều nhất' },
] as const

const assign = ({ classroomId }: ClassEntry) => open('StudentManagerDirectly', { class_id: classroomId })

/** The classes to which a manager may send their staff. */
export default function ClassManagerDirectly() {
  const search = useSearchMode('Nhập tên lớp, môn học để tìm kiếm')
  const [order, setOrder] = useState<ClassOrder>('time')
  const classes = useLoad(() => VelmoraIc.getClassesByManager(), [])
  useReload('managerRedirect', classes.reload)
  const found = withRows(classes, all => sortClasses(searchClasses(all, search.text), order))
  return (
    <Screen
      title="Chọn lớp học"
      bar={search.bar}
      right={search.button}
      tools={<SegmentedBar tabs={orders} value={order} onChange={setOrder} style={styles.orders} />}
    >
      <PagedList
        list={found}
        header={search.hits(found.value?.length ?? 0)}
        firstCount={4}
        emptyIcon="presentation_chart"
        {...search.empty('Lớp học đang nhận đăng ký sẽ hiện ở đây.')}
        renderItem={item => <ItemClass item={item} textButton="Chỉ định học viên" onItemPress={assign} />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ orders: { marginHorizontal: 16, marginBottom: 10 } })
