import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { usePageSwipe } from '@/kit/timeGrid/usePageSwipe'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { ELNDAndSubjectTabType } from '@/services/ic/learning/codes'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { useReload } from '../../common/reload'
import { ETabTypeLearningSubject } from '../../common/tables'
import { useFailureText } from '../../common/useFailureText'
import { useSearchMode } from '../../common/useSearchMode'
import { withRows } from '../../common/withRows'
import { standingOf } from '../items/standing'
import { keyOfSubject, searchSubjects } from '../rules'
import { MySubjectCard } from './MySubjectCard'

const { Studying, New } = ELNDAndSubjectTabType
const { studying, SuggestSubject: suggested, All: all } = ETabTypeLearningSubject
const titles = ['Đang học', 'Gợi ý', 'Tất cả']

const firstTab = (tabInit?: number) =>
  tabInit === 0 || tabInit === Studying ? studying : tabInit === New ? suggested : all

/** Only the tab of all subjects is searched. */
const shareOf = (subjects: SubjectEntry[], tab: number, text: string) =>
  tab === all
    ? searchSubjects(subjects.filter(standingOf), text)
    : subjects.filter(({ tabType }) => tabType === (tab === studying ? Studying : New))

/** The learner's own subjects. */
export default function TabLearningSubject({ route: { params } }: ScreenProps<'TabLearningSubject'>) {
  const load = useLoad(() => VelmoraIc.getLearningAndSubject(), [])
  const subjects = useFailureText(load, 'Có lỗi xảy ra.')
  useReload('dashboard', subjects.reload)
  const search = useSearchMode('Nhập mã, tên môn học để tìm kiếm', { pause: 800, closesOnClear: true })
  const [front, setFront] = useState<number>(firstTab(params?.tabInit))
  useEffect(() => {
    if (search.text) setFront(all)
  }, [search.text])
  const swipe = usePageSwipe({
    page: front,
    onTurn: by => setFront(front + by),
    isFirst: front === studying,
    isLast: front === all,
  })
  const tabs = titles.map((title, key) => ({
    key,
    title,
    count: subjects.value && shareOf(subjects.value, key, search.text).length,
  }))
  const toBegin = {
    emptyText: 'Bạn chưa học bất kỳ môn nào.',
    emptyHint: 'Hãy bắt đầu ngay nhé!',
    emptyAction: <Button text="Bắt đầu học" onPress={() => setFront(suggested)} />,
  }
  return (
    <Screen title="Danh sách môn học" bar={search.bar} right={search.button}>
      <TabPages tabs={tabs} value={front} onChange={setFront} renderBar={bar => <TopTabs {...bar} isEven />}>
        {tab => (
          <Animated.View {...swipe.handlers} style={[styles.page, swipe.slide]}>
            <PagedList
              list={withRows(subjects, value => shareOf(value, tab, search.text))}
              keyOf={keyOfSubject}
              firstCount={4}
              emptyIcon="book_open"
              emptyText="Danh sách môn học đang trống"
              emptyHint={search.text ? 'Hãy thử từ khoá khác.' : 'Môn học dành cho bạn sẽ hiện ở đây.'}
              {...(tab === studying && toBegin)}
              renderItem={item => <MySubjectCard item={item} />}
            />
            {swipe.isHeld && <Animated.View style={StyleSheet.absoluteFill} />}
          </Animated.View>
        )}
      </TabPages>
    </Screen>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, userSelect: 'none' } })
