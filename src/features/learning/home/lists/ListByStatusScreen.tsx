import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { SubjectGroup } from '@/services/ic/learning/subject'
import { useReload } from '../../common/reload'
import { withRows } from '../../common/withRows'
import { CardSection } from '../items/CardSection'
import { ItemClass } from '../items/ItemClass'
import { ItemHolders } from '../items/ItemHolder'
import { ItemSubject } from '../items/ItemSubject'
import { goOnLearning, openClass, openSubject } from '../openEntry'
import { groupTitlesOf } from '../rules'

/** The learner's subjects and classes, a strip for each status. */
export function ListByStatusScreen() {
  const groups = useLoad(() => VelmoraIc.getListByStatus(), [])
  useReload('dashboard', groups.reload)
  return (
    <PagedList
      list={withRows(groups, all => all.filter(({ subjects, classes }) => subjects?.length || classes?.length))}
      keyOf={({ type }) => type}
      isFlush
      firstCount={1}
      waiting={<ItemHolders />}
      emptyIcon="book_open"
      emptyText="Danh sách môn học đang trống"
      emptyHint="Môn học và lớp học của bạn sẽ hiện ở đây."
      renderItem={group => (
        <>
          <ListSubject {...group} />
          <ListClass {...group} />
        </>
      )}
    />
  )
}

function ListSubject({ type, subjects }: SubjectGroup) {
  const title = groupTitlesOf(type).subjects
  return (
    <CardSection
      title={title}
      entries={subjects ?? []}
      renderCard={(item, width) => (
        <ItemSubject {...{ item, width }} onItemPress={openSubject} onQuickAction={goOnLearning} />
      )}
      onSeeMore={() => open('ListSubjectScreen', { title, list: subjects, list_type: type })}
    />
  )
}

function ListClass({ type, classes }: SubjectGroup) {
  const title = groupTitlesOf(type).classes
  return (
    <CardSection
      title={title}
      entries={classes ?? []}
      renderCard={(item, width) => <ItemClass {...{ item, width }} onItemPress={openClass} />}
      onSeeMore={() => open('ListClassScreen', { title, list: classes, list_type: type })}
    />
  )
}
