import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { ItemHolders } from '../items/ItemHolder'
import { ItemSubject } from '../items/ItemSubject'
import { goOnLearning, openSubject } from '../openEntry'
import { keyOfSubject } from '../rules'
import { useGroupEntries } from './useGroupEntries'

export default function ListSubjectScreen({ route: { params } }: ScreenProps<'ListSubjectScreen'>) {
  const subjects = useGroupEntries(params, group => group.subjects)
  return (
    <Screen title={params.title}>
      <PagedList
        list={subjects}
        keyOf={keyOfSubject}
        firstCount={3}
        waiting={<ItemHolders isVerticalList />}
        emptyIcon="book_open"
        emptyText="Danh sách trống"
        emptyHint="Môn học ở trạng thái này sẽ hiện ở đây."
        renderItem={item => <ItemSubject item={item} onItemPress={openSubject} onQuickAction={goOnLearning} />}
      />
    </Screen>
  )
}
