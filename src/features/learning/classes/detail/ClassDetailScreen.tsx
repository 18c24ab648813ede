/*
 * Shows one class and lets a person register for it or mark attendance. The class and the
 * permission to register are loaded together, and the footer follows from both: an open session
 * puts the attendance button there, otherwise a permitted person gets the registration button.
 * Much of this depends on the hour, so a timer renders the page again and the rules are judged
 * afresh. After a registration attempt tellScreens asks the screens that show this class to
 * reload, whether it was saved or not.
 */
import { useEffect, useRef, useState } from 'react'
import { allOf, dataIfAny, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { useListedState } from '@/record/page/useListedState'
import { VelmoraIc } from '@/services/ic'
import type { ClassroomSchedule } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import { useAppState } from '@/store'
import { listedOf } from '../../common/classRules'
import { askReload, useReload } from '../../common/reload'
import { Bold } from '../parts/Bold'
import { isInCharge, isLearner } from '../parts/roles'
import { AttendanceSheet } from './AttendanceSheet'
import { InfoSubject, Registration, Schedule, Section, Summary } from './blocks'
import { CancelClass } from './CancelClass'
import { ManagerPanel } from './ManagerPanel'
import { currentSession, isAlive, isBeforeDeadline, isFull } from './rules'

export default function ClassDetailScreen({ route }: ScreenProps<'ClassDetailScreen'>) {
  const { class_id, quick_action, listed } = route.params
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  // The last known permission. It is a ref because it must outlive a reload and needs no render of
  // its own. It starts as false, so the registration button stays hidden until a request has said
  // otherwise.
  const permitted = useRef(false)
  const getClassDetailById = () =>
    allOf({
      classroom: VelmoraIc.getClassDetail(class_id),
      // When this one fails, what was known stays.
      isPermitted: dataIfAny(VelmoraIc.getClassRegisterPermission(class_id)).then(permission => {
        // With ?? an answered false replaces an earlier true; only a missing answer falls back to
        // the old value.
        permitted.current = permission?.result ?? permitted.current
        return { data: permitted.current }
      }),
    })
  const load = useLoad(getClassDetailById, [class_id])
  useReload('dashboard', load.reload)
  useReload('managerRedirect', load.reload)
  const { classroom, isPermitted } = load.value ?? {}
  // 'dashboard' is also a name under which this page registers its own reload.
  const tellScreens = () => askReload('dashboard', 'subjectDetail', 'subjectList')
  useListedState(listed, classroom && listedOf(classroom), tellScreens)

  // Attendance opens while people wait on this page.
  const [, setNow] = useState(0)
  // The stored time is never read. Setting it renders the page, and currentSession and
  // isBeforeDeadline then take a new Date.now(). For a session at 9:00 attendance opens at 8:45,
  // and the button appears within about ten seconds of that instead of waiting for some other
  // render.
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 10_000)
    return () => clearInterval(timer)
  }, [])
  // Set by the attendance sheet and never set back, so the footer offers no session again while
  // this screen stays mounted.
  const [isTimeOver, setIsTimeOver] = useState(false)
  const [attending, setAttending] = useState<ClassroomSchedule>()
  const isInClass = !!classroom && isLearner(classroom, zeniId)
  const session = isInClass && !isTimeOver ? currentSession(classroom) : undefined
  // Depends only on whether there is a class, so the quick action opens the sheet when the class
  // arrives. With session as a dependency, a later tick or reload could open it again after
  // somebody has closed it.
  useEffect(() => {
    if (quick_action === 'attendance') setAttending(session)
  }, [!classroom])

  const [isRegistering, setIsRegistering] = useState(false)
  // The sheet closes because the page behind it may be out of date, for example when the last seat
  // has just gone.
  const lookAgain = () => {
    setIsRegistering(false)
    tellScreens()
  }
  const onSubmitRegisterClass = useAction(VelmoraIc.registerClass, {
    success: 'Đăng ký lớp học thành công',
    failure: failureTexts.usual,
    onSaved: tellScreens,
    onRefusedOrLost: lookAgain,
  })

  // Without permission the registration button is absent; with it the button is shown but disabled
  // for somebody already in the class, for a full class (30 registered of 30 seats) and after the
  // deadline. The classroom inside LoadView is the loaded one and hides the outer variable, which
  // may still be undefined.
  return (
    <Screen
      title="Chi tiết lớp học"
      scrolls
      isWhite={!classroom && !!load.failure}
      onRefresh={load.reload}
      right={
        classroom && (
          <>
            {isBeforeDeadline(classroom) && <ManagerPanel classroom={classroom} />}
            {isInCharge(classroom) && isAlive(classroom) && <CancelClass classroom={classroom} />}
          </>
        )
      }
      footer={
        session ? (
          <Button text={`Điểm danh tiết ${session.ordering ?? ''}`} onPress={() => setAttending(session)} />
        ) : (
          classroom &&
          isPermitted && (
            <Button
              text="Đăng ký ngay"
              disabled={isInClass || isFull(classroom) || !isBeforeDeadline(classroom)}
              onPress={() => setIsRegistering(true)}
            />
          )
        )
      }
    >
      <LoadView load={load}>
        {({ classroom }) => (
          <>
            <Summary data={classroom} />
            <InfoSubject data={classroom} />
            <Section classDetail={classroom} />
            <Schedule classDetail={classroom} />
            {isPermitted && !!classroom.role && !classroom.role.includes(ERoleString.lecturer) && (
              <Registration data={classroom} />
            )}
            <AttendanceSheet
              classroom={classroom}
              // A refusal may have shown that the class has been cancelled.
              session={classroom.status ? undefined : attending}
              onClose={() => setAttending(undefined)}
              onTimeOver={() => setIsTimeOver(true)}
            />
            <ConfirmSheet
              isOpen={isRegistering}
              onClose={() => setIsRegistering(false)}
              title="Đăng ký lớp học"
              text={
                <>
                  Bạn xác nhận đăng ký lớp học <Bold text={classroom.name} />?
                </>
              }
              confirmText="Đăng ký lớp học"
              cancelText="Đóng"
              onConfirm={() => onSubmitRegisterClass(classroom.id)}
            />
          </>
        )}
      </LoadView>
    </Screen>
  )
}
