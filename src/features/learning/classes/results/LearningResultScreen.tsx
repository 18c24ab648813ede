/*
 * Lists the learning turns of a class with their scores and results, and lets staff suspend a
 * learner or lift the suspension. The filter goes out with the request and loads the list again,
 * while the search and a student's limit to their own turns work on what is already loaded. Cards
 * and sheets share one chosen turn, and the way to a suspension leads from the actions to the
 * confirmation. Before it is sent, the turn is compared with a freshly loaded list; once it is
 * saved, the filter is cleared, which loads the list anew.
 */
import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { rounded } from '@/core/text/rounded'
import { FilterButton } from '@/kit/lists/FilterButton'
import { countOfFilter, type Filter, type FilterLines } from '@/kit/lists/filterLines'
import { PagedList } from '@/kit/lists/PagedList'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { Classroom } from '@/services/ic/learning/classroom'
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
import { subjectChoices, subjectNameOf } from '../parts/subjects'
import { isFound, nameAndCode, tryLater } from '../parts/texts'

const { suspended } = ELearningTurnResultFull
const isSuspended = (turn?: LearningTurn) => turn?.status === suspended
/**
 * A suspension goes before the result: a suspended turn shows as suspended whatever its
 * learningResult holds.
 */
const resultOf = (turn: LearningTurn) =>
  statusOf(learningTurnResultClass, isSuspended(turn) ? suspended : turn.learningResult)
/**
 * The result decides, not the points: a turn without a learningResult gets a dash even if it has
 * an averagePoint.
 */
const scoreOf = (turn: LearningTurn) => (turn.learningResult ? rounded(turn.averagePoint) : '-')

/**
 * The ids are what the request filters by, so the items of the result line must keep the values of
 * learningTurnResultClass, not their labels.
 */
const linesOf = (classroom: Classroom) =>
  ({
    course: { title: 'Môn học', emptyText: 'Tất cả', isSingle: true, items: subjectChoices(classroom) },
    result: {
      title: 'Kết quả',
      emptyText: 'Tất cả',
      isSingle: true,
      items: learningTurnResultClass.map(({ value, label }) => ({ id: value, name: label })),
    },
  }) satisfies FilterLines
/**
 * Taken from linesOf, where satisfies checks the shape but leaves the inferred type, so the filter
 * knows its keys course and result.
 */
type Lines = ReturnType<typeof linesOf>

/** One page is all that is shown, so it is a large one. */
const getResultList = (classroomId: string, subjectId?: Id, result?: number) =>
  VelmoraIc.getLearningTurnPaging(
    { classroomId, page: 1, page_size: 500, ...(subjectId && { currentSubjectId: String(subjectId) }) },
    result,
  )

export default function LearningResultScreen({ route }: ScreenProps<'ClassLearningResultScreen'>) {
  // The class comes whole with the route and isn't loaded here, so its role and subjects are as
  // the opening page had them.
  const classroom = route.params.class_detail
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const lines = linesOf(classroom)
  // Each new object loads the list again.
  const [filter, setFilter] = useState<Filter<Lines>>({})
  // Both lines are single, so the first item is the whole choice. A line that isn't set gives
  // undefined, and the request then isn't narrowed by it.
  const getList = () => getResultList(classroom.id, filter.course?.[0]?.id, filter.result?.[0]?.id)
  const load = useLoad(getList, [classroom.id, filter])
  const search = useSearchMode('Nhập mã, tên học viên để tìm')
  // Limits the list to the user's own turns and hides the note on how many were loaded, which
  // would count the turns of others.
  const isStudent = hasRole(classroom, ERoleString.student)
  // Kept apart from the turns that are shown, because the note in the header compares the loaded
  // ones with the total. With 620 on the server it says 500/620, and a search that leaves 3 of
  // them changes neither number.
  const loaded = load.value?.data ?? []
  const turns = loaded
    .filter(({ createByStudent }) => !isStudent || isSameId(createByStudent?.zeniId, zeniId))
    .filter(({ createByStudent }) => isFound(createByStudent, search.text))
  const total = load.value?.totalCount ?? 0

  // One state for all three sheets, so no two are open at once: going on to 'confirm' also closes
  // 'actions'.
  const [sheet, setSheet] = useState<'detail' | 'actions' | 'confirm'>()
  const close = () => setSheet(undefined)
  // The turn as it was when it was chosen. Closing a sheet leaves it set and a later load doesn't
  // renew it, so it can be compared with the fresh list before a suspension.
  const [chosen, setChosen] = useState<LearningTurn>()
  const [reason, setReason] = useState('')
  // A typed reason outlives closing and reopening the same turn, but is emptied on the way to
  // another one, so it can't be sent for the wrong learner.
  const choose = (turn: LearningTurn, next: typeof sheet) => {
    if (turn.id !== chosen?.id) setReason('')
    setChosen(turn)
    setSheet(next)
  }
  const name = chosen?.createByStudent?.fullName ?? ''
  // Follows from the chosen turn: a suspended one can only be released, another only suspended.
  // Title, button, reason field and request all go by it.
  const isSuspension = !isSuspended(chosen)
  const title = isSuspension ? 'Đình chỉ học viên' : 'Bỏ đình chỉ học viên'
  const suspend = useAction(
    async (turn: LearningTurn) => {
      // The result itself may come at any time, and takes the turn out of a list that was filtered by it.
      const now = getResultList(classroom.id, turn.subjectId)
      // Only the suspension and its reason are picked out, and only for this turn, so changes to
      // other learners don't matter. A turn that is gone from the fresh list gives an empty array
      // instead of the two values.
      await stillAs({ data: [turn], totalCount: 1 }, now, ({ data }) =>
        data.flatMap(one => (one.id === turn.id ? [isSuspended(one), one.reasonSuspension] : [])),
      )
      // Sends the state that is wanted, not a toggle: for a turn that is suspended now,
      // isSuspension is false.
      return VelmoraIc.suspendLearningResult(turn.id, { isSuspension, reasonSuspension: reason })
    },
    {
      failure: tryLater,
      onRefusedOrLost: load.reload,
      onSaved: () =>
        setTimeout(() => {
          // A new object even if no filter was set, so the list loads again in either case.
          setFilter({})
          ToastShow('success', `${title} ${name} thành công.`)
        }, 500),
      onDone: () => setReason(''),
    },
  )
  // Refused input gives false and leaves the confirmation open with a message. Otherwise the sheet
  // closes when the action resolves. A reason of spaces alone is stopped here, as the button is
  // disabled only while the text is empty; lifting a suspension needs no reason.
  async function onSubmitSuspendLearningResult() {
    if (!chosen?.id) ToastShow('error', 'Học viên không tồn tại. Vui lòng kiểm tra lại.')
    else if (isSuspension && !reason.trim()) ToastShow('error', 'Vui lòng nhập lý do đình chỉ học viên.')
    else return suspend(chosen).then(close)
    return false
  }

  // Opens both ways to the actions, the long press on a card and the button in the detail. For
  // others both handlers are undefined.
  const maySuspend = isStaff(classroom)
  return (
    <Screen
      title="Kết quả học tập"
      bar={search.bar}
      right={
        <>
          {search.button}
          <FilterButton lines={lines} value={filter} onApply={setFilter} />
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
        {...search.empty('Kết quả của học viên sẽ hiện ở đây.', search.isOpen || countOfFilter(lines, filter) > 0)}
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
