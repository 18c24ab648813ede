import { useRef, useState } from 'react'
import { answerOf, dataOf, ServiceFailure } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import type { Named, Shift } from '@/services/hr/attendance/shift'
import { getTimeFrames, type WorkForm } from './workRequest'

const say = (caught: unknown, otherwise: string) =>
  ToastShow('error', caught instanceof ServiceFailure ? caught.message : otherwise)

async function getListShiftByDepartmentId(day: string, departmentId: number | undefined) {
  try {
    const result = answerOf<{ data: Shift[]; message?: string }>(await VelmoraHr.getShiftJob(day, departmentId))
    const shifts = dataOf(result)
    if (!shifts.length) ToastShow('error', result.message || 'Đơn vị chưa có ca làm việc trong ngày này.')
    return shifts
  } catch (caught) {
    say(caught, 'Lấy thông tin ca làm việc không thành công.')
    return []
  }
}

const getConfigTimeWorking = (day: string) =>
  VelmoraHr.getconfigtimeworkinginfo(day)
    .then(dataOf)
    .catch(caught => void say(caught, 'Có lỗi xảy ra. Vui lòng thử lại sau.'))

/** The fields of a create-work request, and the shifts that follow from its day and department. */
export function useWorkForm() {
  const [form, setForm] = useState<WorkForm>({})
  const [shifts, setShifts] = useState<Shift[]>([])
  const [isLoading, setIsLoading] = useState(false)
  const turn = useRef(0)
  const hasNamedDepartment = useRef(false)

  /** Shows a choice at once, and then what the service adds to it. The frame always is that of the chosen day. */
  async function follow(chosen: WorkForm, ask: () => Promise<{ filled: WorkForm; found: Shift[] }>) {
    const mine = ++turn.current
    setForm(chosen)
    setIsLoading(true)
    const { filled, found } = await ask()
    if (mine !== turn.current) return
    setShifts(found)
    setForm(
      getTimeFrames(
        filled,
        found.find(({ id }) => id === filled.shiftId),
      ),
    )
    setIsLoading(false)
  }

  /** Choosing the same again takes back no times, but may bring what hasn't come. */
  const isSettled = !!form.checkinTime

  const onChangeRequestDay = (day: string) =>
    !(isSettled && day === form.day) &&
    follow({ ...form, day }, async () => {
      const [loaded, config] = await Promise.all([
        getListShiftByDepartmentId(day, form.departmentId),
        getConfigTimeWorking(day),
      ])
      const found = loaded.length ? loaded : shifts
      if (!config?.employeeId) return { filled: { ...form, day }, found }
      const { employeeId, departmentId, departmentName } = config
      const shiftId = config.shiftId ?? form.shiftId
      const isOther = form.departmentId !== departmentId
      // Somebody who has named another department has worked there, whatever was planned.
      if (!departmentId || (hasNamedDepartment.current && isOther)) {
        return { filled: { ...form, day, employeeId }, found }
      }
      // The shifts asked for without a department are those of the own one; the day may be planned elsewhere.
      const isElsewhere = form.departmentId ? isOther : shiftId && !found.some(({ id }) => id === shiftId)
      return {
        filled: { ...form, day, employeeId, departmentId, departmentName, shiftId },
        found: isElsewhere && loaded.length ? await getListShiftByDepartmentId(day, departmentId) : found,
      }
    })

  function onChangeDepartment({ id, name }: Named) {
    if (isSettled && id === form.departmentId) return
    hasNamedDepartment.current = true
    const chosen = { ...form, departmentId: id, departmentName: name }
    const { day } = form
    if (!day) return setForm(chosen)
    follow(chosen, async () => ({ filled: chosen, found: await getListShiftByDepartmentId(day, id) }))
  }

  return {
    form,
    shifts,
    isLoading,
    onChangeRequestDay,
    onChangeDepartment,
    onChangeShift: (shift: Shift) => setForm(old => getTimeFrames(old, shift)),
    change: (fields: WorkForm) => setForm(old => ({ ...old, ...fields })),
  }
}
