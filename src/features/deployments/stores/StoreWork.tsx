/*
 * Shows one store's result to those who decide on it and lets them approve it or return it with a
 * reason. The list's copy is shown first and overlaid with a fresh read, and rights are worked out
 * from the merged record. Both decisions read the result again before sending and go out only if
 * it still matches what was read. Success and refusal alike tell the screens behind, through the
 * checkGoBack callback and the resetDetailDeployment signal, so that they don't keep an old
 * status.
 */
import { useState } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { LongText } from '@/record/page/AnswerFields'
import { Block, FoldingBlock } from '@/record/page/Block'
import { DetailFrame } from '@/record/page/DetailFrame'
import { ReasonSheet } from '@/record/page/ReasonSheet'
import { useListedState } from '@/record/page/useListedState'
import { VelmoraTask } from '@/services/tasks'
import { EDeployDetailStoreStatus as EStatus } from '@/services/tasks/deployments/records'
import { hasResult } from '@/services/tasks/deployments/resultStatus'
import { boundActions, useAppState } from '@/store'
import { CompletionSentence, newestLogs } from '../shared/CompletionSentence'
import { Files } from '../shared/Files'
import { hasHistory, ResultHistory } from '../shared/ResultHistory'
import { resultIn } from '../shared/resultIn'
import { checkPermission, checkRoleAccept, checkSetting } from './approval'
import { StoreFacts } from './StoreRow'

