import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { answerOf, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { TextArea } from '@/kit/fields/TextArea'
import { Icon } from '@/kit/icons/Icon'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { Classroom, ClassroomSchedule } from '@/services/ic/learning/classroom'
import { isOwnRefusal } from '../../common/rules'
import { Bold } from '../parts/Bold'
import { classChanged } from '../parts/useClass'
import { isTooLate } from './rules'

type AttendanceSheetProps = {
  classroom: Classroom
  /** The sheet is open while there is one. */
  session?: ClassroomSchedule
  onClose: () => void
  onTimeOver: () => void
}

const labelOf = (session?: ClassroomSchedule) => `${session?.subject?.name ?? ''} - Tiết ${session?.ordering ?? ''}`

/** A learner's attendance and, once that sheet has gone, the way into the subject. */
export function AttendanceSheet({ classroom, session, onClose, onTimeOver }: AttendanceSheetProps) {
  const attended = useRef<ClassroomSchedule>(undefined)
  const [followUp, setFollowUp] = useState<ClassroomSchedule>()
  const attend = useAction(VelmoraIc.attendanceByStudent, {
    failure: failureTexts.usual,
    onSaved: classChanged,
    onRefusedOrLost: classChanged,
    onDone() {
      attended.current = session
      onClose()
    },
  })
  const onSubmitAttendance = (session: ClassroomSchedule, reason: string) => {
    if (!isTooLate(session, classroom))
      return attend({ classroomId: classroom.id, scheduleId: session.scheduleId }, reason)
    onTimeOver()
    onClose()
    ToastShow('error', 'Đã hết thời gian điểm danh. Vui lòng kiểm tra lại.')
  }
  const closeFollowUp = () => setFollowUp(undefined)
  const study = () => {
    closeFollowUp()
    open('SubjectDetailScreen', { subject_id: followUp?.subjectId, class_id: classroom.id })
  }
  return (
    <>
      <Sheet
        isOpen={!!session}
        title="Điểm danh môn học"
        style={styles.sheet}
        onClose={() => !attend.isBusy && onClose()}
        onClosed={() => {
          setFollowUp(attended.current)
          attended.current = undefined
        }}
      >
        {session && (
          <Attendance
            classId={classroom.id}
            session={session}
            isBusy={attend.isBusy}
            onSubmit={reason => onSubmitAttendance(session, reason)}
          />
        )}
      </Sheet>
      <Sheet isOpen={!!followUp} onClose={closeFollowUp} title="Điểm danh thành công">
        <View style={[styles.content, styles.centred]}>
          <Icon name="check_circle" size={56} color={colors.green60} />
          <Text color={colors.text.secondary} style={styles.text}>
            Bạn đã điểm danh <Bold text={labelOf(followUp)} />.
          </Text>
        </View>
        <SheetFooter>
          <Button text="Đóng" hierarchy="secondary-gray" onPress={closeFollowUp} />
          {!!followUp?.subjectId && <Button text="Vào học" onPress={study} />}
        </SheetFooter>
      </Sheet>
    </>
  )
}

/** A refusal is an answer here: the device is on another network. */
async function checkIp({ scheduleId, isRequiredIp }: ClassroomSchedule, classId: string) {
  if (!isRequiredIp) return { data: { refusal: '' } }
  const result = await VelmoraIc.checkIpSchedule(scheduleId, classId)
  if (isOwnRefusal(result)) return { data: { refusal: result.message || 'Bạn đang ở ngoài mạng của lớp học.' } }
  answerOf(result)
  return { data: { refusal: '' } }
}

type AttendanceProps = {
  classId: string
  session: ClassroomSchedule
  isBusy: boolean
  onSubmit: (reason: string) => void
}

/** It exists only while the sheet does, so each opening checks the network afresh. */
function Attendance({ classId, session, isBusy, onSubmit }: AttendanceProps) {
  const ip = useLoad(() => checkIp(session, classId), [session])
  const [reason, setReason] = useState('')
  const refusal = ip.value?.refusal
  useEffect(() => {
    if (ip.failure) ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại')
  }, [ip.failure])
  return (
    <>
      <AskBeforeClosing when={!!reason.trim()} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text color={colors.text.secondary} style={styles.text}>
          Môn học <Bold text={labelOf(session)} /> đang diễn ra, vui lòng điểm danh trước khi vào học.
        </Text>
        {ip.isLoading && session.isRequiredIp && <ActivityIndicator aria-label="Đang kiểm tra mạng" />}
        {ip.failure && <Button text="Kiểm tra lại mạng" hierarchy="secondary-gray" onPress={ip.reload} />}
        {!!refusal && (
          <>
            <View style={styles.refusal}>
              <Text text={refusal} />
            </View>
            <View style={styles.reason}>
              <TextArea placeholder="Lý do điểm danh ngoài IP" value={reason} onChangeText={setReason} />
            </View>
          </>
        )}
      </ScrollView>
      <SheetFooter>
        <Button
          text="Điểm danh"
          disabled={!ip.value || (!!refusal && !reason)}
          isLoading={isBusy}
          onPress={() => onSubmit(reason)}
        />
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({
  sheet: { minHeight: 300 },
  content: { flexGrow: 1, justifyContent: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  centred: { alignItems: 'center' },
  text: { textAlign: 'center' },
  refusal: { padding: 12, borderRadius: borderRadius.element, backgroundColor: '#FFF8EC' },
  reason: { borderWidth: 1, borderColor: colors.separator.opaque, borderRadius: borderRadius.card },
})
