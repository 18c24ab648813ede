import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { finish } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { QuickApproveCondition, QuickApproveScope } from '@/services/hr/attendance/approval'
import { boundActions } from '@/store'
import { rejectType } from './conditions'

type RunLog = { totalRun: number; totalRuned: number }
/** `isStale`: the last look at the log failed. `isRejection` is known of a job that was started here. */
export type Progress = RunLog & { isStale?: boolean; isRejection?: boolean }

const pollPause = 5000
const hasWorkLeft = (log: RunLog) => log.totalRuned < log.totalRun

/** The log doesn't say what a job that was found running does. */
const doneText = (count: number, isRejection?: boolean) =>
  isRejection === undefined
    ? `Đã xử lý công của ${count} nhân viên`
    : isRejection
      ? `Đã từ chối công của ${count} nhân viên`
      : `Đã duyệt công cho ${count} nhân viên`

/** Starts the service's job, or finds one running, and follows it to its end. The screen then closes. */
export function useQuickJob() {
  const [progress, setProgress] = useState<Progress>()
  const isInFront = useIsFocused()

  // The log is that of the latest job, however old: only work that is left shows that one runs.
  const check = useLoad(VelmoraHr.getRunlogApprove, [])
  useEffect(() => {
    if (check.value && hasWorkLeft(check.value)) setProgress(held => held ?? check.value)
  }, [check.value])

  const isListStale = useRef(false)
  const start = useAction(
    async (asked: QuickApproveCondition & QuickApproveScope) => {
      isListStale.current = true
      try {
        return { data: dataOf(await VelmoraHr.getQuickApprove(asked)) }
      } catch (caught) {
        // It may have started all the same, or been refused because another one runs.
        check.reload()
        throw caught
      }
    },
    ({ data: { total } }, { approveType }) =>
      total === 0
        ? ToastShow('error', 'Không có công nào chờ duyệt khớp với các điều kiện này.')
        : setProgress({
            totalRun: total,
            totalRuned: Math.floor(total / 2),
            isRejection: approveType === rejectType,
          }),
  )

  const onLog = useEffectEvent((log?: RunLog) => {
    if (!log || !Number.isFinite(log.totalRuned)) return setProgress(held => held && { ...held, isStale: true })
    if (hasWorkLeft(log)) return setProgress({ ...log, isRejection: progress?.isRejection })
    isListStale.current = false
    setProgress(undefined)
    ToastShow('success', doneText(log.totalRuned, progress?.isRejection))
    boundActions.approvedWork.getQuickApproveReload(log.totalRuned)
    if (isInFront) finish()
  })
  useEffect(() => {
    if (!progress) return
    isListStale.current = true
    let isGone = false
    const timer = setTimeout(async () => {
      const log = await dataIfAny(VelmoraHr.getRunlogApprove())
      if (!isGone) onLog(log)
    }, pollPause)
    return () => {
      isGone = true
      clearTimeout(timer)
    }
  }, [progress])
  // Who leaves early, or after an answer was lost, finds in the list what is done so far.
  useEffect(
    () => () => {
      if (isListStale.current) boundActions.approvedWork.getUploadWorkListStatus(true)
    },
    [],
  )

  return { progress, start, check }
}
