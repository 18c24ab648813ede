/*
 * Shows one version of a subject, or its latest one, with the learner's result, the ratings given
 * and the turns in all versions. The screen loads the bundle and Version draws it, so the hooks in
 * Version work on data that is already there. Unlike the main detail screen it has no button to
 * start a turn and puts no question before a lesson: a press opens the player at once. Each
 * RatingLine asks for itself whether a rating has been given.
 */
import { useRef } from 'react'
import { useDidMount } from '@/core/load/useDidMount'
import { useLoad } from '@/core/load/useLoad'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { LecturerBySubject } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import type { LearningSubject } from '@/services/ic/learning/subject'
import { useAppState } from '@/store'
import { lessonsOf, mapListLesson } from '../common/lessonRules'
import { getRoleString } from '../common/rules'
import { versionMoreInfoArray } from '../common/tables'
import { hasFinished } from '../ratings/ratingRules'
import { ContentResult } from './ContentResult'
import { ContentSubject } from './ContentSubject'
import { GeneralInfo, openRatings } from './GeneralInfo'
import { LearningTurnLists } from './LearningTurnLists'
import { MoreInfo } from './MoreInfo'
import { OpenClasses } from './OpenClasses'
import { isClassTaught, standingOf } from './subjectRules'
import { type FoundSubject, useSubjectLoad } from './useSubjectLoad'

/** One version of a subject to look through, with the learner's turns in all of them. */
export default function SubjectDetailVersionScreen({ route: { params } }: ScreenProps<'SubjectDetailVersionScreen'>) {
  // Both spellings of the turn's id occur in the params; the camel-case one wins below.
  const { learningTurnId, learning_turn_id, subject_id: subjectId, isLatestVersion, from_dashboard } = params
  const load = useSubjectLoad(
    { turnId: learningTurnId || learning_turn_id, subjectId, pathUrl: isLatestVersion ? 'latest_version' : '' },
    from_dashboard,
  )
  return (
    <Screen
      title={isLatestVersion ? 'Phiên bản mới nhất' : 'Phiên bản môn học'}
      scrolls
      isWhite={!load.value}
      onRefresh={load.reload}
    >
      <LoadView load={load}>{bundle => <Version bundle={bundle} />}</LoadView>
    </Screen>
  )
}

/**
 * Keeps the last list of turns for as long as it stays mounted; a remount starts again from the
 * bundle.
 */
function Version({ bundle }: { bundle: FoundSubject }) {
  const { subject, learningTurnManager: turn } = bundle
  const me = useAppState(state => state.app.colleague?.zeniId)
  // A refused learner isn't offered any classes, and the lesson list is told of it as well.
  const approved = standingOf(subject, me) !== 'refused'
  // An answer without turns keeps those that were shown.
  const turns = useRef(bundle.allLearningBySubjects)
  // Written during render so that the menu below gets the new list in the same pass. If 3 turns
  // were shown and a reload brings an empty list, its length of 0 skips this line and the 3 stay.
  if (bundle.allLearningBySubjects?.length) turns.current = bundle.allLearningBySubjects
  // Without a turn or a classroom both are undefined, which leaves out the lecturer's rating line.
  const { id: classroomId, lecturerBySubject: teaching } = turn?.classroom ?? {}
  // A score of 4 reads '4.0' and a score of 0 reads '0.0'; '-' is kept for a missing one. The
  // rating lines need a finished result and a turn that wasn't taken outside. The lesson list goes
  // by the role in the bundle, while a pressed lesson opens with the class lecturer's role in
  // every case.
  return (
    <>
      <GeneralInfo
        item={subject}
        averageRate={subject.scoreRating?.toFixed(1) ?? '-'}
        onItemPress={() => openRatings(subject, !turn)}
      />
      {turn && (
        <ContentResult learningTurn={turn}>
          {hasFinished(turn.learningResult) && !turn.isOutside && (
            <>
              <RatingLine subject={subject} />
              {teaching?.lecturerId && <RatingLine subject={subject} teaching={teaching} classroomId={classroomId} />}
            </>
          )}
        </ContentResult>
      )}
      {!turn && approved && isClassTaught(subject) && <OpenClasses subject={subject} />}
      <MoreInfo entries={versionMoreInfoArray} bundle={{ ...bundle, allLearningBySubjects: turns.current }}>
        <LearningTurnLists data={turns.current} subjectId={subject.id} />
      </MoreInfo>
      <ContentSubject
        lessonList={mapListLesson(subject, turn, { approved, userRole: getRoleString(bundle.role) })}
        onItemPress={lesson =>
          open('LessonScreen', {
            lesson,
            subject,
            lesson_list: lessonsOf(subject),
            learning_turn: turn,
            subject_id: subject.id,
            role: ERoleString.class_lecturer,
            isFromMyLearningTurn: true,
          })
        }
      />
    </>
  )
}

/**
 * `classroomId` matters only along with `teaching`; for the subject's own rating it isn't used.
 */
type RatingLineProps = { subject: LearningSubject; teaching?: LecturerBySubject; classroomId?: string }

/** Whether the learner has rated the subject or, with `teaching`, its lecturer. */
function RatingLine({ subject, teaching, classroomId }: RatingLineProps) {
  // Without `teaching` the second argument is undefined, and the check concerns the subject alone.
  // The lecturer's id in the dependencies tells the two lines of one subject apart.
  const { value, reload } = useLoad(
    () => VelmoraIc.checkRating(subject.id, teaching && { lecturerId: teaching.lecturerId, classroomId }),
    [subject.id, teaching?.id],
  )
  // Bound to the subject object, not to its id, so a reload of the screen that brings a new object
  // counts as a change here.
  useDidMount(() => void reload(), [subject])
  // The text stays undefined until the check has answered, so an unanswered check doesn't read as
  // 'not rated'.
  return (
    <Fact
      icon="star_01"
      label={teaching ? 'Đánh giá giảng viên' : 'Đánh giá môn học'}
      text={value && (value.result ? 'Đã đánh giá' : 'Chưa đánh giá')}
      onPress={() =>
        teaching
          ? open('LecturerInfoScreen', { data: teaching, version: subject, class_id: classroomId })
          : openRatings(subject)
      }
    />
  )
}
