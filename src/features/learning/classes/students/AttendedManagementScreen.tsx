/*
 * Shows who is marked present in one session of a class and lets staff change those marks. The
 * class from the route supplies the sessions at once, while the students come from what useClass
 * has loaded. A session, a filter and a search text narrow the list; the edit button turns its
 * rows into checkboxes whose presses gather in `marks`, apart from the saved records. The footer
 * or the select-all sheet hands entries to `update`, which reads the class again before it sends
 * the changes. Once that is done, editing ends and the marks are dropped.
 */
import { useState } from 'react'
import { dataOf, stopAtFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ClassroomSchedule, ClassroomStudent } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import { useAppState } from '@/store'
import { attendanceOf, listMappedByRole } from '../../common/classRules'
import { onFormatDateHour } from '../../common/rules'
import { EAttendanceFilter } from '../../common/tables'
import { useSearchMode } from '../../common/useSearchMode'
import { FilterLine } from '../parts/FilterLine'
import { LearnerAvatar } from '../parts/LearnerAvatar'
import { hasRole, isStaff } from '../parts/roles'
import { everything } from '../parts/subjects'
import { isFound, nameAndCode } from '../parts/texts'
import { classChanged, useClass } from '../parts/useClass'
import { latestSession } from './rules'

const states = [
  everything,
  { id: EAttendanceFilter.attended, name: 'Đã điểm danh' },
  { id: EAttendanceFilter.not_attended, name: 'Chưa điểm danh' },
]

/**
 * Used for the options and for the chosen one alike. The scheduleId becomes the id, which onChoose
 * hands back to `pickedId`.
 */
const choiceOf = ({ scheduleId, ordering, fromDate, subject }: ClassroomSchedule) => ({
  id: scheduleId,
  name: `Tiết ${ordering ?? ''} · ${onFormatDateHour(fromDate)}`,
  description: subject?.name,
})

