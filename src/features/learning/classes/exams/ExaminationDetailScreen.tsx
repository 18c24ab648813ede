/*
 * Runs one exam of a class: opening it, changing its window, cancelling it, and reopening or
 * wiping the attempt of a single learner. The status of the exam yields one possible action, which
 * decides the buttons, the menus and whether learners are listed. The sheets lead from one to the
 * next through one state, while chosen and asked remember whom and what they are about. Writes are
 * preceded by a comparison of what was shown with what the server now holds, and a refusal or a
 * lost answer reads the learners and the exam again.
 */
import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { dataIfAny, isRefused } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { Classroom, ClassroomExam, ExamWindow } from '@/services/ic/learning/classroom'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { checkClassExamStatus } from '../../common/classRules'
import { useSearchMode } from '../../common/useSearchMode'
import { DetailModal } from '../parts/DetailModal'
import { isFound } from '../parts/texts'
import { classChanged } from '../parts/useClass'
import { actionOf, type ExamTimes, type WindowAction, wordsOf } from './examWindow'
import { AttemptRows, ExamState, ItemStudentLearningTurn } from './rows'

/**
 * Rendered only after somebody has asked for a window, so its code can wait until then.
 */
const DateTimePickerModal = lazily(() => import('./DateTimePickerModal'))

/**
 * Only one of these is open at a time; moving from a menu to its confirmation just replaces the
 * name.
 */
type SheetName = 'window' | 'examActions' | 'cancelExam' | 'learner' | 'learnerActions' | 'cancelResult'

