/*
 * Lists the exams of a class in one of two forms. A student sees the attempts opened for them,
 * with a sheet of details, and goes on to the lesson; anybody else sees the exams of the class,
 * can narrow them by subject, and goes on to the exam's own screen. Both forms share one load of
 * the class and one search field.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { type Load, useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { formatDate } from '@/core/time/formatTime'
import { PagedList } from '@/kit/lists/PagedList'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { Classroom } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { useAppState } from '@/store'
import { useReload } from '../../common/reload'
import { useSearchMode } from '../../common/useSearchMode'
import { FilterLine } from '../parts/FilterLine'
import { hasRole } from '../parts/roles'
import { everything, managedBy, subjectChoices } from '../parts/subjects'
import { dashed } from '../parts/texts'
import { useClass } from '../parts/useClass'
import { entriesIn, examOf } from './ownExam'
import { AttemptRows, ItemExam, ItemStudentLearningTurn } from './rows'

export default function ExamManagementScreen({ route }: ScreenProps<'ClassExamManagementScreen'>) {
  // The class from the route fills in until the load has a value, so title, role and subjects can
  // be worked out from the first render.
  const load = useClass(route.params.class_detail.id, route.params.class_detail)
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const classroom = managedBy(load.value ?? route.params.class_detail, zeniId)
  const search = useSearchMode('Nhập tên môn học để tìm')
  // The choice of all subjects is an ordinary item recognised by its id, which is how isFiltered
  // tells that no subject has been picked.
  const [subject, setSubject] = useState(everything)
  const subjects = subjectChoices(classroom)
  const isStudent = hasRole(classroom, ERoleString.student)
  const isFiltered = subject.id !== everything.id
  // Suspended exams go first. After that a search text replaces the subject filter instead of
  // adding to it: with subject A chosen, a search that matches subject B still finds the exams of
  // B. This fits the filter line being hidden while the search is open. Clearing the text brings
  // the chosen subject back into force.
  const exams = classroom.classroomExamManagements
    ?.filter(exam => !exam.isSuspension)
    .filter(exam =>
      search.text ? searchASCII(exam.subject?.name, search.text) : !isFiltered || exam.subject?.id === subject.id,
    )
  // The list receives a value only once the load has one, even though exams may already be known
  // from the route; undefined keeps the list in its loading or failed state, and a class without
  // exams becomes an empty list. The filter line is left out for a single subject, where it would
  // offer no choice.
  return (
    <Screen
      title="Kỳ thi"
      bar={search.bar}
      right={search.button}
      tools={
        !isStudent &&
        !search.isOpen &&
        subjects.length > 1 && (
          <FilterLine
            label="Môn học:"
            title="Môn học"
            items={[everything, ...subjects]}
            chosen={subject}
            onChoose={setSubject}
          />
        )
      }
    >
      {isStudent ? (
        <OwnExams load={load} search={search} />
      ) : (
        <PagedList
          list={{ ...load, value: load.value && (exams ?? []) }}
          header={search.hits(exams?.length ?? 0)}
          {...search.empty('Kỳ thi của các môn trong lớp sẽ hiện ở đây.', search.isOpen || isFiltered)}
          emptyIcon="clipboard_check"
          renderItem={exam => (
            <ItemExam
              item={exam}
              onItemPress={() =>
                open('ClassExamDetailScreen', {
                  exam_detail: exam,
                  class_id: classroom.id,
                  schedule_start_date: classroom.scheduleStartDate,
                  studentLists: classroom.classroomStudents,
                })
              }
            />
          )}
        />
      )}
    </Screen>
  )
}

/**
 * Both ids come from the attempt that was pressed, so this needs no state and can stand outside
 * the component.
 */
const onItemExamPress = ({ learningTurnId, contentItemExamId }: LearningTurnExam) =>
  open('LessonScreen', { learning_turn_id: learningTurnId, from_exam_management: true, exam_id: contentItemExamId })

function OwnExams({ load, search }: { load: Load<Classroom>; search: ReturnType<typeof useSearchMode> }) {
  // The attempt whose details are open; undefined closes the sheet.
  const [inFocus, setInFocus] = useState<LearningTurnExam>()
  const classroom = load.value
  const mine = useLoad(() => VelmoraIc.getMyExamLists(null), [])
  // Refreshes the attempts only; the class belongs to the load handed in by the parent.
  useReload('dashboard', mine.reload)
  // Stays undefined until the class and the attempts are both there, so a half-loaded page doesn't
  // look like an empty one. An answer without data counts as no attempts.
  const own = classroom && mine.value && entriesIn(classroom, mine.value.data ?? [])
  const entries = own?.filter(entry => searchASCII(examOf(classroom, entry).subject?.name, search.text))
  // Runs on each render, with the sheet closed as well, so examOf has to return an object for
  // undefined too.
  const { startDateTime, endDateTime, exam } = examOf(classroom, inFocus)
  // The list follows the state of the class load until there is a class, then that of the
  // attempts, so a failure and its reload belong to the request that is still needed. The score in
  // the sheet is averagePoint, whereas the exam's own screen shows sumPoint.
  return (
    <>
      <PagedList
        list={{ ...(classroom ? mine : load), value: entries }}
        header={search.hits(entries?.length ?? 0)}
        {...search.empty('Kỳ thi mà giảng viên mở cho bạn sẽ hiện ở đây.')}
        emptyIcon="clipboard_check"
        renderItem={entry => (
          <ItemStudentLearningTurn
            item={entry}
            examInfo={examOf(classroom, entry)}
            onItemPress={() => onItemExamPress(entry)}
            corner={
              <BarButton
                icon="info_circle"
                aria-label="Thông tin bài thi"
                color={colors.blue}
                onPress={() => setInFocus(entry)}
              />
            }
          />
        )}
      />
      <Sheet isOpen={!!inFocus} onClose={() => setInFocus(undefined)} title={exam?.name ?? 'Thông tin bài thi'}>
        <View style={{ paddingHorizontal: 16 }}>
          <Fact icon="calendar" label="Ngày thi" text={formatDate(startDateTime, 'DD/MM/YYYY')} />
          <Fact
            icon="clock"
            label="Giờ thi"
            text={dashed(formatDate(startDateTime, 'HH:mm'), formatDate(endDateTime, 'HH:mm'))}
          />
          {inFocus && <AttemptRows entry={inFocus} score={inFocus.averagePoint} />}
        </View>
      </Sheet>
    </>
  )
}