export default function AttendedManagementScreen({ route }: ScreenProps<'ClassAttendedManagementScreen'>) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const load = useClass(route.params.class_detail.id, route.params.class_detail)
  const classroom = load.value ?? route.params.class_detail
  // What was asked for, not necessarily what is shown: an id that matches none of the sessions
  // falls through to the default below.
  const [pickedId, setPickedId] = useState(route.params.scheduleId)
  const every = classroom.classroomSchedules ?? []
  // A lecturer starts at a session of their own subjects, while the picker still offers those of
  // the whole class.
  const own = hasRole(classroom, ERoleString.lecturer) ? listMappedByRole(classroom, zeniId, 'schedule') : every
  // Attendance opens 15 minutes before a session starts. With sessions at 8:00 and 10:00, the
  // default at 9:50 is the second, since 9:45 has passed; at 9:40 it is still the first. A
  // lecturer without sessions of their own gets the default of the whole class.
  const session = every.find(({ scheduleId }) => scheduleId === pickedId) ?? latestSession(own.length ? own : every)
  const scheduleId = session?.scheduleId ?? ''

  const search = useSearchMode('Nhập tên, mã học viên để tìm...')
  const [state, setState] = useState(everything)
  // Taken from the loaded class alone, not from the route's copy, so editing can't start before
  // the load has brought students.
  const all = load.value?.classroomStudents ?? []
  const isThere = ({ attendances }: ClassroomStudent) => !!attendanceOf(attendances, scheduleId)
  // Goes by the saved state and not by unsaved marks, so a pressed row stays in the filtered list
  // until it is saved. For not_attended the right side is false, and those without a valid record
  // pass.
  const inState = (id: string | number) =>
    all.filter(entry => id === everything.id || isThere(entry) === (id === EAttendanceFilter.attended))
  const students = inState(state.id).filter(({ student }) => isFound(student, search.text))

  /** While editing: the new mark of each entry that was pressed. */
  const [marks, setMarks] = useState<Record<string, boolean>>()
  const isMarked = (entry: ClassroomStudent) => marks?.[entry.id] ?? isThere(entry)
  // Goes through the whole class, so marks hidden by a search or filter are saved too. An absent
  // student pressed on and off again has a mark of false, which equals the saved state and doesn't
  // count.
  const changed = all.filter(entry => isMarked(entry) !== isThere(entry))
  const stopEditing = () => setMarks(undefined)
  const startEditing = () => {
    // The next session may open meanwhile.
    setPickedId(scheduleId)
    // An empty object turns editing on with nothing changed yet. Marks are keyed by entry and not
    // by session, so the session picker has to stay disabled while they exist.
    setMarks({})
  }
  const [sheet, setSheet] = useState<'all' | 'update' | 'cancel' | 'none'>()
  const close = () => setSheet(undefined)
  // Turns over the saved state of the entries it gets. The wanted marks aren't passed, so callers
  // must hand over just those whose state should change.
  const update = useAction(
    async (entries: ClassroomStudent[]) => {
      // Remembers what this screen showed before the class is fetched anew. If two students were
      // shown absent and the first has checked in since, the first no longer matches and is
      // skipped, and the second is sent with status true. Students who weren't handed over have no
      // value in the map and drop out as well.
      const shown = new Map(entries.map(entry => [entry.id, isThere(entry)]))
      const now = dataOf(await VelmoraIc.getClassDetail(classroom.id).catch(stopAtFailure)).classroomStudents ?? []
      // Whoever has checked in meanwhile keeps their time and reason.
      const changes = now
        .filter(entry => isThere(entry) === shown.get(entry.id))
        .map(entry => ({ studentId: entry.studentId, scheduleId, status: !isThere(entry) }))
      // When the fresh class leaves nothing to change, no update is sent and a plain result takes
      // the place of the answer.
      return changes.length ? VelmoraIc.updateAttendance(classroom.id, scheduleId, changes) : { data: true }
    },
    {
      success: 'Cập nhật điểm danh thành công.',
      onSaved: classChanged,
      onRefused: load.reload,
      onLost() {
        close()
        return load.reload()
      },
      onDone: stopEditing,
    },
  )
  /** Turns the saved mark of each of them over. Where all are saved so, only unsaved marks are left to drop. */
  const onUpdateAttendance = (entries: ClassroomStudent[]) => (entries.length ? update(entries) : setMarks({}))
  const attended = inState(EAttendanceFilter.attended)

  const mayEdit = isStaff(classroom) && !!session && all.length > 0
  return (
    <Screen
      title="Điểm danh"
      isWhite
      bar={search.bar}
      right={
        <>
          {search.button}
          {marks ? (
            <BarButton icon="dots_horizontal" aria-label="Chọn tất cả" onPress={() => setSheet('all')} />
          ) : (
            mayEdit && <BarButton icon="edit" aria-label="Chỉnh sửa điểm danh" onPress={startEditing} />
          )}
        </>
      }
      tools={
        !search.isOpen && (
          <>
            {session && (
              <FilterLine
                label="Tiết học:"
                title="Tiết học"
                items={every.map(choiceOf)}
                chosen={choiceOf(session)}
                disabled={!!marks}
                onChoose={({ id }) => setPickedId(String(id))}
              />
            )}
            <FilterLine
              label="Tình trạng điểm danh:"
              title="Tình trạng điểm danh"
              items={states}
              chosen={state}
              onChoose={setState}
            />
          </>
        )
      }
      footer={
        marks && (
          <>
            <Button
              text="Huỷ"
              hierarchy="secondary-gray"
              destructive
              onPress={() => (changed.length ? setSheet('cancel') : stopEditing())}
            />
            <Button
              text="Cập nhật"
              disabled={!changed.length}
              isLoading={update.isBusy}
              onPress={() => setSheet('update')}
            />
          </>
        )
      }
    >
      <PagedList
        list={{ ...load, value: load.value && students }}
        isFlush
        header={search.hits(students.length)}
        {...search.empty('Học viên của lớp sẽ hiện ở đây.')}
        emptyIcon="users"
        renderItem={entry => {
          const isOn = isMarked(entry)
          const reason = attendanceOf(entry.attendances, scheduleId)?.reason
          return (
            <Row
              left={<LearnerAvatar person={entry.student} />}
              title={nameAndCode(entry.student)}
              text={entry.student?.mainPosition?.departmentName}
              note={reason && isStaff(classroom) ? `Ngoài IP: ${reason}` : undefined}
              {...(marks && {
                role: 'checkbox',
                'aria-checked': isOn,
                // Builds on `old` and not on the marks of this render, so quick presses in a row
                // add up. For an absent student the first press stores true and the second false.
                onPress: () => setMarks(old => ({ ...old, [entry.id]: !(old?.[entry.id] ?? isThere(entry)) })),
              })}
            >
              {marks ? (
                <ChoiceMark type="checkbox" isOn={isOn} />
              ) : (
                <StatusBadge text={isOn ? 'Có mặt' : 'Chưa có mặt'} color={isOn ? 'Green' : 'Grey'} />
              )}
            </Row>
          )
        }}
      />
      <OptionSheet
        isOpen={sheet === 'all'}
        onClose={close}
        options={[
          {
            title: 'Điểm danh tất cả',
            icon: 'check_square',
            // Saves without a confirm sheet and without regard to unsaved marks: if A is saved as
            // present and B as absent, B alone is sent.
            onPress: () => onUpdateAttendance(inState(EAttendanceFilter.not_attended)),
          },
          {
            title: 'Bỏ điểm danh tất cả',
            icon: 'square',
            // Asks first, because saved records would be lost with their time and reason. With
            // nobody saved as present, clearing the marks is enough to leave the boxes empty.
            onPress: () => (attended.length ? setSheet('none') : setMarks({})),
          },
        ]}
      />
      <ConfirmSheet
        isOpen={sheet === 'update'}
        onClose={close}
        title="Cập nhật điểm danh"
        text={`Lưu thay đổi điểm danh của ${changed.length} học viên?`}
        confirmText="Lưu"
        cancelText="Đóng"
        onConfirm={() => onUpdateAttendance(changed)}
      />
      <ConfirmSheet
        isOpen={sheet === 'none'}
        onClose={close}
        title="Bỏ điểm danh tất cả"
        text={`Điểm danh của ${attended.length} học viên trong tiết này sẽ bị xoá, cùng thời gian và lý do.`}
        confirmText="Bỏ điểm danh"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => onUpdateAttendance(attended)}
      />
      <ConfirmSheet
        isOpen={sheet === 'cancel'}
        onClose={close}
        title="Huỷ thay đổi"
        text="Các thay đổi điểm danh chưa lưu sẽ bị bỏ."
        confirmText="Bỏ thay đổi"
        cancelText="Đóng"
        isDestructive
        onConfirm={stopEditing}
      />
      <AskBeforeLeaving when={changed.length > 0} />
    </Screen>
  )
}
