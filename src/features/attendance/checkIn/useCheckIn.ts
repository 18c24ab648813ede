import { useEffect, useMemo, useRef, useState } from 'react'
import { isInSight } from '@/core/device/screen/appVisibility'
import { useReturn } from '@/core/device/screen/useReturn'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import type { Shift } from '@/services/hr/attendance/shift'
import { loadIsCheckInFace } from '@/store/useGetSettingMobile'
import { convertData } from '../face/checkData'
import { atDepartment, EnumCheckInStatus, getCheckInStatusName } from './checkInRules'
import { useCheckInStatus } from './useCheckInStatus'
import { usePostCheckIn } from './usePostCheckIn'

/** Between two questions whether somebody is in the company's network by now. */
const networkPause = 10_000

type Shifts = { listShift: Shift[]; shiftId?: number; isRPZK?: boolean }

/** The shifts that are given out to the user at a department, or all of the company. */
async function shiftsOf(source: number | 'all'): Promise<Shifts> {
  if (source === 'all') return { listShift: convertData(dataOf(await VelmoraHr.getList_shifts())) }
  const { shift, shiftId, isRPZK } = dataOf(await VelmoraHr.getShiftsCheckIn(source))
  return { listShift: shift ?? [], shiftId, isRPZK }
}

/** All that the check-in screen knows: today's record, the position, the lists, and what is chosen from them. */
export function useCheckIn() {
  const today = useCheckInStatus()
  const send = usePostCheckIn(today.record, today.getCheckInData)
  const { position } = today
  const record = useMemo(() => {
    // The reload after the send may have failed, or have brought the next day's record.
    const isShown = today.record?.status === 2 || (today.record?.status === 1 && !send.isCheckout)
    return today.record && send.step === 'recorded' && !isShown ? send.expected : today.record
  }, [today.record, send.step])
  const { locationString } = position
  const status = getCheckInStatusName(record ?? {})
  const day = dayjs().format('YYYY-MM-DD')
  // The choices stand apart from the record, so that no reload takes them back. They hold for their day.
  const [chosen, setChosen] = useState<{ day?: string; departmentId?: number; shiftId?: number }>({})
  const choice = status === EnumCheckInStatus.CheckIn && chosen.day === day ? chosen : {}
  const departmentId = choice.departmentId ?? record?.departmentId ?? null
  const isOwn = departmentId === (record?.departmentId ?? null)

  const departments = useLoad(
    async () => ({ data: convertData(dataOf(await VelmoraHr.getDepartments_isGetAll())) }),
    [],
  )
  const distribution = useLoad(VelmoraHr.getMeDitribute, [])
  const isDistribute = !!distribution.value?.isDitribute
  const source = distribution.isLoading || !record ? null : isDistribute ? departmentId : 'all'
  const shifts = useLoad(
    async () => ({ data: { source, ...(source === null ? { listShift: [] } : await shiftsOf(source)) } }),
    // Left open overnight, the screen would go on with yesterday's shift.
    [source, day],
  )
  const given = shifts.value?.source === source ? shifts.value : undefined
  const suggestedShift = isDistribute && given ? given.shiftId : isDistribute && !isOwn ? null : record?.shiftId

  // Without a position, the status has said all there is about the user's own department.
  const asked = isOwn && !locationString ? null : departmentId
  const rule = useLoad(async () => {
    const answer = asked === null ? undefined : dataOf(await VelmoraHr.checkLocationDepart(asked, locationString))
    return { data: { asked, answer } }
  }, [asked, locationString])
  useReturn(rule.reload)
  // While the position drifts, a department's last answer holds until its next has come.
  const last = useRef(rule.value)
  last.current = rule.value ?? last.current
  const answer = last.current?.asked === asked ? last.current.answer : undefined

  const shown = record && atDepartment(record, answer, isOwn)

  // The device may join the company's network at any moment.
  const isOutside = !!shown && !shown.checkInData.isIP && status !== EnumCheckInStatus.Success
  const isPlaceKnown = !!answer
  useEffect(() => {
    if (!isOutside) return
    let isAsking = false
    const timer = setInterval(async () => {
      // A further question would make the answer that is still on its way worthless.
      if (isAsking || !isInSight()) return
      isAsking = true
      // The first answer about the place, or trying again after its failure, is the page's own matter.
      await Promise.all([today.getCheckInData(), isPlaceKnown && rule.reload()])
      isAsking = false
    }, networkPause)
    return () => clearInterval(timer)
  }, [isOutside, isPlaceKnown])

  // Until it is known whether she has to show her face, nothing is sent.
  const byFace = useLoad(loadIsCheckInFace, [])

  const isWaiting = !byFace.value || distribution.isLoading || (isDistribute && !given && !shifts.failure)
  return {
    ...shown,
    alertUserNotAccount: today.alertUserNotAccount,
    position,
    send,
    status,
    departmentIdValue: departmentId,
    shiftIdValue: (status === EnumCheckInStatus.CheckIn ? (choice.shiftId ?? suggestedShift) : record?.shiftId) ?? null,
    isRPZK: !!given?.isRPZK,
    departments,
    shifts: { ...shifts, value: given?.listShift },
    failure: today.failure ?? rule.failure ?? byFace.failure,
    /** Without them nobody knows which shifts are hers, nor how the company arranges them. */
    shiftFailure: distribution.failure ?? (isDistribute ? shifts.failure : undefined),
    isLoading: today.isLoading || isWaiting || (asked !== null && !answer && !(isOwn && rule.failure)),
    // She may have moved since she was refused.
    retry() {
      position.readAgain()
      const lists = [departments, distribution, shifts, byFace].map(again)
      return Promise.all([today.getCheckInData(), rule.reload(), ...lists])
    },
    chooseDepartment: (id: number) =>
      setChosen({
        day,
        departmentId: id,
        shiftId: isDistribute && id !== departmentId ? undefined : choice.shiftId,
      }),
    chooseShift: (shiftId: number) => setChosen({ ...choice, day, shiftId }),
  }
}

/** Also what hangs. */
const again = (load: { failure?: unknown; isLoading: boolean; reload: () => unknown }) =>
  (load.failure || load.isLoading) && load.reload()

export type CheckInState = ReturnType<typeof useCheckIn>
