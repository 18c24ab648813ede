import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { PagedList } from '@/kit/lists/PagedList'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { ELearningTurnResultFull, ERoleString } from '@/services/ic/learning/codes'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { useAppState } from '@/store'
import { onFormatDateHour } from '../../common/rules'
import { StatusChip } from '../../common/StatusChip'
import { learningTurnResultClass, statusOf } from '../../common/statuses'
import { useSearchMode } from '../../common/useSearchMode'
import { Bold } from '../parts/Bold'
import { DetailModal } from '../parts/DetailModal'
import { LearnerAvatar } from '../parts/LearnerAvatar'
import { ReasonField } from '../parts/ReasonField'
import { hasRole, isStaff } from '../parts/roles'
import { ScoreCard } from '../parts/ScoreCard'
import { everything, subjectChoices, subjectNameOf } from '../parts/subjects'
import { isFound, nameAndCode, tryLater } from '../parts/texts'
import { countOf, type Filter, noFilter, ResultFilter } from './ResultFilter'

const { suspended } = ELearningTurnResultFull
const isSuspended = (turn?: LearningTurn) => turn?.status === suspended
const resultOf = (turn: LearningTurn) =>
  statusOf(learningTurnResultClass, isSuspended(turn) ? suspended : turn.learningResult)
const scoreOf = (turn: LearningTurn) => (turn.learningResult ? (turn.averagePoint ?? 0) : '-')

/** One page is all that is shown, so it is a large one. */
function getResultList(classroomId: string, filter: Filter) {
  const { course, result } = filter
  const query = { classroomId, page: 1, page_size: 500 }
  return VelmoraIc.getLearningTurnPaging(
    course === everything ? query : { ...query, currentSubjectId: String(course.id) },
    result === everything ? '' : Number(result.id),
  )
}

export default function LearningResultScreen({ route }: ScreenProps<'ClassLearningResultScreen'>) {
  const classroom = route.params.class_detail
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [draft, setDraft] = useState(noFilter)
  // Each new object loads the list again.
  const [applied, setApplied] = useState(noFilter)
  const load = useLoad(() => getResultList(classroom.id, applied), [classroom.id, applied])
  const search = useSearchMode('Nhập mã, tên học viên để tìm')
  const isStudent = hasRole(classroom, ERoleString.student)
  const loaded = load.value?.data ?? []
  const turns = loaded
    .filter(({ createByStudent }) => !isStudent || isSameId(createByStudent?.zeniId, zeniId))
    .filter(({ createByStudent }) => isFound(createByStudent, search.text))
  const total = load.value?.totalCount ?? 0

  const [sheet, setSheet] = useState<'detail' | 'actions' | 'confirm'>()
  const close = () => setSheet(undefined)
  const [chosen, setChosen] = useState<LearningTurn>()
  const [reason, setReason] = useState('')
  const choose = (turn: LearningTurn, next: typeof sheet) => {
    if (turn.id !== chosen?.id) setReason('')
    setChosen(turn)
    setSheet(next)
  }
  const name = chosen?.createByStudent?.fullName ?? ''
  const isSuspension = !isSuspended(chosen)
  const title = isSuspension ? 'Đình chỉ học viên' : 'Bỏ đình chỉ học viên'
  const suspend = useAction(VelmoraIc.suspendLearningResult, {
    failure: tryLater,
    onRefused: load.reload,
    onSaved: () =>
      setTimeout(() => {
        setApplied({ ...noFilter })
        ToastShow('success', `${title} ${name} thành công.`)
      }, 500),
    onDone: () => setReason(''),
  })
  async function onSubmitSuspendLearningResult() {
    if (!chosen?.id) ToastShow('error', 'Học viên không tồn tại. Vui lòng kiểm tra lại.')
    else if (isSuspension && !reason.trim()) ToastShow('error', 'Vui lòng nhập lý do đình chỉ học viên.')
    else return suspend(chosen.id, { isSuspension, reasonSuspension: reason }).then(close)
    return false
  }

  const maySuspend = isStaff(classroom)
  return (
    <Screen
      title="Kết quả học tập"
      bar={search.bar}
      right={
        <>
          {search.button}
          <ResultFilter
            subjects={subjectChoices(classroom)}
            applied={applied}
            draft={draft}
            onChange={setDraft}
            onApply={() => setApplied({ ...draft })}
          />
        </>
      }
    >
      <PagedList
        list={{ ...load, value: load.value && turns }}
        header={
          search.hits(turns.length) ??
          (!isStudent && total > loaded.length && (
            <Text
              color={colors.labels.tertiary}
              style={{ paddingHorizontal: 16, paddingBottom: 8 }}
              text={`Đang hiển thị ${loaded.length}/${total} kết quả`}
            />
          ))
        }
        {...search.empty('Kết quả của học viên sẽ hiện ở đây.', search.isOpen || countOf(applied) > 0)}
        emptyIcon="award"
        firstCount={7}
        renderItem={turn => (
          <ScoreCard
            left={<LearnerAvatar person={turn.createByStudent} size={30} />}
            title={nameAndCode(turn.createByStudent)}
            text={subjectNameOf(classroom, turn)}
            score={scoreOf(turn)}
            statusLabel="Kết quả"
            status={resultOf(turn)}
            onPress={() => choose(turn, 'detail')}
            onLongPress={maySuspend ? () => choose(turn, 'actions') : undefined}
          />
        )}
      />
      <DetailModal
        isOpen={sheet === 'detail'}
        onClose={close}
        list={turns}
        chosen={chosen}
        onChoose={turn => choose(turn, 'detail')}
        personOf={turn => turn.createByStudent}
        onActionMore={maySuspend ? () => setSheet('actions') : undefined}
      >
        {turn => (
          <>
            <Fact icon="book_open" label="Môn học" text={subjectNameOf(classroom, turn)} />
            <Fact icon="calendar_check" label="Ngày hoàn thành" text={onFormatDateHour(turn.completeDate)} />
            <Fact icon="award" label="Điểm" text={scoreOf(turn)} />
            <Fact icon="check_circle" label="Kết quả">
              <StatusChip status={resultOf(turn)} />
              {isSuspended(turn) && !!turn.reasonSuspension && <Text text={`Lý do: ${turn.reasonSuspension}`} />}
            </Fact>
          </>
        )}
      </DetailModal>
      <OptionSheet
        isOpen={sheet === 'actions'}
        onClose={close}
        title={name}
        options={[{ title, icon: 'user_x', onPress: () => setSheet('confirm') }]}
      />
      <ConfirmSheet
        isOpen={sheet === 'confirm'}
        onClose={close}
        title={title}
        text={
          <>
            Học viên <Bold text={name} /> sẽ {isSuspension ? 'không thể' : 'được'} tiếp tục học và thi môn{' '}
            {chosen && subjectNameOf(classroom, chosen)}.
          </>
        }
        confirmText={isSuspension ? 'Đình chỉ' : 'Bỏ đình chỉ'}
        cancelText="Đóng"
        isDestructive={isSuspension}
        disabled={isSuspension && !reason}
        onConfirm={onSubmitSuspendLearningResult}
      >
        {isSuspension && <ReasonField value={reason} onChangeText={setReason} />}
      </ConfirmSheet>
    </Screen>
  )
}
