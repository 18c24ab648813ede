import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { exchangeTotalTime } from '@/core/time/hoursText'
import { Button } from '@/kit/buttons/Button'
import { TimeField } from '@/kit/dates/TimeField'
import { PickField } from '@/kit/fields/PickField'
import { TextArea } from '@/kit/fields/TextArea'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { open } from '@/navigation/navigate'
import { useAppState } from '@/store'
import { useGetListReason } from '../../face/useGetListReason'
import { ModalDay } from '../../shared/ModalDay'
import { ModalShift } from '../../shared/ModalShift'
import { useSendWorkRequest } from '../../shared/workRequest'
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
const timeLabels = { checkin: 'Giờ vào ca', checkout: 'Giờ kết thúc ca' }

/** Asks the manager for the timekeeping of a shift that was worked but not clocked. */
export default function CreateWork() {
  const me = useAppState(state => state.app.colleague)
  const { form, shifts, isLoading, onChangeRequestDay, onChangeDepartment, onChangeShift, change } = useWorkForm()
  const { listReason, reloadReasons } = useGetListReason()
  const [note, setNote] = useState('')
  const [picker, setPicker] = useState<'day' | 'shiftId' | 'reasonId'>()
  const reasonName = listReason.find(({ id }) => id === form.reasonId)?.name
  const day = form.day ? dayjs(form.day) : undefined

  const send = useSendWorkRequest()
  function onCreateHandler() {
    const fault = onValidateRequestData(form)
    if (fault) ToastShow('error', fault)
    else if (me) send(requestOf(form, { requesterId: me.id, note, reasonName }))
  }
  const needingDay = (show: () => void) => () => (day ? show() : ToastShow('error', 'Vui lòng chọn ngày làm việc'))
  function chooseReason() {
    if (!listReason.length) reloadReasons()
    setPicker('reasonId')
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
              onPress={() => setPicker('day')}
            />
            <PickField
              position="last"
              label="Ca làm việc"
              isRequired
              text={form.shiftName}
              onPress={needingDay(() => setPicker('shiftId'))}
            />
          </View>
          <View style={styles.times}>
            {(['checkin', 'checkout'] as const).map(key => (
              <TimeField
                key={key}
                label={pickerTitles[key]}
                value={form[key]}
                onChange={time => change({ [key]: time })}
                renderRow={show => <TimeBox label={timeLabels[key]} time={form[key]} onPress={needingDay(show)} />}
              />
            ))}
          </View>
        </View>
        {!!form.checkinTime && (
          <Card>
            <Fact
              isBeside
              label="Khung giờ của ca"
              text={frameText({ checkInTime: form.checkinTime, checkOutTime: form.checkoutTime })}
            />
            {form.isRelax && (
              <Fact
                isBeside
                label="Nghỉ giữa ca"
                text={frameText({ checkInTime: form.relaxBeginTime, checkOutTime: form.relaxEndTime })}
              />
            )}
            <Fact isBeside label="Tổng giờ làm" text={exchangeTotalTime(calculateTotalTime(form))} />
          </Card>
        )}
        <View style={styles.fields}>
          <PickField label="Lý do chấm công" text={reasonName} onPress={chooseReason} />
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