export default function StoreWork({ route: { params } }: ScreenProps<'DetailStoreWorkScreen'>) {
  const { data, index, title, deploymentTypeApplyForMe, typeDeployment, checkGoBack } = params
  const listed = data[index]!
  // Both assertions are preconditions on whoever opens the screen: index has to lie within data,
  // and that result has to carry a taskId.
  const id = listed.taskId!
  // The list may be old by now, and who approves has to see what they approve.
  const load = useLoad(() => VelmoraTask.get_detail_stage(id), [id])
  // The fresh read wins field by field. What only the list adds, such as departmentName and
  // zoneName, survives from listed.
  const result = { ...listed, ...load.value }
  const { status, deploymentId, departmentId, attachments, settings, logs, noteCompleted } = result
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const role = useAppState(state => state.app.authVelmora?.userInfo?.role)
  // The stored role may be absent, one string or a list. Wrapping and flattening gives [],
  // ['admin'] or the list itself, so the checks get an array in each case.
  const me = { zeniId, roles: [role ?? []].flat(), deploymentTypeApplyForMe, typeDeployment }
  const canAccept = checkRoleAccept(result, me)
  // reProcessBy is left out here although checkRoleAccept counts it. Somebody known only for an
  // earlier return may decide while the result waits, but this list gives them no right to return
  // it once it is done.
  const answerable = [result.programApproverId, ...(result.approvers ?? []).map(({ zeniId }) => zeniId)]
  // A waiting result can be approved or returned by the same people. A done one fails canAccept,
  // so only checkPermission can still offer the return, without the approve button.
  const canReturn = canAccept || checkPermission(status, answerable, settings, me)

  const thread = useComments({
    token: result.commentTokenByDept,
    link: `${serviceOrigin('tasks')}/deploy/doing/detail/${deploymentId}/${id}?departmentId=${departmentId}`,
    module: 19,
    moduleName: 'Task',
    replyModuleName: 'DeployNew',
    about: result.name,
    mentionText: writerName => `${writerName} đã nhắc đến bạn trong 1 bình luận`,
    isFolded: canReturn,
  })

  // One value for both sheets keeps them from being open together. The check below sets state
  // while rendering, which React allows for a component's own state; it cannot repeat endlessly,
  // because an undefined sheet fails its condition.
  const [sheet, setSheet] = useState<'approve' | 'return'>()
  // A colleague's decision takes the question away with its button.
  if (sheet && !(sheet === 'approve' ? canAccept : canReturn)) setSheet(undefined)
  const shown = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })
  // The callback is optional, since the screen can be opened without a list that waits for an
  // answer. The signal also reaches DetailWork, whose count of finished stores depends on this
  // decision.
  const tellScreens = () => {
    checkGoBack?.({ isReload: true })
    boundActions.task.resetDetailDeployment(true)
  }
  // Used when a decision did not go through: the result may have changed, both here and in the
  // list.
  const showAnew = () => {
    tellScreens()
    load.reload()
  }
  // A status that differs between the list and the fresh read concerns the screens behind even if
  // nobody presses anything here.
  useListedState(listed.status, load.value?.status, tellScreens)
  const outcome = { onSaved: tellScreens, onDone: finish, onRefusedOrLost: showAnew }
  // Compares against the fresh read, or against the list's copy while there is none. resultIn
  // picks what is compared, so a file whose address was merely renewed does not block the
  // decision.
  const unchanged = () => stillAs(load.value ?? listed, VelmoraTask.get_detail_stage(id), resultIn)
  const approve = useAction(
    async (description: string) => {
      // The files sent back are those of the read just made, not those on screen, because their
      // addresses may have been renewed since. No files become an empty list.
      const { attachments } = await unchanged()
      return VelmoraTask.deploymentTaskUpdate({
        ...{ id, description, status: EStatus.Completed },
        attachment: attachments ?? [],
      })
    },
    {
      ...outcome,
      success: 'Đã duyệt kết quả',
      // Returning has no such handler: its sheet stays open after a refusal, so the typed reason
      // is not lost.
      onRefused() {
        // The question would cover the result that stands there now.
        setSheet(undefined)
        showAnew()
      },
    },
  )
  const giveBack = useAction(
    (reason: string) => unchanged().then(() => VelmoraTask.deployment_task_reject({ id, reason: reason.trim() })),
    { ...outcome, success: 'Đã yêu cầu xử lý lại' },
  )
  // Held by the screen and not by the sheet, so a note outlives closing the sheet and trying
  // again. It is trimmed only when it is sent.
  const [note, setNote] = useState('')

  return (
    <DetailFrame
      title="Kết quả của cửa hàng"
      load={{ ...load, value: result }}
      thread={thread}
      actions={
        canReturn && (
          <>
            <Button
              destructive
              hierarchy="secondary-gray"
              text="Yêu cầu xử lý lại"
              style={{ flex: 3 }}
              onPress={() => setSheet('return')}
            />
            {canAccept && <Button text="Duyệt" style={{ flex: 2 }} onPress={() => setSheet('approve')} />}
          </>
        )
      }
    >
      {() => (
        <>
          <Block>
            <Text preset="App/Heading/H2" role="heading" text={title} />
            <StoreFacts result={result} />
          </Block>
          <Block title="Kết quả">
            {hasResult(result) ? (
              <CompletionSentence logs={newestLogs(logs)} />
            ) : (
              <Text color={colors.text.secondary} text={checkSetting(settings)} />
            )}
            <Files title="Kết quả thực tế" items={attachments} />
            <Files title="Hình mẫu hướng dẫn" items={result.attachmentsSample} />
            {!!noteCompleted && <Text color={colors.text.secondary} text={`Ghi chú khi duyệt: ${noteCompleted}`} />}
          </Block>
          {hasHistory(result) && (
            <FoldingBlock startsFolded={logs?.length === 1} title="Lịch sử cập nhật kết quả">
              <ResultHistory {...result} />
            </FoldingBlock>
          )}
          <ConfirmSheet
            {...shown('approve')}
            title="Duyệt kết quả này?"
            confirmText="Duyệt"
            onConfirm={() => approve(note.trim())}
          >
            <LongText label="Ghi chú" placeholder="Nhập ghi chú, nếu có" value={note} onChangeText={setNote} />
          </ConfirmSheet>
          <ReasonSheet
            {...shown('return')}
            title="Yêu cầu xử lý lại?"
            question="Cửa hàng sẽ phải gửi lại kết quả."
            confirmText="Gửi yêu cầu"
            label="Lý do"
            placeholder="Nhập lý do xử lý lại"
            rule={{ maxLength: 500 }}
            onConfirm={giveBack}
          />
        </>
      )}
    </DetailFrame>
  )
}