export default function ExaminationDetailScreen({ route }: ScreenProps<'ClassExamDetailScreen'>) {
  const { exam_detail, class_id, schedule_start_date, studentLists } = route.params
  // Begins as the copy from the route and is replaced by readExam, because the request for the
  // learners doesn't bring the exam's window.
  const [classExam, setClassExam] = useState(exam_detail)
  // A missing time becomes null here, the form in which ExamTimes holds an unset opening or
  // closing time.
  const { id, exam, startDateTime = null, endDateTime = null } = classExam
  const name = exam?.name ?? ''
  const learners = useLoad(() => VelmoraIc.getLearningTurnExamList(id), [id])
  /** The exam itself comes with its class. */
  async function readExam() {
    // Without a class id, or when the class can't be read, nothing is found and the exam already
    // shown stays.
    const classroom = class_id ? await dataIfAny(VelmoraIc.getClassDetail(class_id)) : undefined
    const found = classroom?.classroomExamManagements?.find(one => one.id === id)
    if (found) setClassExam(found)
    return found
  }
  // Replaces the reload of the list by one that also reads the exam, side by side, so that pulling
  // to refresh updates the status as well as the learners.
  const load = { ...learners, reload: async () => void (await Promise.all([learners.reload(), readExam()])) }
  const status = checkClassExamStatus(classExam)
  const search = useSearchMode('Nhập mã, tên học viên để tìm')
  // Undefined until the learners are loaded. The detail sheet receives this same filtered list, so
  // it covers the search results and not the whole class.
  const entries = load.value?.filter(({ createByStudent }) => isFound(createByStudent, search.text))

  const [sheet, setSheet] = useState<SheetName>()
  const close = () => setSheet(undefined)
  const sheetOf = (name: SheetName) => ({ isOpen: sheet === name, onClose: close })
  // Stays set when a sheet closes, since the sheets for reopening and for wiping a result still
  // need the person after the detail sheet has gone.
  const [chosen, setChosen] = useState<LearningTurnExam>()
  const learner = chosen?.createByStudent
  const learnerName = learner?.fullName ?? ''
  const learnerIds = learner ? [learner.zeniId] : []
  // The action stays what was asked for: the exam may begin while somebody picks its times.
  const [asked, setAsked] = useState<{ action: WindowAction; times: ExamTimes; from: ClassroomExam }>()
  // Undefined until a window has been asked for, which also keeps the picker sheet from being
  // rendered.
  const words = asked && wordsOf(asked.action, name, learnerName)
  const askWindow = (
    action: WindowAction,
    times = asked?.times ?? { fromDate: null, toDate: null, isOpenNow: false },
  ) => {
    // Keeps the exam as it was shown at this moment, so the later comparison is with what the
    // person decided on, even if classExam is refreshed meanwhile. Without times of its own, a
    // request takes over those picked before, so closing the sheet and asking again doesn't lose
    // them.
    setAsked({ action, times, from: classExam })
    setSheet('window')
  }

  /** What a colleague has changed since is to be seen before anybody decides again. */
  const seenFirst = (caught: unknown): never => {
    // Only a refusal closes the sheet; after any other failure it stays open for another try. The
    // error is thrown on in both cases, which is what stops the write that would follow.
    if (isRefused(caught)) close()
    throw caught
  }
  const windowIn = ({ classroomExamManagements }: Classroom) => {
    // Reduces a class to the two times of this exam, so that other changes, such as a new student,
    // don't count as a different window.
    const found = classroomExamManagements?.find(one => one.id === id)
    return [found?.startDateTime, found?.endDateTime]
  }
  // The shown exam is wrapped in a minimal class so that windowIn can read both sides. The result
  // is the class just read, whose students are used when a window is sent. Without a class id
  // there is nothing to compare and the result is undefined.
  const sameWindow = async (shown = classExam) =>
    class_id
      ? stillAs({ id: class_id, classroomExamManagements: [shown] }, VelmoraIc.getClassDetail(class_id), windowIn)
      : undefined
  /** For what wipes an attempt: the learner may have begun another one. A status also changes by itself. */
  const sameAttempt = () =>
    stillAs([chosen!], VelmoraIc.getLearningTurnExamList(id), all =>
      all.flatMap(one =>
        one.id === chosen?.id ? [[one.startTime, one.timeSubmit, one.sumPoint, one.examEndTime]] : [],
      ),
    )

  // The learners reload on their own, but the exam is awaited because the decision to close
  // depends on it. Suppose 'isOpen' was asked and the exam now yields 'isUpdate': somebody has
  // opened it, and the sheet closes. If it still yields 'isOpen', or can't be read, the sheet
  // stays with its times for another try.
  async function onRefused() {
    classChanged()
    learners.reload()
    const found = await readExam()
    // It has begun, or a colleague has opened or cancelled it: another try would be refused too.
    if (found && actionOf(checkClassExamStatus(found)?.value) !== asked?.action) close()
  }
  /** A second reopening would wipe what the learner has answered since: the list shows first whether it is needed. */
  function onLost() {
    if (asked?.action === 'isReOpen') close()
    return onRefused()
  }
  const onClassExamConfig = useAction(
    async (window: Omit<ExamWindow, 'studentIds'>) => {
      // Reopening concerns the chosen learner alone, so the attempt is compared and not the
      // window, and only that one id is sent.
      if (asked?.action === 'isReOpen') {
        await sameAttempt().catch(seenFirst)
        return VelmoraIc.reOpenClassExam(id, { ...window, studentIds: learnerIds })
      }
      // Both calls take the same arguments, so only the function differs. Any action other than
      // 'isOpen' that gets this far is sent as an update.
      const send = asked?.action === 'isOpen' ? VelmoraIc.openClassExam : VelmoraIc.updateClassExam
      // Whoever has joined since this page opened takes the exam too.
      const students = (await sameWindow(asked?.from).catch(seenFirst))?.classroomStudents ?? studentLists ?? []
      // The students come from the class just read, else from the route, else the list is empty.
      // The ids here are studentId, while the calls for a single learner send zeniId.
      return send(id, { ...window, studentIds: students.map(({ studentId }) => studentId) })
    },
    { success: words?.toastMessage, onSaved: classChanged, onRefused, onLost, onDone: finish },
  )
  const onCancelClassExam = useAction(
    async () => {
      // Compares with the exam as it is shown now, not with asked.from, since no window has been
      // asked for on this path. If the comparison rejects, the cancellation isn't sent.
      await sameWindow()
      return VelmoraIc.cancelClassExam(id)
    },
    {
      success: 'Đã huỷ kỳ thi thành công.',
      onSaved: classChanged,
      onRefusedOrLost: onRefused,
      // The window is emptied on the screen at once, without waiting for the server; half a second
      // later the learners and the exam are read again and replace this local state.
      onDone() {
        setClassExam({ ...classExam, startDateTime: undefined, endDateTime: undefined })
        setTimeout(load.reload, 500)
      },
    },
  )
  const onCancelResult = useAction(
    async () => {
      // Awaited before the wipe, so a rejection here keeps the result from being cancelled.
      await sameAttempt()
      return VelmoraIc.cancelClassExamByStudent(id, learnerIds)
    },
    {
      success: `Đã huỷ kết quả bài thi ${name} cho học viên ${learnerName}`,
      onSaved: classChanged,
      onRefusedOrLost: onRefused,
      onDone: finish,
    },
  )

  // 'isOpen' gives the footer button and no learners, 'isUpdate' the menu in the header,
  // 'isReOpen' the actions on a single learner. With any other value none of these is offered.
  const action = actionOf(status?.value)
  const isUnopened = action === 'isOpen'
  const red = { icon: 'trash', color: colors.labels.negative } as const
  // For an unopened exam the list is forced to be empty, but only once the learners have loaded;
  // until then the value stays undefined, so loading and failure still show.
  return (
    <Screen
      title="Chi tiết kỳ thi"
      bar={search.bar}
      right={
        <>
          {!isUnopened && search.button}
          {action === 'isUpdate' && (
            <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn kỳ thi" onPress={() => setSheet('examActions')} />
          )}
        </>
      }
      tools={!search.isOpen && <Row isLast title={name} note={<ExamState exam={classExam} />} />}
      footer={isUnopened && <Button text="Mở kỳ thi" onPress={() => askWindow('isOpen')} />}
    >
      <PagedList
        list={{ ...load, value: isUnopened ? load.value && [] : entries }}
        header={search.hits(entries?.length ?? 0)}
        {...(isUnopened
          ? { emptyText: 'Kỳ thi chưa được tạo', emptyHint: 'Chọn thời gian thi để học viên vào làm bài.' }
          : search.empty('Học viên được dự thi sẽ hiện ở đây.'))}
        emptyIcon={isUnopened ? 'clipboard_check' : 'users'}
        firstCount={7}
        renderItem={entry => (
          <ItemStudentLearningTurn
            item={entry}
            onItemPress={() => {
              // Set together with the sheet's name, as the detail sheet would otherwise open on
              // the learner looked at before.
              setChosen(entry)
              setSheet('learner')
            }}
          />
        )}
      />
      <OptionSheet
        {...sheetOf('examActions')}
        options={[
          {
            title: 'Chỉnh sửa thời gian',
            icon: 'edit',
            // Starts from the exam's present window. Without these times askWindow would take over
            // whatever was picked last, perhaps for a different action.
            onPress: () => askWindow('isUpdate', { fromDate: startDateTime, toDate: endDateTime, isOpenNow: false }),
          },
          { title: 'Huỷ kỳ thi', ...red, onPress: () => setSheet('cancelExam') },
        ]}
      />
      <DetailModal
        {...sheetOf('learner')}
        list={entries ?? []}
        chosen={chosen}
        onChoose={setChosen}
        personOf={entry => entry.createByStudent}
        // Before the exam has begun, a new window would be everybody's.
        onActionMore={action === 'isReOpen' ? () => setSheet('learnerActions') : undefined}
      >
        {entry => (
          <>
            <Fact icon="building_01" label="Đơn vị" text={learner?.mainPosition?.departmentName} />
            <AttemptRows entry={entry} score={entry.sumPoint} />
          </>
        )}
      </DetailModal>
      <OptionSheet
        {...sheetOf('learnerActions')}
        title={learnerName}
        options={[
          { title: 'Mở thi lại', icon: 'refresh_cw_01', onPress: () => askWindow('isReOpen') },
          { title: 'Huỷ kết quả', ...red, onPress: () => setSheet('cancelResult') },
        ]}
      />
      {asked && words && (
        <DateTimePickerModal
          {...sheetOf('window')}
          action={words}
          text={asked.action === 'isReOpen' ? `${name} · ${learnerName}` : name}
          classStart={schedule_start_date}
          times={asked.times}
          onChange={times => setAsked({ ...asked, times })}
          onSend={onClassExamConfig}
        />
      )}
      <ConfirmSheet
        {...sheetOf('cancelExam')}
        title="Xác nhận huỷ kỳ thi"
        text="Bạn có chắc muốn huỷ kỳ thi này?"
        confirmText="Huỷ kỳ thi"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => onCancelClassExam().then(close)}
      />
      <ConfirmSheet
        {...sheetOf('cancelResult')}
        title="Huỷ kết quả"
        text={`Bạn có chắc muốn huỷ kết quả học viên ${learnerName} ?\nLưu ý: Điểm của bài thi này sẽ về 0 điểm.`}
        confirmText="Huỷ kết quả"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => onCancelResult().then(close)}
      />
    </Screen>
  )
}
