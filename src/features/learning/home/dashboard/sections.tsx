/*
 * Turns a loaded dashboard into the rows of the home list, each with an id and a finished
 * `CardSection`. `sectionsOf` sets the order, the titles and what a press does for each role;
 * `section` drops whatever has no entries. The cards themselves are made later, when `CardSection`
 * calls `renderCard` with an entry and a width.
 */
import type { ComponentProps } from 'react'
import { open } from '@/navigation/navigate'
import { EListType, ELNDAndSubjectTabType, ERoleString, type LearningRole } from '@/services/ic/learning/codes'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { ItemSchedule } from '../../common/ItemSchedule'
import { CardSection } from '../items/CardSection'
import { ItemCertificate } from '../items/ItemCertificate'
import { ItemClass } from '../items/ItemClass'
import { ItemMyExam } from '../items/ItemMyExam'
import { ItemSubject } from '../items/ItemSubject'
import { openCertificate, openClass, openExam, openLessons } from '../openEntry'
import { isUnderWay } from '../rules'
import type { Dashboard } from './loadDashboard'

const openDetail = ({ id }: SubjectEntry) => open('SubjectDetailScreen', { subject_id: id })

/**
 * A subject under way goes straight to its lessons. Any other opens its detail page as a
 * recommendation, with the turn's id passed along if it has one.
 */
const onQuickAction = (subject: SubjectEntry) =>
  isUnderWay(subject)
    ? openLessons(subject)
    : open('SubjectDetailScreen', {
        type: EListType.recommendation,
        subject_id: subject.id,
        from_dashboard: true,
        learning_turn_id: subject.learningTurnId,
      })

/**
 * The template type expands to three names, such as `AllListCourseScreen`.
 */
type FullList = 'TabLearningSubject' | 'MyExamLists' | `AllList${'Course' | 'Class' | 'Certificate'}Screen`
/**
 * Taking the types from `CardSection` for this `Entry` ties the card's item to the list given to
 * `section`.
 */
type Rest<Entry> = Pick<ComponentProps<typeof CardSection<Entry>>, 'renderCard' | 'onSeeMore'>

/** A label that stands `counted` has the number of entries after it. */
function section<Entry>(
  id: string,
  label: string,
  entries: Entry[] | null | undefined,
  rest: Rest<Entry>,
  counted = true,
) {
  // Missing, null and empty lists all end here. An empty array vanishes when `sectionsOf` spreads
  // it, so callers need no condition.
  if (!entries?.length) return []
  // Three exams give "Kỳ thi của tôi (3)". The number counts the entries loaded here.
  const title = counted ? `${label} (${entries.length})` : label
  return [{ id, view: <CardSection title={title} entries={entries} {...rest} /> }]
}

/** Those that have entries, from top to bottom. */
export function sectionsOf(dashboard: Dashboard, role: LearningRole) {
  const isLecturer = role === ERoleString.lecturer
  // Calling this opens nothing: it returns the press handler, with the role, the title and the tab
  // already bound. The tab is 0 unless one is given.
  const seeAll =
    (route: FullList, title: string, tabInit = 0) =>
    () =>
      open(route, { role, title, tabInit })
  // Shared by the current and the suggested subjects, so a card behaves alike in both.
  const subjectCard = (item: SubjectEntry, width: number) => (
    <ItemSubject
      {...{ item, width }}
      isTaught={isLecturer}
      onItemPress={openDetail}
      // Who teaches a subject isn't asked to learn it.
      onQuickAction={isLecturer ? openDetail : onQuickAction}
    />
  )
  // The order here is the order on screen. The ids serve as row keys in the list and must stay
  // distinct.
  return [
    ...section('schedule_list', isLecturer ? 'Lịch dạy sắp tới' : 'Lịch học sắp tới', dashboard.scheduleList, {
      // This section passes no `onSeeMore`, so its title stands without a link to a full list.
      renderCard: (item, width) => (
        <ItemSchedule
          {...{ item, width }}
          shortItem
          onItemPress={data => open('ScheduleDetailScreen', { data, role })}
        />
      ),
    }),
    ...section('exam_list', 'Kỳ thi của tôi', dashboard.examList, {
      renderCard: (item, width) => <ItemMyExam {...{ item, width }} onItemPress={openExam} />,
      onSeeMore: seeAll('MyExamLists', 'Kỳ thi của tôi'),
    }),
    ...section('class_list', isLecturer ? 'Lớp đang dạy' : 'Lớp đang mở', dashboard.classList, {
      renderCard: (item, width) => <ItemClass {...{ item, width }} onItemPress={openClass} />,
      onSeeMore: seeAll('AllListClassScreen', isLecturer ? 'Lớp đang dạy' : 'Lớp học của tôi'),
    }),
    ...section('course_list', isLecturer ? 'Môn phụ trách giảng dạy' : 'Môn đang học', dashboard.subjectList, {
      renderCard: subjectCard,
      onSeeMore: isLecturer
        ? seeAll('AllListCourseScreen', 'Môn phụ trách giảng dạy')
        : seeAll('TabLearningSubject', 'Môn học của tôi'),
    }),
    ...section(
      'course_list_suggest',
      'Môn học gợi ý',
      dashboard.listSubjectSuggest,
      {
        renderCard: subjectCard,
        onSeeMore: seeAll('TabLearningSubject', 'Môn học của tôi', ELNDAndSubjectTabType.New),
      },
      false,
    ),
    ...section(
      'certificate_list',
      'Chứng nhận đã đạt và gợi ý',
      dashboard.certificates,
      {
        renderCard: (item, width) => <ItemCertificate {...{ item, width }} onItemPress={openCertificate} />,
        onSeeMore: seeAll('AllListCertificateScreen', 'Chứng nhận của tôi'),
      },
      false,
    ),
  ]
}
