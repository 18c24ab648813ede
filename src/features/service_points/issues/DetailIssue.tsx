import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { dayjs } from '@/core/time/day'
import { formatLocalTime } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { DateTimePicker } from '@/kit/dates/DateTimePicker'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { DetailFrame } from '@/record/page/DetailFrame'
import { ReasonSheet } from '@/record/page/ReasonSheet'
import { useListedState } from '@/record/page/useListedState'
import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ListEmployee } from '../shared/employeePickers'
import { ApproveSheet } from './ApproveSheet'
import { History } from './History'
import { InfoContact } from './InfoContact'
import { checkInfoMe } from './issueRights'
import { loadIssue, type OpenIssue } from './loadIssue'
import { CurrentResult, FailedContent } from './Results'
import { tellIssueScreens, useIssueSteps } from './useIssueSteps'

type SheetName = 'approve' | 'reject' | 'deadline' | 'handler' | 'history'

/** One failed check: what is wrong, what was done about it, and the steps that are this person's. */
export default function DetailIssue({ route: { params } }: ScreenProps<'DetailIssue'>) {
  const { id } = params
  const me = useAppState(state => state.app.colleague)
  const role = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const load = useLoad(() => loadIssue(id), [id])
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && load.reload())
  const issue = load.value?.issue
  useListedState(params.listed, issue?.status, tellIssueScreens)
  const steps = useIssueSteps(load.value)
  const { isMoved, deadline = issue?.duration, handler } = steps.shown
  const rights = load.value && checkInfoMe(load.value, me, role)
  const [sheet, setSheet] = useState<SheetName>()
  const canDecide = !!rights?.canApprove && !isMoved
  const isOffered = {
    approve: canDecide,
    reject: canDecide,
    deadline: rights?.canChangeDeadline,
    handler: rights?.canChangeHandler,
    history: true,
  }
  // A colleague's decision takes the question away with its button.
  if (sheet && !isOffered[sheet]) setSheet(undefined)
  // What is approved is the result that stood there. A newer one has to be seen first.
  useEffect(() => setSheet(now => (now === 'approve' ? undefined : now)), [issue?.lastTimeSuccess])
  const shown = (name: SheetName) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })

  // Only the issue says whether its new result waits for somebody.
  const sentFrom = useRef<OpenIssue>(undefined)
  useEffect(() => {
    if (!issue || !sentFrom.current || sentFrom.current === load.value) return
    sentFrom.current = undefined
    if (issue.status === EIssueStatus.WaitingForApproval) showAlert(sentText(issue.userName), [{ text: 'Đóng' }])
  }, [load.value])
  const resetData = () => {
    sentFrom.current = load.value
    steps.waitForIssue()
  }

  const about = `phiếu vi phạm chấm điểm ${issue?.issueCode ?? ''}`
  const thread = useComments({
    token: issue?.commentToken,
    link: `${serviceOrigin('tasks')}/servicepoint/violate/detail/${id}`,
    module: 18,
    moduleName: 'Task',
    replyModuleName: 'ServicePoint',
    about,
    tell: { to: [Number(issue?.createdBy)], text: `đã bình luận trong ${about}` },
  })

  return (
    <DetailFrame
      title={issue?.issueCode ? `Phiếu không đạt #${issue.issueCode}` : 'Phiếu không đạt'}
      load={load}
      thread={thread}
      isBusy={steps.isBusy}
      options={[
        rights?.canChangeDeadline && {
          title: 'Thay đổi thời hạn xử lý',
          icon: 'calendar',
          onPress: () => setSheet('deadline'),
        },
        rights?.canChangeHandler && {
          title: 'Thay đổi người xử lý',
          icon: 'user',
          onPress: () => setSheet('handler'),
        },
        { title: 'Lịch sử thay đổi', icon: 'clock', onPress: () => setSheet('history') },
      ]}
    >
      {detail => {
        const { issue, settings, logs } = detail
        const finish = rights!.canHandle && !isMoved && (
          <Button
            text={issue.status === EIssueStatus.Reject ? 'Cập nhật lại kết quả' : 'Hoàn tất xử lý'}
            onPress={() => open('FinishIssue', { data: issue, resetData, type: 1, settings })}
          />
        )
        const isNew = issue.status === EIssueStatus.New
        return (
          <>
            <InfoContact
              data={issue}
              handler={handler?.fullName ?? issue.assignToName}
              deadline={formatLocalTime(deadline, 'DD/MM/YYYY HH:mm', true) || '--'}
            />
            {!isNew && !issue.isNotNeedApprovalIssue && (
              <CurrentResult detail={detail} rights={rights!}>
                {finish}
                {canDecide && (
                  <View style={styles.buttons}>
                    <Button
                      text="Từ chối"
                      hierarchy="secondary-gray"
                      destructive
                      onPress={() => setSheet('reject')}
                      style={styles.button}
                    />
                    <Button text="Duyệt" onPress={() => setSheet('approve')} style={styles.button} />
                  </View>
                )}
              </CurrentResult>
            )}
            <FailedContent detail={detail} rights={rights!}>
              {isNew && finish}
            </FailedContent>
            <ApproveSheet {...shown('approve')} onConfirm={steps.putProcess} />
            <ReasonSheet
              {...shown('reject')}
              question="Từ chối kết quả xử lý này? Người xử lý sẽ phải gửi lại kết quả."
              label="Lý do từ chối"
              placeholder="Nhập lý do từ chối"
              rule={{ maxLength: 2000 }}
              onConfirm={steps.handleRejected}
            />
            <DateTimePicker
              {...shown('deadline')}
              {...startOf(deadline)}
              title="Thời hạn xử lý"
              enableTime
              needsTime
              isAhead
              onSubmit={(day, time) => steps.changeDeadline(dayjs(`${day} ${time}`).format())}
            />
            <ListEmployee
              onlyWorking
              isOpen={sheet === 'handler'}
              close={() => setSheet(undefined)}
              itemCheck={issue.assignTo ? [{ zeniId: issue.assignTo, fullName: issue.assignToName ?? '' }] : []}
              selectItem={steps.changeHandler}
            />
            <History {...shown('history')} logs={logs} />
          </>
        )
      }}
    </DetailFrame>
  )
}

const sentText = (approver?: string) =>
  `Bạn đã thêm kết quả xử lý không đạt thành công.\nKết quả này sẽ được chờ xét duyệt bởi ${approver || '--'}`

/** Where the choice of a new deadline begins: at the old one, or four hours from now when that is over. */
function startOf(deadline?: string | null) {
  const start = deadline && dayjs(deadline).isAfter(dayjs()) ? dayjs(deadline) : dayjs().add(4, 'hour')
  return { day: start.format('YYYY-MM-DD'), time: start.format('HH:mm') }
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
})
