/*
 * Shows a subject together with the learner's turn in it, and leads on to starting, continuing or
 * repeating it. One load gives the bundle from which the learner's standing, the attention (banner
 * and footer button) and the lesson list are worked out anew on each render. Presses on a lesson,
 * on the footer or on the banner either open the player or set `guard`, which brings up a sheet;
 * its confirmation runs `start`. A new turn created while another exists replaces it on this
 * screen through `relearnId`, whereas a first turn opens the player.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useReducer, useRef, useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { dataOf, failureText } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useDidMount } from '@/core/load/useDidMount'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { EClassStudentLearningTurn, ELearningResult, EListType, ERoleString } from '@/services/ic/learning/codes'
import type { LearningSubject, SubjectContentItem } from '@/services/ic/learning/subject'
import { useAppState } from '@/store'
import { lessonsOf, mapListLesson } from '../common/lessonRules'
import { askReload } from '../common/reload'
import { calculateAverageRate, getRoleString } from '../common/rules'
import { withSubject } from '../ratings/ratingRules'
import { useTurnRating } from '../ratings/useTurnRating'
import { AttentionBanner } from './AttentionBanner'
import { ContentResult } from './ContentResult'
import { ContentSubject } from './ContentSubject'
import { GeneralInfo, openRatings } from './GeneralInfo'
import type { Guard } from './GuardSheets'
import { MoreInfo } from './MoreInfo'
import { OpenClasses } from './OpenClasses'
import { isClassTaught, menuOf, offeredAttention, standingOf } from './subjectRules'
import { useSubjectLoad } from './useSubjectLoad'

/**
 * Rendered only after `guard` has first been set, so the sheets aren't needed for the first view
 * of the screen.
 */
const GuardSheets = lazily(() => import('./GuardSheets'))

