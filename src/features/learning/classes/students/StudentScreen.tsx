/*
 * Lists the students of a class with their attendance, and lets those in charge add and remove
 * them. The class from the route is shown first and gives way to the one useClass loads. A press
 * on a row sets `chosen` and opens the detail sheet, from which the way leads through the actions
 * and the confirm sheet to `onDeletedStudent`. Adding goes through the SearchEmployee screen,
 * which gets a callback that starts `onAddStudent`. Both actions call classChanged after a save
 * and reload the class when refused or lost.
 */
import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { dataOf, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ClassroomStudent } from '@/services/ic/learning/classroom'
import { EClassStatus } from '@/services/ic/learning/codes'
import { checkClassExamStatus, checkClassStatus, missedAttendanceCount } from '../../common/classRules'
import { onFormatDateHour } from '../../common/rules'
import { useSearchMode } from '../../common/useSearchMode'
import { isAlive } from '../detail/rules'
import { Bold } from '../parts/Bold'
import { DetailModal } from '../parts/DetailModal'
import { LearnerAvatar } from '../parts/LearnerAvatar'
import { isInCharge } from '../parts/roles'
import { isFound, nameAndCode, positionOf, tryLater } from '../parts/texts'
import { classChanged, useClass } from '../parts/useClass'
import { alreadyInText } from './rules'

type Picked = { zeniId: Id; fullName?: string }

