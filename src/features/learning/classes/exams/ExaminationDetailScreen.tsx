import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { dataIfAny } from '@/core/load/result'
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
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ExamWindow } from '@/services/ic/learning/classroom'
import { EClassExamStatus } from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { checkClassExamStatus } from '../../common/classRules'
import { useSearchMode } from '../../common/useSearchMode'
import { DetailModal } from '../parts/DetailModal'
import { isFound } from '../parts/texts'
import { classChanged } from '../parts/useClass'
import { actionOf, type ExamTimes } from './examWindow'
import { AttemptRows, ExamState, ItemStudentLearningTurn } from './rows'

const DateTimePickerModal = lazily(() => import('./DateTimePickerModal'))

type SheetName = 'window' | 'examActions' | 'cancelExam' | 'learner' | 'learnerActions' | 'cancelResult'

export default function ExaminationDetailScreen({ route }: ScreenProps<'ClassExamDetailScreen'>) {
  const { exam_detail, class_id, schedule_start_date, studentLists } = route.params
  const [classExam, setClassExam] = useState(exam_detail)
  const { id, exam, startDateTime = null, endDateTime = null } = classExam
  const name = exam?.name ?? ''
  const load = useLoad(() => VelmoraIc.getLearningTurnExamList(id), [id])
  const status = checkClassExamStatus(classExam)
  const search = useSearchMode('Nhập mã, tên học viên để tìm')
  const entries = load.value?.filter(({ createByStudent }) => isFound(createByStudent, search.text))

  const [sheet, setSheet] = useState<SheetName>()
  const close = () => setSheet(undefined)
  const sheetOf = (name: SheetName) => ({ isOpen: sheet === name, onClose: close })
  const [chosen, setChosen] = useState<LearningTurnExam>()
  const learner = chosen?.createByStudent
  const learnerName = learner?.fullName ?? ''
  const learnerIds = learner ? [learner.zeniId] : []
  const [times, setTimes] = useState<ExamTimes>()
  const askWindow = (first = times ?? { fromDate: null, toDate: null, isOpenNow: false }) => {
    setTimes(first)
    setSheet('window')
  }

  const action = actionOf(status?.value, name, learnerName)
  async function onRefused() {
    classChanged()
    load.reload()
    const classroom = class_id ? await dataIfAny(VelmoraIc.getClassDetail(class_id)) : undefined
    const found = classroom?.classroomExamManagements?.find(one => one.id === id)
    if (!found) return
    setClassExam(found)
    // A colleague has opened or cancelled it: what was about to be confirmed would mean something else now.
    if (checkClassExamStatus(found)?.value !== status?.value) close()
  }
  const onClassExamConfig = useAction(
    (window: Omit<ExamWindow, 'studentIds'>) => {
      if (action.type === 'isReOpen') return VelmoraIc.reOpenClassExam(id, { ...window, studentIds: learnerIds })
      const send = action.type === 'isOpen' ? VelmoraIc.openClassExam : VelmoraIc.updateClassExam
      return send(id, { ...window, studentIds: (studentLists ?? []).map(({ studentId }) => studentId) })
    },
    { success: action.toastMessage, onSaved: classChanged, onRefused, onDone: finish },
  )
  const onCancelClassExam = useAction(VelmoraIc.cancelClassExam, {
    success: 'Đã huỷ kỳ thi thành công.',
    onSaved: classChanged,
    onRefused,
    onDone() {
      setClassExam({ ...classExam, startDateTime: undefined, endDateTime: undefined })
      setTimeout(load.reload, 500)
    },
  })
  const onCancelResult = useAction(VelmoraIc.cancelClassExamByStudent, {
    success: `Đã huỷ kết quả bài thi ${name} cho học viên ${learnerName}`,
    onSaved: classChanged,
    onRefused,
    onDone: finish,
  })

  const isUnopened = status?.value === EClassExamStatus.not_open
  const red = { icon: 'trash', color: colors.labels.negative } as const
  return (
    <Screen
      title="Chi tiết kỳ thi"
      bar={search.bar}
      right={
        <>
          {!isUnopened && search.button}
          {action.type === 'isUpdate' && (
            <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn kỳ thi" onPress={() => setSheet('examActions')} />
          )}
        </>
      }
      tools={!search.isOpen && <Row isLast title={name} note={<ExamState exam={classExam} />} />}
      footer={isUnopened && <Button text="Mở kỳ thi" onPress={() => askWindow()} />}
    >
      {isUnopened && !load.failure ? (
        <StateView
          title="Kỳ thi chưa được tạo"
          text="Chọn thời gian thi để học viên vào làm bài."
          icon="clipboard_check"
        />
      ) : (
        <PagedList
          list={{ ...load, value: isUnopened ? undefined : entries }}
          header={search.hits(entries?.length ?? 0)}
          {...search.empty('Học viên được dự thi sẽ hiện ở đây.')}
          emptyIcon="users"
          firstCount={7}
          renderItem={entry => (
            <ItemStudentLearningTurn
              item={entry}
              onItemPress={() => {
                setChosen(entry)
                setSheet('learner')
              }}
            />
          )}
        />
      )}
      <OptionSheet
        {...sheetOf('examActions')}
        options={[
          {
            title: 'Chỉnh sửa thời gian',
            icon: 'edit',
            onPress: () => askWindow({ fromDate: startDateTime, toDate: endDateTime, isOpenNow: false }),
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
        onActionMore={action.type === 'isReOpen' ? () => setSheet('learnerActions') : undefined}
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
          { title: 'Mở thi lại', icon: 'refresh_cw_01', onPress: () => askWindow() },
          { title: 'Huỷ kết quả', ...red, onPress: () => setSheet('cancelResult') },
        ]}
      />
      {times && (
        <DateTimePickerModal
          {...sheetOf('window')}
          action={action}
          text={action.type === 'isReOpen' ? `${name} · ${learnerName}` : name}
          classStart={schedule_start_date}
          times={times}
          onChange={setTimes}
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
        onConfirm={() => onCancelClassExam(id).then(close)}
      />
      <ConfirmSheet
        {...sheetOf('cancelResult')}
        title="Huỷ kết quả"
        text={`Bạn có chắc muốn huỷ kết quả học viên ${learnerName} ?\nLưu ý: Điểm của bài thi này sẽ về 0 điểm.`}
        confirmText="Huỷ kết quả"
        cancelText="Đóng"
        isDestructive
        onConfirm={() => onCancelResult(id, learnerIds).then(close)}
      />
    </Screen>
  )
}
