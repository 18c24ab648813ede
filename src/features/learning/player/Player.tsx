import { useState } from 'react'
import { Animated, StyleSheet, Vibration } from 'react-native'
import { useAction } from '@/core/load/useAction'
import type { Load } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { VelmoraIc } from '@/services/ic'
import { EExamStatus } from '@/services/ic/learning/codes'
import { askReload } from '../common/reload'
import { useShake } from '../exam/useShake'
import { Aftermath } from './Aftermath'
import { LessonContent } from './content/LessonContent'
import type { Course } from './course'
import type { LessonParams } from './feature'
import { ConfirmStep, ExercisePassed, LockedNotice, ModelConfirmRetest, SwitchNotice } from './Notices'
import { Arrows, MainButtons } from './PlayerFooter'
import { ExamPanel } from './panel/ExamPanel'
import { isInClass, standingOf } from './standing'
import { useExam } from './useExam'
import type { Place } from './useStanding'

type PlayerProps = {
  place: Place
  params: LessonParams
  load: Load<Course>
  /** Loads, and moves to the item to continue with. */
  goOn: () => Promise<void>
  show: (itemId: string) => void
}
type Notice = 'confirm' | 'switch' | 'locked' | 'exercise' | 'retest'

export function Player({ place, params, load, goOn, show }: PlayerProps) {
  const { course, lesson } = place
  const { turn, attempt, is_exam, completed, hasExercise, passedExercise } = standingOf(course, lesson, Date.now())
  const isViewOnly = !!params.isFromMyLearningTurn
  const isBrowsing = isViewOnly || !!turn.isOutside
  const [notice, setNotice] = useState<Notice>()
  const sheet = (name: Notice) => ({ isOpen: notice === name, onClose: () => setNotice(undefined) })
  const { anim, shake } = useShake()
  const exam = useExam(place, params, load)

  const complete = useAction(
    () => VelmoraIc.completeLesson({ contentItemId: lesson.lesson?.id ?? lesson.itemId, id: turn.id }),
    {
      onSaved: () => askReload('subjectDetail', 'dashboard'),
      onRefusedOrLost: load.reload,
      onDone: goOn,
    },
  )

  function onHandlePress() {
    if (attempt?.status === EExamStatus.taking) exam.resume()
    else if (completed) exam.view()
    else setNotice('confirm')
  }

  async function onSubmit() {
    if (is_exam) return exam.start()
    if (hasExercise) exam.openSheet()
    else await complete()
    setNotice(undefined)
  }

  const index = course.lesson_list.indexOf(lesson)
  function onNavigateLesson(step: 1 | -1) {
    const target = course.lesson_list[index + step]
    if (target?.isLock && !isBrowsing) return setNotice('locked')
    setNotice(undefined)
    if (target) show(target.itemId)
  }
  function onHandleNextOrPrev(step: 1 | -1) {
    if (step < 0 || isBrowsing || completed || is_exam || isInClass(turn)) return onNavigateLesson(step)
    shake()
    Vibration.vibrate()
    setNotice('switch')
  }

  return (
    <Screen
      title={lesson.name}
      isWhite={!is_exam}
      scrolls={is_exam}
      onRefresh={load.reload}
      right={
        passedExercise && <BarButton icon="award" aria-label="Kết quả bài tập" onPress={() => setNotice('exercise')} />
      }
      footer={
        <>
          <Arrows isFirst={index === 0} isLast={index === course.lesson_list.length - 1} onPress={onHandleNextOrPrev} />
          <Animated.View style={[styles.buttons, { transform: [{ translateX: anim.current }] }]}>
            {!isBrowsing && (
              <MainButtons
                place={place}
                isBusy={load.isLoading || exam.isBusy || complete.isBusy}
                onPress={onHandlePress}
                onRetest={() => setNotice('retest')}
              />
            )}
          </Animated.View>
        </>
      }
    >
      <LoadView load={load}>
        {() =>
          is_exam ? (
            <ExamPanel place={place} isStill={isViewOnly} />
          ) : (
            <LessonContent key={lesson.itemId} lesson={lesson.lesson} description={lesson.description} />
          )
        }
      </LoadView>
      <ConfirmStep {...sheet('confirm')} lesson={lesson} onConfirm={onSubmit} />
      <SwitchNotice
        {...sheet('switch')}
        place={place}
        onSwitch={() => onNavigateLesson(1)}
        onFinish={hasExercise ? onSubmit : () => setNotice('confirm')}
      />
      <LockedNotice {...sheet('locked')} />
      <ExercisePassed {...sheet('exercise')} result={passedExercise} />
      <ModelConfirmRetest
        isShow={notice === 'retest'}
        handleClose={() => setNotice(undefined)}
        handleConfirm={exam.retest}
      />
      {!isViewOnly && <Aftermath place={place} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ buttons: { flex: 1, flexDirection: 'row', gap: 8 } })