export default function SubjectDetailScreen({ route: { params = {} } }: ScreenProps<'SubjectDetailScreen'>) {
  const navigation = useNavigation()
  const me = useAppState(state => state.app.colleague?.zeniId)
  // Set when this screen moves to another turn, be it newly created or a later one that exists
  // already.
  const [relearnId, setRelearnId] = useState<string>()
  // The first id that isn't empty wins. With relearnId 'b' and 'a' in the route, 'b' is loaded;
  // the route's own params stay as they were.
  const turnId = relearnId || params.learningTurnId || params.learning_turn_id
  const load = useSubjectLoad({ turnId, subjectId: params.subject_id, checksExpiry: true }, params.from_dashboard)
  const bundle = load.value
  const { subject, learningTurnManager: turn } = bundle ?? {}
  // Whoever has a turn is a student, also where the service names no role: nothing of a class is locked to them.
  const role = getRoleString(bundle?.role || (turn && ERoleString.student))
  // Undefined until the subject is there, and `attention` with it, hence the optional chaining
  // further down.
  const standing = subject && standingOf(subject, me)
  // Also true while nothing has loaded, so it means something only once there is a bundle.
  const approved = standing !== 'refused'
  const attention = subject && standing && offeredAttention(subject, turn, standing, bundle?.allLearningBySubjects)
  // Who has failed in one class learns again in another.
  const mayRegister = !turn || (turn.learningResult === ELearningResult.fail && attention?.kind === 'none')
  const isFinished = turn?.status === EClassStudentLearningTurn.finish

  const rating = useTurnRating({ isOneByOne: true, onCheckFailed: () => ToastShow('error', 'Có lỗi xảy ra.') })
  // Tied to the bundle, so a reload checks again but a mere render, such as the tick below,
  // doesn't.
  useEffect(() => {
    // Under the player it keeps quiet: that asks by itself.
    if (turnId && isFinished && navigation.isFocused()) rating.check(withSubject(turn, subject))
  }, [bundle])

  // The count is never read; raising it only forces a render.
  const [, tick] = useReducer(count => count + 1, 0)
  useEffect(() => {
    // While the learner has to wait, a render every 5 seconds works out the attention afresh. As
    // soon as its kind is no longer 'wait', or the screen unmounts, the cleanup stops the timer.
    if (attention?.kind !== 'wait') return
    const timer = setInterval(tick, 5000)
    return () => clearInterval(timer)
  }, [attention?.kind])

  /** `lesson`: the row whose press led to the question. Undefined until a sheet has been asked for. */
  const [guard, setGuard] = useState<{ shown: Guard | null; lesson?: SubjectContentItem }>()
  const openTurn = (id?: string) => open('LessonScreen', { learning_turn_id: id, subject_id: subject?.id })
  // The turn can be handed in because `start` calls this right after creating one, when `turn`
  // still holds the value from before.
  const openLesson = (lesson: SubjectContentItem, learning_turn = turn) =>
    open('LessonScreen', {
      lesson,
      subject,
      lesson_list: lessonsOf(subject),
      learning_turn,
      subject_id: subject?.id,
      role,
    })
  // A completed lesson opens even when locked. An unlocked one opens with a turn, or without one
  // if the route's status is 0. Otherwise a class-taught subject without a turn gives only a
  // toast, and what remains gets a sheet. For example, a locked, uncompleted lesson leads to
  // 'locked' when there is a turn, and an unlocked one without a turn leads to 'start' if the
  // subject isn't taught by class.
  const pressLesson = (lesson: SubjectContentItem) => {
    if (lesson.isComplete || (!lesson.isLock && (turn || params.status === 0))) openLesson(lesson)
    else if (!turn && subject && isClassTaught(subject))
      ToastShow('info', 'Môn này được dạy theo lớp. Bạn hãy đăng ký một lớp để học.')
    else setGuard({ shown: lesson.isLock ? 'locked' : 'start', lesson })
  }
  // Run from the sheet's confirmation, so `guard` still tells whether a lesson's press led here.
  const start = useAction(
    async (subjectId: string) => dataOf(await VelmoraIc.postLearningTurn({ subjectId })).learningTurnManager,
    {
      success: turn ? 'Tạo lượt học mới thành công' : undefined,
      onFailed: caught =>
        ToastShow('error', failureText(caught, guard?.lesson ? undefined : 'Có lỗi xảy ra. Vui lòng thử lại')),
      onRefusedOrLost: load.reload,
      onSaved: () => askReload('dashboard', 'subjectDetail'),
      onDone: started => {
        // Hides the sheet but leaves GuardSheets mounted. The lines below can still read the
        // lesson, since `guard` in this closure is the value from before the call.
        setGuard({ shown: null })
        // A turn already existed, so this is a repeat: stay here and show the new turn. A first
        // turn goes straight to the player, at the pressed lesson if there was one.
        if (turn) setRelearnId(started.id)
        else if (guard?.lesson) openLesson(guard.lesson, started)
        else openTurn(started.id)
      },
    },
  )
  // Shared by the footer button, the banner and the dashboard's quick action. Kinds not named
  // here, such as 'wait' and 'none', do nothing.
  const goOn = () => {
    const kind = attention?.kind
    if (kind === 'start' || kind === 'relearn') setGuard({ shown: kind })
    if (kind === 'continue') openTurn(turn?.id)
    if (kind === 'later') setRelearnId(attention?.turnId)
    if (kind === 'requirement' && subject) open('SubjectRequirement', { title: 'Điều kiện tham gia', data: subject })
  }

  // The dashboard's quick action goes on at once, as the screen's own button would.
  const isQuick = useRef(params.from_dashboard && params.type === EListType.recommendation)
  // Waits for the first bundle, because `goOn` depends on the attention worked out from it.
  useEffect(() => {
    if (!bundle || !isQuick.current) return
    // Cleared before acting, so that a later reload with its new bundle doesn't go on a second
    // time. A refused learner uses up the quick action too.
    isQuick.current = false
    if (approved) goOn()
  }, [bundle])

  // The footer leaves out 'relearn' because the banner is given `goOn` for that case.
  return (
    <Screen
      title="Chi tiết môn học"
      scrolls
      isWhite={!bundle}
      onRefresh={load.reload}
      footer={!!attention?.button && attention.kind !== 'relearn' && <Button text={attention.button} onPress={goOn} />}
    >
      <LoadView load={load}>
        {bundle => (
          <>
            {attention && <AttentionBanner attention={attention} onRelearn={goOn} />}
            <RatedInfo subject={bundle.subject} hasTurn={!!turn} />
            {turn && (
              <ContentResult learningTurn={turn}>
                {isFinished && !turn.isOutside && (
                  <Button
                    text="Viết đánh giá"
                    hierarchy="secondary-gray"
                    size="40"
                    onPress={() => rating.offer(withSubject(turn, subject), () => openRatings(bundle.subject))}
                  />
                )}
              </ContentResult>
            )}
            {mayRegister && approved && isClassTaught(bundle.subject) && <OpenClasses subject={bundle.subject} />}
            <ContentSubject
              hasLocks
              lessonList={mapListLesson(subject, turn, { approved, userRole: role })}
              onItemPress={pressLesson}
            />
            <MoreInfo entries={menuOf(bundle.subject, turn)} bundle={bundle} courseList={params.course_list} />
          </>
        )}
      </LoadView>
      {guard && (
        <GuardSheets
          shown={guard.shown}
          onClose={() => setGuard({ shown: null })}
          onStart={() => start(subject?.id ?? '')}
        />
      )}
      {rating.sheet}
    </Screen>
  )
}

/**
 * Takes a loaded subject, so its request has an id from the start. The average reads '-' until the
 * ratings have come.
 */
function RatedInfo({ subject, hasTurn }: { subject: LearningSubject; hasTurn: boolean }) {
  const { value, reload } = useLoad(() => VelmoraIc.getSubjectRating({ subjectId: subject.id }), [subject.id])
  useDidMount(() => void reload(), [subject])
  return (
    <GeneralInfo
      item={subject}
      averageRate={value ? calculateAverageRate(value.rating) : '-'}
      onItemPress={() => openRatings(subject, !hasTurn)}
    />
  )
}
