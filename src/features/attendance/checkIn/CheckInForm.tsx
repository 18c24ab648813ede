import { useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { formatTime } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { colors } from '@/kit/tokens'
import type { CheckInStatus } from '@/services/hr/attendance/checkIn'
import { boundActions, useAppState } from '@/store'
import { FaceDetectorCheckIn } from '../face/FaceDetectorCheckIn'
import { ETypeCheckFaceMovement, ETypeRenderError } from '../face/kinds'
import { ETypeModal } from '../face/pickers'
import { loadFace } from '../face/storedFace'
import type { useGetListReason } from '../face/useGetListReason'
import { CheckInNotice, noticeOf } from './CheckInNotice'
import { EnumCheckInStatus, type FaceProof, faultOf, isHardlyIn, payloadOf } from './checkInRules'
import { ModalChooseItem } from './ModalChooseItem'
import { type NoteField, TextNoteCheckIn } from './TextNoteCheckIn'
import type { CheckInState } from './useCheckIn'
import { ViewItemModal } from './ViewItemModal'

type CheckInFormProps = { state: CheckInState; record: CheckInStatus } & ReturnType<typeof useGetListReason>

const icons = {
  reason: <SvgCP.chekcIn_outIP />,
  department: <SvgCP.icon_depart_checkin />,
  shift: <SvgCP.icon_works_checkin />,
}
const FaceIcon = () => Svg_v2.icon_faceId_24(24, colors.baseWhite)
const nameIn = (list: { id: number; name: string }[] | undefined, id: number | null) =>
  list?.find(one => one.id === id)?.name
const showError = (type?: ETypeRenderError) => boundActions.setCheckInError({ isVisible: true, type })

/** The rows, the button, and the way from a press over the face check to the send. */
export function CheckInForm({ state, record, listReason, configReason, reloadReasons }: CheckInFormProps) {
  const { status, send, departmentIdValue: departmentId, shiftIdValue: shiftId, departments, shifts } = state
  const employeeId = useAppState(({ app }) => app.colleague?.id)
  const isCheckInFace = useAppState(({ app }) => app.isCheckInFace)
  const isQuorvane = useAppState(({ app }) => app.isQuorvane)
  const [picker, setPicker] = useState({ type: ETypeModal.reasonIdValue as ETypeModal, isOpen: false })
  const [reasonIdValue, setReasonIdValue] = useState<number | null>(null)
  /** Set while the camera is open. */
  const [originalImage, setOriginalImage] = useState<string>()
  const face = useRef<FaceProof>(undefined)
  /** The face was accepted, and the check-in follows as soon as it is known where the user is now. */
  const [isChecked, setIsChecked] = useState(false)
  const typedNote = useRef('')
  const noteField = useRef<NoteField>(null)
  const openPicker = useMemo(() => {
    const opener = (type: ETypeModal) => () => setPicker({ type, isOpen: true })
    const { reasonIdValue, departmentIdValue, shiftIdValue, nextShift } = ETypeModal
    return {
      reason: opener(reasonIdValue),
      department: opener(departmentIdValue),
      shift: opener(shiftIdValue),
      nextShift: opener(nextShift),
    }
  }, [])

  const isCheckout = status === EnumCheckInStatus.CheckOut
  const isOver = status === EnumCheckInStatus.Success
  const isSending = !['none', 'failed'].includes(send.step)
  const isLocked = isSending || isCheckout || isOver
  const reasons = listReason.filter(one => (isCheckout ? one.isShowCheckOutIp : one.isShowCheckInIp))
  const reason = nameIn(reasons, reasonIdValue) ?? null
  const isOutside = !record.isIP && record.status < 2 && !state.isLoading
  const lacksReason = !reason && (!record.isIP || !!configReason.isCheckinNoteRequired)
  const isOff = state.isLoading || state.isBlocked || lacksReason

  async function onGetDataPostCheckIn() {
    // The answer for the place may have changed while the camera was open; the notice says why.
    if (state.isBlocked || isOver || employeeId === undefined) return
    const form = { record, departmentId, shiftId, reason }
    const fault = faultOf(form)
    if (fault) return showAlert(fault)
    if (lacksReason) return openPicker.reason()
    if (isCheckInFace && !face.current) return onCheckFaceCheckIn()
    const payload = payloadOf(form, {
      employeeId,
      isRPZK: state.isRPZK,
      typedNote: typedNote.current,
      face: isQuorvane ? undefined : face.current,
    })
    await send.postCheckIn(payload, state.position.locationString, isCheckout)
  }

  async function onCheckFaceCheckIn() {
    const enrolled = await loadFace()
    if (enrolled?.url) setOriginalImage(enrolled.url)
    else showError(ETypeRenderError.notYetSetting)
  }

  // The camera stays open for a while: what it starts has to know the position of that moment.
  const latest = useRef(onGetDataPostCheckIn)
  latest.current = onGetDataPostCheckIn
  const pressMain = () => {
    const shift = shifts.value?.find(({ id }) => id === record.shiftId)
    if (!isCheckout || isOff || !isHardlyIn(record, shift, new Date())) return onGetDataPostCheckIn()
    showAlert(`Bạn vừa chấm công lúc ${formatTime(record.checkinTime, 'HH:mm')}. Bạn có chắc chắn muốn kết thúc ca?`, [
      { text: 'Hủy' },
      { text: 'Kết thúc ca', onPress: () => latest.current() },
    ])
  }
  useEffect(() => {
    if (!isChecked || state.isLoading) return
    setIsChecked(false)
    latest.current()
  }, [isChecked, state.isLoading])
  useEffect(() => {
    if (send.step === 'recorded') noteField.current?.clear()
  }, [send.step])

  // Outside the network nobody can check in without one.
  useEffect(() => {
    if (picker.isOpen && picker.type === ETypeModal.reasonIdValue && !listReason.length) reloadReasons()
  }, [picker])

  const pickers = {
    [ETypeModal.reasonIdValue]: { list: reasons, idSelected: reasonIdValue, onChangeSelected: setReasonIdValue },
    [ETypeModal.departmentIdValue]: {
      list: departments.value ?? [],
      load: departments,
      idSelected: departmentId,
      onChangeSelected: state.chooseDepartment,
    },
    [ETypeModal.shiftIdValue]: {
      list: shifts.value ?? [],
      load: shifts,
      idSelected: shiftId,
      onChangeSelected: state.chooseShift,
    },
  }
  const isIn = record.status === 1
  const departmentName = departmentId === record.departmentId ? record.departmentName : ''
  const shiftName = shiftId === record.shiftId ? record.shiftName : ''
  const notice = noticeOf(state, isOutside && !reason)
  // When it goes, the button that sends moves up under the finger that has pressed "Thử lại".
  useNoSecondTap(notice?.text)

  return (
    <>
      <View>
        <ViewItemModal
          icon={icons.reason}
          title={`Lý do chấm công ${isOutside ? 'ngoài IP cho phép' : ''}`}
          content={reason || (isOver && record.checkinNote) || 'Vui lòng chọn'}
          isBorder
          isColorDisable={!reason}
          isRequired={isOutside || (!reason && configReason.isCheckinNoteRequired)}
          disabled={isSending || isOver}
          onPressItem={openPicker.reason}
        />
        <ViewItemModal
          icon={icons.department}
          title="Đơn vị chấm công"
          content={(!isIn && nameIn(departments.value, departmentId)) || departmentName || ''}
          isBorder
          disabled={isLocked}
          onPressItem={openPicker.department}
        />
        <ViewItemModal
          icon={icons.shift}
          title="Ca làm việc"
          content={(!isIn && nameIn(shifts.value, shiftId)) || shiftName || ''}
          isBorder
          disabled={isLocked}
          onPressItem={openPicker.shift}
        />
        {!isOver && (
          <TextNoteCheckIn
            ref={noteField}
            isSent={isSending}
            onChangeText={text => {
              typedNote.current = text
            }}
          />
        )}
      </View>
      {notice && <CheckInNotice {...notice} />}
      {send.step === 'unsure' || send.step === 'asking' ? (
        <Button text="Kiểm tra lại" isLoading={send.step === 'asking'} onPress={send.askAgain} />
      ) : send.step === 'recorded' ? null : isOver ? (
        <Button text="Ca tiếp theo" hierarchy="secondary-gray" onPress={openPicker.nextShift} />
      ) : (
        <Button
          text={isCheckout ? 'Kết thúc ca' : 'Chấm công'}
          LeftAccessory={isCheckInFace ? FaceIcon : undefined}
          isLoading={isSending || isChecked}
          // Where only the reason is missing, a press asks for it.
          aria-disabled={isOff}
          onPress={() => !state.isLoading && pressMain()}
          style={isOff && styles.off}
        />
      )}
      <ModalChooseItem
        {...picker}
        {...pickers[picker.type === ETypeModal.nextShift ? ETypeModal.shiftIdValue : picker.type]}
        onClose={() => setPicker({ ...picker, isOpen: false })}
      />
      {!!originalImage && (
        <FaceDetectorCheckIn
          type={ETypeCheckFaceMovement.implement}
          onSuccess={checked => {
            face.current = { originalImage, ...checked }
            setIsChecked(true)
          }}
          onCheckInError={showError}
          onClose={() => setOriginalImage(undefined)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ off: { opacity: 0.6 } })
