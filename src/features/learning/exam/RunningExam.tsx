import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useReturn } from '@/core/device/screen/useReturn'
import { failureText, failureTexts, isRefused } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useDidMount } from '@/core/load/useDidMount'
import { ToastShow } from '@/core/messages/toast'
import { pause } from '@/core/time/pause'
import { Screen } from '@/kit/page/Screen'
import { finish } from '@/navigation/navigate'
import { EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import { type ExamOutcome, isDecided } from '@/services/ic/learning/exam'
import { boundActions } from '@/store'
import { askReload } from '../common/reload'
import { answerSheet } from './answerSheet'
import { ExamFooter } from './ExamFooter'
import type { ExamParams } from './feature'
import { LeaveConfirmation, MissingWarning, notSavedText, SheetPanel, TimeOverNotice, Warning } from './panels'
import { ListAnswer } from './questions/ListAnswer'
import { ListQuestion } from './questions/ListQuestion'
import { Deleted, isOtherAttempt, type Sitting, saveAnswer, showFailure, submitExam } from './sitting'
import { useAnswers } from './useAnswers'

/** So far two readings of the service's clock may lie apart: it may count whole seconds. */
const CLOCK_ERROR = 2000

function tellPlayer(outcome?: ExamOutcome) {
  // While essays are unread nobody has passed or failed.
  if (isDecided(outcome)) boundActions.lnd.passingCongratulation(outcome)
  if (outcome) boundActions.lnd.passCertificateList(outcome.certificates ?? null)
  askReload('learningTurn')
}

type RunningExamProps = { params: ExamParams; sitting: Sitting; onRefused: () => unknown }

export function RunningExam({ params, sitting, onRefused }: RunningExamProps) {
  const { exam, attempt, items } = sitting
  const [clock, setClock] = useState(sitting.clock)
  const navigation = useNavigation()
  // Over a screen that a notification has opened meanwhile, the notice could not be closed.
  const isInFront = useIsFocused()
  /** It may have ended on another device. Once the time is over, the sheet sees to the end by itself. */
  const lookAgain = () => clock?.timeLeft() !== 0 && onRefused()
  useReturn(lookAgain)
  const { sheet, answers, total, missing, answered, unsaved, goTo, showMissing, list } = useAnswers(items, () =>
    answerSheet(attempt?.results, {
      save: entry => saveAnswer(params, entry),
      keep: sitting.keepUnsaved,
      kept: sitting.unsaved,
      onFailed({ questionType }, caught) {
        ToastShow('error', failureText(caught, failureTexts.usual))
        const isList = questionType === Kind.MultiChoice || questionType === Kind.PairQuestion
        if (caught instanceof Deleted && !isList && navigation.isFocused()) showFailure(caught)
        else if (isRefused(caught)) lookAgain()
      },
    }),
  )
  useDidMount(() => sheet.takeIn(attempt?.results, sitting.readAt), [sitting])
  const [panel, setPanel] = useState<'sheet' | 'missing' | 'unsaved'>()
  const close = () => setPanel(undefined)
  const [time, setTime] = useState<'running' | 'over' | 'told'>('running')
  const outcome = useRef<ExamOutcome>(undefined)

  /** The service would take what is left of this attempt for answers of the one that goes on elsewhere. */
  const saveAll = async () => {
    const isLeft = sheet.read().unsaved.size > 0
    // On a bad line the answers don't wait for this: once the time is over, the service soon takes none any more.
    const isOld = isLeft && (await Promise.race([isOtherAttempt(params, attempt).catch(() => false), pause(1000)]))
    return isOld ? [] : sheet.saveAll()
  }
  /** It carries no answers, so it goes after their saves. Without one of them it goes only `anyway`. */
  const submit = useAction(
    async (anyway: boolean) => {
      const isHeldBack = (await saveAll()).length > 0 && !anyway
      if (!isHeldBack) outcome.current = await submitExam(params, attempt)
      return { isHeldBack }
    },
    { onFailed: showFailure, onRefused },
  )
  function leave() {
    tellPlayer(outcome.current)
    if (navigation.isFocused()) finish()
  }
  async function handIn(anyway: boolean) {
    if (!(await submit(anyway))) return
    if (outcome.current) leave()
    else setPanel('unsaved')
  }

  /** For good, so a device whose clock was set forward must not decide it. */
  async function endTime() {
    // Not after the clock has answered: the exam of a class closes by itself.
    saveAll()
    const read = await clock?.readAgain()
    if (read && read.timeLeft() > CLOCK_ERROR) {
      setClock(read)
      setTime('running')
      return
    }
    // A press in the last moment may have handed it in meanwhile.
    if (!outcome.current) await submit(true)
    setTime('told')
  }
  // In an effect, because an open editor first gives up its text.
  useEffect(() => {
    if (time === 'over') endTime()
  }, [time])

  const isRunning = time === 'running'
  const { isBusy } = submit
  const shown = isRunning ? panel : undefined
  return (
    <Screen
      title={exam.name}
      backIcon="x_close"
      footer={
        <ExamFooter
          answered={answered}
          total={total}
          clock={clock}
          isBusy={isBusy || time === 'over'}
          onTimeOver={() => setTime('over')}
          onOpen={() => setPanel('sheet')}
        />
      }
    >
      <ListQuestion {...list} lessonType={params.lesson.type} isLocked={!isRunning || isBusy} />
      <SheetPanel
        isOpen={shown === 'sheet'}
        name={exam.name}
        total={total}
        unsaved={unsaved}
        isBusy={isBusy}
        onClose={close}
        onSubmit={() => (missing ? setPanel('missing') : handIn(false))}
      >
        <ListAnswer
          data={items}
          answersSelected={answers}
          unsaved={list.unsaved}
          onAnswerPress={order => {
            close()
            goTo(order)
          }}
        />
      </SheetPanel>
      <MissingWarning
        isOpen={shown === 'missing'}
        missing={missing}
        isBusy={isBusy}
        onClose={close}
        onReview={showMissing}
        onSubmit={() => handIn(false)}
      />
      <Warning
        isOpen={shown === 'unsaved'}
        title="Có câu chưa được lưu"
        text={`${notSavedText(unsaved)} Nếu nộp bây giờ, câu trả lời đó có thể không được tính.`}
        isBusy={isBusy}
        onClose={close}
        onReview={() => goTo(unsaved[0]?.order)}
        onSubmit={() => handIn(true)}
      />
      <TimeOverNotice
        isOpen={time === 'told' && isInFront}
        answered={answered}
        total={total}
        unsaved={unsaved}
        isBusy={isBusy}
        onDone={async () => {
          if (isBusy) return
          // Should it fail again, the service hands the exam in by itself.
          if (!outcome.current) await submit(true)
          leave()
        }}
      />
      <LeaveConfirmation
        when={isRunning}
        title="Rời khỏi bài thi?"
        text={`${notSavedText(unsaved)} ${clock ? 'Thời gian làm bài vẫn tiếp tục được tính sau khi bạn rời khỏi.' : 'Bạn có thể quay lại làm tiếp.'}`.trim()}
        confirmText="Rời khỏi"
        isBusy={isBusy}
        mayLeave={async () => {
          // Nobody leaves without having read which answers stay behind.
          const isTold = (await saveAll()).every(({ id }) => list.unsaved.has(id))
          if (isTold) tellPlayer()
          return isTold
        }}
      />
    </Screen>
  )
}
