/*
 * Loads the course of the lesson screen and keeps track of which item is in sight. The seed made
 * from the parameters stands in until the first load has a value. Reload requests arrive under two
 * names, one that keeps the item and one that moves on, and leaving the screen asks other screens
 * to reload.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { returnTo } from '@/navigation/navigate'
import { boundActions } from '@/store'
import { askReload, useReload } from '../common/reload'
import { itemToContinue, loadCourse, seedOf } from './course'
import type { LessonParams } from './feature'

/** The course and the item in sight, which stays through reloads until the learner moves or completes it. */
export function useCourse(params: LessonParams) {
  const screen = useNavigation()
  const load = useLoad(
    () =>
      loadCourse(params, () => {
        // A screen that is no longer in front neither tells the message nor navigates.
        if (!screen.isFocused()) return
        ToastShow('error', 'Nội dung này đã bị xóa. Vui lòng kiểm tra lại.')
        returnTo('OverviewScreen')
      }),
    [],
  )
  const [seed] = useState(() => seedOf(params))
  const course = load.value ?? seed

  const openedForExam = params.from_my_exam || params.from_exam_management
  const asked = (openedForExam && params.exam_id) || params.lesson?.itemId
  const [at, setAt] = useState({ id: asked, goesOn: !asked })
  // The next item is chosen once the load has settled, so that it comes from fresh progress;
  // clearing goesOn in the same step keeps this update during rendering from repeating.
  if (at.goesOn && load.value && !load.isLoading) setAt({ id: itemToContinue(load.value)?.itemId, goesOn: false })
  const withId = (id?: string) => course?.lesson_list.find(({ itemId }) => itemId === id)
  // An id missing from the list falls back to the item to continue with.
  const lesson = course && (withId(at.id) ?? withId(itemToContinue(course)?.itemId))

  const goOn = () => {
    setAt(({ id }) => ({ id, goesOn: true }))
    return load.reload()
  }
  useReload('learningTurn', load.reload)
  useReload('hotNextLesson', goOn)

  useEffect(
    () =>
      screen.addListener('beforeRemove', () => {
        askReload('dashboard', 'subjectDetail', 'myExamList')
        if (params.learning_turn_id) askReload('subjectList')
        boundActions.lnd.passCertificateList(null)
      }),
    [screen],
  )

  return { load: { ...load, value: course }, lesson, goOn, show: (id: string) => setAt({ id, goesOn: false }) }
}