export default function StudentScreen({ route }: ScreenProps<'ClassStudentScreen'>) {
  const { class_detail, schedule } = route.params
  const load = useClass(class_detail.id, class_detail)
  const classroom = load.value ?? class_detail
  // Sessions handed over in the route win over those of the class, even after it has been loaded
  // again.
  const sessions = schedule ?? classroom.classroomSchedules ?? []
  const search = useSearchMode('Nhập tên học viên để tìm')
  // Somebody who was removed leaves at once, and stays away until the class has come again.
  const [removed, setRemoved] = useState<ClassroomStudent>()
  // Undefined means that the students aren't known yet, an empty list that there are none. The
  // spinner depends on this difference, so the empty fallback has to wait for the load.
  const all = classroom.classroomStudents ?? (load.value && [])
  // The removed entry is compared as an object, not by id. A class that is loaded again brings new
  // objects, so the filter stops applying without a reset.
  const students = all?.filter(entry => entry !== removed && isFound(entry.student, search.text))

  const [sheet, setSheet] = useState<'detail' | 'actions' | 'confirm'>()
  const close = () => setSheet(undefined)
  // Kept apart from `sheet`, because the confirm sheet still needs the name and id after the
  // detail sheet has closed.
  const [chosen, setChosen] = useState<ClassroomStudent>()
  const name = <Bold text={chosen?.student?.fullName} />

  const onAddStudent = useAction(
    (people: Picked[]) =>
      VelmoraIc.addStudentIntoClass(
        classroom.id,
        people.map(({ zeniId }) => ({ studentId: zeniId })),
      ),
    {
      onSaved({ data }, people) {
        // The answer carries the ids of those who were in the class before. Without such ids the
        // text is undefined; with four names found it lists the first three and then ",...".
        ToastShow('error', alreadyInText(data, people))
        classChanged()
      },
      onRefusedOrLost: load.reload,
    },
  )
  function onAddStudentPress() {
    // One exam whose status has a truthy value is enough to refuse. An exam that has started, has
    // a test time and has no end gets no status, so it doesn't block.
    if (classroom.classroomExamManagements?.some(exam => checkClassExamStatus(exam)?.value))
      return ToastShow('error', 'Không thể thêm học viên khi đã tồn tại kỳ thi trong lớp!')
    // Runs when the search screen hands its people back; an empty pick starts no request.
    const transformData = (people: Picked[]) => people.length && onAddStudent(people)
    open('SearchEmployee', { title: 'Thêm học viên', from: 'lnd_class', transformData, allowLoadMore: true })
  }
  const onDeletedStudent = useAction(
    async (studentId: Id | undefined) => {
      const result = studentId ? await VelmoraIc.removeStudent({ classroomId: classroom.id, studentId }) : false
      // A call can come back and still carry a falsy result. Throwing keeps that from passing as a
      // success and shows `tryLater` instead.
      if (!dataOf(result).result) throw new ServiceFailure(tryLater)
      return result
    },
    {
      success: 'Xoá học viên khỏi lớp học thành công.',
      failure: tryLater,
      onSaved: classChanged,
      onRefusedOrLost: load.reload,
      onDone(_, zeniId) {
        // Looks the entry up by the id the action was started with, and keeps the object itself
        // because the list filter compares objects.
        setRemoved(all?.find(({ student }) => isSameId(student?.zeniId, zeniId)))
        setChosen(undefined)
      },
    },
  )

  const status = checkClassStatus(classroom)
  // Stays empty for a cancelled class, so nobody is counted as absent there.
  const past = sessions.filter(session => !classroom.status && checkClassStatus(session).value === EClassStatus.ended)
  // The second figure includes sessions still to come: 3/10 can mean full attendance after three
  // sessions. Absence is therefore worked out separately, from `past`.
  const attended = (entry: ClassroomStudent) => `${entry.totalAttendance ?? 0}/${sessions.length || 1}`
  return (
    <Screen
      title="Học viên"
      isWhite
      bar={search.bar}
      right={search.button}
      footer={
        isInCharge(classroom) &&
        isAlive(classroom) && (
          <Button
            text="Thêm học viên"
            hierarchy="secondary-color"
            LeftAccessory={() => <Icon name="plus" size={20} color={colors.blue} />}
            isLoading={onAddStudent.isBusy}
            onPress={onAddStudentPress}
          />
        )
      }
    >
      <PagedList
        // What was handed over is shown without a spinner while the class comes again.
        list={{ ...load, value: students, isLoading: load.isLoading && !students }}
        isFlush
        header={search.hits(students?.length ?? 0)}
        {...search.empty('Học viên của lớp sẽ hiện ở đây.')}
        emptyIcon="users"
        renderItem={entry => {
          // Past sessions less the records found for them: with 4 past sessions and one record for
          // each of 3, the note ends in "Vắng 1". At 0 that part is left out, as it is before the
          // class starts.
          const missed = missedAttendanceCount(entry, past, status)
          return (
            <Row
              left={<LearnerAvatar person={entry.student} />}
              title={nameAndCode(entry.student)}
              text={positionOf(entry.student)}
              note={`Điểm danh ${attended(entry)} tiết${missed ? ` · Vắng ${missed}` : ''}`}
              onPress={() => {
                setChosen(entry)
                setSheet('detail')
              }}
            />
          )
        }}
      />
      <DetailModal
        isOpen={sheet === 'detail'}
        onClose={close}
        list={students ?? []}
        chosen={chosen}
        onChoose={setChosen}
        personOf={entry => entry.student}
        onActionMore={isInCharge(classroom) ? () => setSheet('actions') : undefined}
      >
        {entry => (
          <>
            <Fact icon="building_01" label="Đơn vị" text={entry.student?.mainPosition?.departmentName} />
            <Fact icon="calendar" label="Ngày đăng ký" text={onFormatDateHour(entry.createdAt)} />
            <Fact icon="calendar_check" label="Điểm danh/Tổng số tiết">
              <StatusBadge text={attended(entry)} color="Green" />
            </Fact>
          </>
        )}
      </DetailModal>
      <OptionSheet
        isOpen={sheet === 'actions'}
        onClose={close}
        options={[
          { title: 'Xoá học viên', icon: 'trash', color: colors.labels.negative, onPress: () => setSheet('confirm') },
        ]}
      />
      <ConfirmSheet
        isOpen={sheet === 'confirm'}
        onClose={close}
        title="Xoá học viên"
        text={
          <>
            Dữ liệu của học viên {name} sẽ bị xoá hoàn toàn khỏi lớp học này. Bạn có chắc muốn xoá học viên {name}?
          </>
        }
        confirmText="Xoá học viên"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => onDeletedStudent(chosen?.student?.zeniId).then(close)}
      />
    </Screen>
  )
}
