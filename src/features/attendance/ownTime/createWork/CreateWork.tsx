import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Button } from '@/kit/buttons/Button'
import { TimePicker } from '@/kit/dates/TimePicker'
import { PickField } from '@/kit/fields/PickField'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { InformationRow } from '@/kit/page/InformationRow'
import { Screen } from '@/kit/page/Screen'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { finish, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { useAppState } from '@/store'
import { Loading } from '@/widgets/states/Loading'
import { useGetListReason } from '../../face/useGetListReason'
import { ModalDay } from '../../shared/ModalDay'
import { ModalShift } from '../../shared/ModalShift'
import { frameText } from '../frameHours'
import { TimeBox } from './TimeBox'
import { useWorkForm } from './useWorkForm'
import { calculateTotalTime, onValidateRequestData, requestOf } from './workRequest'

const pickerTitles = {
  day: 'Chọn ngày làm việc',
  shiftId: 'Chọn ca làm việc',
  checkin: 'Chọn giờ vào ca',
  checkout: 'Chọn giờ kết ca',
  reasonId: 'Chọn lý do chấm công',
}
type Picker = keyof typeof pickerTitles

/** Asks the manager for the timekeeping of a shift that was worked but not clocked. */
export default function CreateWork() {
  const me = useAppState(state => state.app.colleague)
  const { form, shifts, isLoading, onChangeRequestDay, onChangeDepartment, onChangeShift, change } = useWorkForm()
  const { listReason, reloadReasons } = useGetListReason()
  const [note, setNote] = useState('')
  const [picker, setPicker] = useState<Picker>()
  /** What the time wheels show. */
  const [time, setTime] = useState('')
  const reasonName = listReason.find(({ id }) => id === form.reasonId)?.name
  const day = form.day ? dayjs(form.day) : undefined
  const timePicker = picker === 'checkin' || picker === 'checkout' ? picker : undefined

  const send = useAction(
    async (requesterId: number) => ({
      data: dataOf(await VelmoraHr.suggestRemoveLeave(requestOf(form, { requesterId, note, reasonName }))),
    }),
    { success: 'Gửi yêu cầu tạo công thành công', onDone: finish },
  )
  function onCreateHandler() {
    const fault = onValidateRequestData(form)
    if (fault) ToastShow('error', fault)
    else if (me) send(me.id)
  }
  function onOpenModal(type: Picker) {
    if (!day && type !== 'day' && type !== 'reasonId') return ToastShow('error', 'Vui lòng chọn ngày làm việc')
    if (type === 'checkin' || type === 'checkout') setTime(form[type] || dayjs().format('HH:mm'))
    if (type === 'reasonId' && !listReason.length) reloadReasons()
    setPicker(type)
  }
  const close = () => setPicker(undefined)
  const searchDepartment = () =>
    open('SearchAllDepartment', {
      title: 'Đơn vị',
      value: form.departmentId,
      onChoose: department => department && onChangeDepartment(department),
    })

  return (
    <>
      <Screen
        title="Yêu cầu tạo công"
        backIcon="x_close"
        scrolls
        footer={
          <Button
            text="Gửi yêu cầu"
            disabled={!form.departmentId || !form.shiftId || isLoading}
            onPress={onCreateHandler}
          />
        }
      >
        <View style={styles.fields}>
          <View>
            <PickField
              position="first"
              label="Đơn vị"
              isRequired
              text={form.departmentName}
              onPress={searchDepartment}
            />
            <PickField
              position="middle"
              label="Ngày làm việc"
              isRequired
              icon="calendar"
              text={formatLocalTime(form.day, 'L', true)}
              onPress={() => onOpenModal('day')}
            />
            <PickField
              position="last"
              label="Ca làm việc"
              isRequired
              text={form.shiftName}
              onPress={() => onOpenModal('shiftId')}
            />
          </View>
          <View style={styles.times}>
            <TimeBox label="Giờ vào ca" time={form.checkin} onPress={() => onOpenModal('checkin')} />
            <TimeBox label="Giờ kết thúc ca" time={form.checkout} onPress={() => onOpenModal('checkout')} />
          </View>
        </View>
        {!!form.checkinTime && (
          <Card>
            <InformationRow
              label="Khung giờ của ca"
              text={frameText({ checkInTime: form.checkinTime, checkOutTime: form.checkoutTime })}
            />
            {form.isRelax && (
              <InformationRow
                label="Nghỉ giữa ca"
                text={frameText({ checkInTime: form.relaxBeginTime, checkOutTime: form.relaxEndTime })}
              />
            )}
            <InformationRow label="Tổng giờ làm" text={exchangeTotalTime(calculateTotalTime(form))} />
          </Card>
        )}
        <View style={styles.fields}>
          <PickField label="Lý do chấm công" text={reasonName} onPress={() => onOpenModal('reasonId')} />
          <TextArea placeholder="Ghi chú" value={note} onChangeText={setNote} />
        </View>
      </Screen>
      {(isLoading || send.isBusy) && <Loading />}

      <ModalDay
        isVisible={picker === 'day'}
        onClose={close}
        titleModal={pickerTitles.day}
        yearValue={day?.year()}
        monthValue={day && day.month() + 1}
        dayValue={day?.date()}
        minYear={dayjs().year() - 1}
        maxYear={dayjs().year()}
        onChangeData={onChangeRequestDay}
      />
      <ModalShift
        visible={picker === 'shiftId'}
        onCloseModal={close}
        title={pickerTitles.shiftId}
        listData={shifts}
        value={form.shiftId}
        onChangeValue={shift => shift && onChangeShift(shift)}
      />
      <ModalShift
        visible={picker === 'reasonId'}
        onCloseModal={close}
        title={pickerTitles.reasonId}
        listData={listReason}
        value={form.reasonId}
        isShowBtnRight
        onChangeValue={reason => change({ reasonId: reason?.id })}
      />
      <Sheet isOpen={!!timePicker} onClose={close} title={timePicker && pickerTitles[timePicker]} pull="top">
        <TimePicker value={time} onChange={setTime} />
        <SheetFooter>
          <Button
            text="Xong"
            onPress={() => {
              if (timePicker) change({ [timePicker]: time })
              close()
            }}
          />
        </SheetFooter>
      </Sheet>
      <AskBeforeLeaving
        when={!!(day || form.departmentId || form.reasonId || note)}
        title="Thông báo"
        text="Bạn có chắc chắn huỷ phiếu yêu cầu tạo công?"
        confirmText="Xác nhận"
      />
    </>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  times: { flexDirection: 'row', gap: 12 },
})
