/*
 * Shows one request with its employee, its subject and its comments, lets the user approve it, and
 * steps through the list it was opened from. Detail first loads the request, then its requester,
 * and builds the comment thread from both. Edits live in the draft, the note and the chosen
 * reason, and approving reads them at the moment of the press. Success closes the screen, while a
 * refusal reloads the request.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { isSameId } from '@/core/isSameId'
import { failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { formatTime } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LongFact } from '@/kit/page/LongFact'
import { Screen } from '@/kit/page/Screen'
import { useAskFirst } from '@/kit/page/useBeforeLeaving'
import { PersonRow } from '@/kit/people/PersonRow'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { type CommentOptions, useComments } from '@/record/comments/useComments'
import { leaveThreadOf } from '@/record/leave/leaveThread'
import { boundActions, useAppState } from '@/store'
import { NoteInput } from '../shared/ApprovalCard'
import { useDraft } from '../shared/draft'
import { ApprovedRequest, workChanges } from './ApprovedRequest'
import { approveRequest } from './decide'
import type { RequestKey } from './feature'
import { DetailApproveWork, DetailLeave, DetailWork } from './forms'
import { checkTypeData, employeeOf, type LoadedRequest } from './loadRequest'
import { RequestStatus } from './RequestStatus'
import { ETypeRequest, isOpen, statusOf, typeLook, unreadable } from './request'

/**
 * A leave request uses the thread of the leave itself, and so does the time before anything is
 * loaded, with an undefined leave. Other requests use the comment token and link of the request,
 * and tell the employee about a comment.
 */
function threadOf(loaded: LoadedRequest | undefined, employee: LoadedRequest['employee']): CommentOptions {
  if (!loaded || loaded.leave) return leaveThreadOf(loaded?.leave)
  const { id, dataId, type, commentToken } = loaded.request
  const about = typeLook(type).title.toLowerCase()
  return {
    token: commentToken,
    link: `${serviceOrigin('hr')}/supervisor/employeerequest?employeeRequestId=${id}&dataId=${dataId ?? ''}&type=${type}`,
    module: 3,
    moduleName: 'Recruitment',
    about,
    isFolded: true,
    tell: { to: [employee?.zeniId], text: `đã bình luận trong ${about} của bạn` },
  }
}

/** One request with what it is about. It is approved here, and rejected in the list. */
export default function DetailScreenRequest({ route }: ScreenProps<'DetailScreenRequest'>) {
  const { itemChosen, listItem } = route.params
  const [item, setItem] = useState(itemChosen)
  // The key remounts Detail for each request. Without it the load, which has no dependencies,
  // would stay with the first one, and the draft, note and reason would carry over to the next.
  return <Detail key={item.id} item={item} listItem={listItem} handleNextDetail={setItem} />
}

type DetailProps = { item: RequestKey; listItem: RequestKey[]; handleNextDetail: (item: RequestKey) => void }

