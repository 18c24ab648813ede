import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { ItemClass } from '../items/ItemClass'
import { openClass } from '../openEntry'
import { useGroupEntries } from './useGroupEntries'

export default function ListClassScreen({ route: { params } }: ScreenProps<'ListClassScreen'>) {
  const classes = useGroupEntries(params, group => group.classes)
  return (
    <Screen title={params.title}>
      <PagedList
        list={classes}
        firstCount={4}
        emptyIcon="presentation_chart"
        emptyText="Danh sách trống"
        emptyHint="Lớp học ở trạng thái này sẽ hiện ở đây."
        renderItem={item => <ItemClass item={item} onItemPress={openClass} />}
      />
    </Screen>
  )
}
