/*
 * Shows the form for a new work record and sends it after a confirmation. useApprovalData supplies
 * the departments, and useShiftInfo holds the day, shift and times that ShiftInfo displays and
 * edits. The button runs ask, which checks the fields and freezes the result in asked; only the
 * confirm sheet hands that frozen work to create.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { PickField } from '@/kit/fields/PickField'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import { finish } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { type NewWork, newWorkOf } from '@/services/hr/attendance/approval'
import { boundActions, useAppState } from '@/store'
import { employeesOf } from '../employeesOf'
import { useApprovalData } from '../useApprovalData'
import { ShiftInfo } from './ShiftInfo'
import { useShiftInfo, wrongOrder } from './useShiftInfo'

/**
 * Serves twice: as the action's success text and as the value passed to the approved work store.
 */
const created = 'Tạo công thành công'
/**
 * Carries the date as well as the time, since a check-out can fall on the day after the check-in.
 */
const pattern = 'YYYY-MM-DD HH:mm'

/** A manager records work for one of the staff. It is approved at once, so never for themselves. */
export default function CreateNewWorks() {
  const data = useApprovalData()
  const myId = useAppState(state => state.app.colleague?.id)
  const departments = data.value?.departments ?? []
  const [picked, setPicked] = useState<Choice>()
  // With one department it counts as chosen without a tap, and picked stays undefined. With two or
  // more, nothing is chosen until the manager picks.
  const department = picked ?? (departments.length === 1 ? departments[0] : undefined)
  const [employee, setEmployee] = useState<Choice>()
  const info = useShiftInfo(department?.id)
  const [reason, setReason] = useState<Choice>()
  const [note, setNote] = useState('')
  // What the sheet shows and sends. It isn't cleared on closing, so isAsking alone says whether
  // the sheet is open.
  const [asked, setAsked] = useState<{ work: NewWork; text: string }>()
  const [isAsking, setIsAsking] = useState(false)
  const create = useAction(VelmoraHr.postCreateWorks, {
    success: created,
    onSaved: () => boundActions.approvedWork.getApprovedWorkStatus(created),
    onDone: finish,
    onLost: () => boundActions.approvedWork.getUploadWorkListStatus(true),
    failureTime: 5000,
  })

  // Employees belong to a department, so a different one drops the chosen employee. Choosing the
  // current one again keeps it, even where that was only the single default.
  const chooseDepartment = (next: Choice) => {
    if (next.id !== department?.id) setEmployee(undefined)
    setPicked(next)
  }
  // Leaves the manager out of the choices and shows each userId as the second line of a row.
  const loadStaff = async ({ id }: Choice) =>
    (await employeesOf(id)).data
      .filter(one => !isSameId(one.id, myId))
      .map(one => ({ ...one, description: one.userId }))
  // Checks in the order of the form and stops at the first gap with a toast. The early returns
  // also narrow the types, so the work below is built from defined values.
  const ask = () => {
    const { shift, time, times, day } = info
    if (!department) return ToastShow('error', 'Vui lòng chọn đơn vị.')
    if (!employee) return ToastShow('error', 'Vui lòng chọn nhân viên')
    if (!shift) return ToastShow('error', 'Vui lòng chọn ca làm việc')
    // Both are missing when the shift has no option to approve with, even though a shift is
    // chosen.
    if (!time || !times) return ToastShow('error', 'Vui lòng chọn kiểu duyệt')
    // An empty total is treated as a check-out that isn't after the check-in.
    if (!time.total) return ToastShow('error', wrongOrder)
    setAsked({
      text: `${employee.name} được duyệt ${time.total} công: ${shift.name} ngày ${dayjs(day).format('DD/MM/YYYY')}, ${times.checkIn} - ${times.checkOut}.`,
      work: {
        ...newWorkOf({
          employeeId: employee.id,
          departmentId: department.id,
          shiftId: shift.id,
          checkin: time.span.start.format(pattern),
          checkout: time.span.end.format(pattern),
        }),
        checkinNote: reason?.name ?? null,
        ApproverNote: note.trim(),
      },
    })
    setIsAsking(true)
  }

  // Shared by the real field and its stand-by, which only asks for a department, so that the row
  // looks the same in both cases.
  const employeeRow = { label: 'Nhân viên', position: 'last', isRequired: true } as const
  return (
    <Screen
      title="Tạo công cho nhân viên"
      backIcon="x_close"
      scrolls
      footer={data.value && <Button text="Tạo công" onPress={ask} />}
    >
      <LoadView load={data}>
        {() => (
          <View style={styles.form}>
            <View>
              <ChoiceField
                label="Đơn vị"
                position="first"
                isRequired
                items={departments}
                chosen={department}
                onChoose={chooseDepartment}
              />
              {department ? (
                <ChoiceField<Choice>
                  {...employeeRow}
                  load={() => loadStaff(department)}
                  chosen={employee}
                  onChoose={setEmployee}
                />
              ) : (
                <PickField
                  {...employeeRow}
                  text={undefined}
                  onPress={() => ToastShow('error', 'Vui lòng chọn đơn vị.')}
                />
              )}
            </View>
            <ShiftInfo info={info} hasDepartment={!!department} />
            <ChoiceField<Choice>
              label="Lý do"
              load={async () => dataOf(await VelmoraHr.callApiGetReason())}
              chosen={reason}
              onChoose={setReason}
              onClear={() => setReason(undefined)}
            />
            <TextArea placeholder="Ghi chú" value={note} onChangeText={setNote} />
          </View>
        )}
      </LoadView>
      <AskBeforeLeaving when={!!(employee || note.trim())} />
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Xác nhận tạo công"
        text={asked?.text}
        confirmText="Xác nhận"
        onConfirm={() => asked && create(asked.work)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ form: { gap: 12, paddingHorizontal: 16 } })