function Detail({ item, listItem, handleNextDetail }: DetailProps) {
  const myId = useAppState(state => state.app.colleague?.id)
  const load = useLoad(() => checkTypeData(item), [])
  const loaded = load.value
  const asked = loaded?.request
  // Runs again once the request's id is known; before that it yields undefined. Until the
  // requester arrives, the employee that came with the request stands in.
  const requester = useLoad(async () => ({ data: asked && (await employeeOf(asked)) }), [asked?.id])
  const employee = requester.value ?? loaded?.employee
  const thread = useComments(threadOf(loaded, employee))
  const { draftOf, edit, isBegun } = useDraft()
  const [approverNote, setApproverNote] = useState('')
  const [chosenReason, setReason] = useState<string | null>()
  // Undefined means untouched and takes the checkinNote of the record, or of the subject if there
  // is no record. Null means the reason was removed, and must not fall back to the old note.
  const reason = chosenReason === undefined ? (loaded?.record ?? loaded?.subject)?.checkinNote || null : chosenReason

  // The presence of clocked decides what is sent: with it the edited times, marks and reason,
  // without it the leave and the trimmed note.
  const approve = useAction(
    ({ request, leave, record, clocked }: LoadedRequest) =>
      approveRequest(
        request,
        clocked
          ? workChanges(clocked, record, draftOf(clocked), reason)
          : { leave, approverNote: approverNote.trim(), leaveFailure: failureTexts.usual },
      ),
    {
      // The added sentence says that the hours stay as they were approved before. It appears only
      // if the request was already done and the user had begun to edit, since only then would they
      // expect their own times to count.
      onSaved({ wasDone }, { request }) {
        const message = typeLook(request.type).approval?.success
        ToastShow('success', wasDone && isBegun ? `${message}. Giờ công giữ nguyên như lần duyệt trước.` : message)
        boundActions.approvedRequest.getApprovedRequestStatus({ message, id: request.id })
      },
      onDone: finish,
      // A refusal may mean that the request has changed meanwhile, so it is loaded again. The
      // store gets false in place of a message and id.
      onRefused() {
        load.reload()
        boundActions.approvedRequest.getApprovedRequestStatus(false)
      },
      failureTime: 5000,
    },
  )

  // Needs a readable subject, a request that is still open, and a requester other than the user.
  // The same condition governs the button, the form and the question before leaving.
  const mayApprove = !!loaded?.subject && isOpen(loaded.request) && !isSameId(loaded.request.requesterId, myId)
  const askFirst = useAskFirst()
  // Is -1 when the request isn't in the list, which hides the "3/10" counter.
  const index = listItem.findIndex(({ id }) => isSameId(id, item.id))
  const arrow = (label: string, icon: 'chevron_left' | 'chevron_right', step: number) => {
    // Without the check for a negative index, -1 + 1 would lead to the first request. At either
    // end the lookup gives undefined and disables the arrow, as does a running approval.
    const next = index < 0 || approve.isBusy ? undefined : listItem[index + step]
    // The step goes through askFirst because the remount discards whatever has been entered.
    return (
      <Button
        aria-label={label}
        hierarchy="secondary-gray"
        icon={<Icon name={icon} size={24} color={next ? colors.labels.primary : colors.labels.disabled} />}
        disabled={!next}
        onPress={() => next && askFirst(() => handleNextDetail(next))}
      />
    )
  }
  // The empty view takes the place of the approve button, so the arrows stay at the right. With
  // nothing to approve and an empty list there are no buttons.
  const buttons = (mayApprove || listItem.length > 0) && (
    <>
      {mayApprove ? (
        <Button
          text={typeLook(loaded.request.type).approval?.text}
          isLoading={approve.isBusy}
          onPress={() => approve(loaded)}
        />
      ) : (
        <View style={styles.gap} />
      )}
      {listItem.length > 0 && arrow('Phiếu trước', 'chevron_left', -1)}
      {listItem.length > 0 && arrow('Phiếu sau', 'chevron_right', 1)}
    </>
  )
  // The comment bar replaces the buttons in the footer while the thread has one. Pulling down
  // reloads the request and its comments together. A request without a subject still opens, with a
  // text saying that it can't be approved.
  return (
    <Screen
      title="Chi tiết yêu cầu"
      backIcon="x_close"
      right={
        index >= 0 && (
          <Text color={colors.text.tertiary} style={styles.place} text={`${index + 1}/${listItem.length}`} />
        )
      }
      scrolls
      scrollRef={thread.scrollRef}
      onRefresh={() => Promise.all([load.reload(), thread.reload()])}
      footer={thread.hasBar ? <CommentBar thread={thread} /> : buttons}
    >
      <LoadView load={load}>
        {({ request, subject, leave, record, clocked }) => (
          <>
            <PersonRow
              isCard
              zeniId={employee?.zeniId}
              name={employee?.fullName}
              text={[employee?.userId, employee?.jobtitleName].filter(Boolean).join(' · ')}
              note={employee?.departmentName}
            />
            <Card title={typeLook(request.type).title} right={<RequestStatus status={statusOf(request)} />}>
              {!subject && <Text color={colors.text.negative} text={`${unreadable}, nên không thể duyệt.`} />}
              <Fact isBeside label="Gửi lúc" text={formatTime(request.createdAt, 'DD/MM/YYYY HH:mm', true)} />
              <LongFact label="Ghi chú" text={request.requestNote} />
            </Card>
            {leave && <DetailLeave leave={leave} />}
            {record && <DetailApproveWork record={record} asked={subject} />}
            {subject && request.type === ETypeRequest.createWork && <DetailWork work={subject} />}
            {mayApprove &&
              (clocked ? (
                <ApprovedRequest
                  clocked={clocked}
                  draft={draftOf(clocked)}
                  onEdit={edit}
                  reason={reason}
                  onReason={setReason}
                />
              ) : (
                <Card>
                  <NoteInput label="Ghi chú của người duyệt" value={approverNote} onChange={setApproverNote} />
                </Card>
              ))}
            <Comments thread={thread} />
          </>
        )}
      </LoadView>
      <AskBeforeLeaving when={mayApprove && (isBegun || chosenReason !== undefined || !!approverNote.trim())} />
    </Screen>
  )
}

const styles = StyleSheet.create({ gap: { flex: 1 }, place: { ...commonStyle.evenDigits, paddingRight: 16 } })
