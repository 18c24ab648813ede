import { lazily } from '@/core/load/lazily'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { type Load, useLoad } from '@/core/load/useLoad'
import { exchangeTotalTime, minutesText } from '@/core/time/hoursText'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type OverTimeApproval, type OverTimeMember } from '@/services/hr/attendance/approval'
import { useAppState } from '@/store'
import { ApproveItem } from '../../shared/ApproveItem'
import { clockedOfOverTime, sentText, shownText } from '../../shared/approvalTimes'
import { missingNote, useDraft } from '../../shared/draft'
import { type ApprovalData, useApprovalData } from '../useApprovalData'
import { DetailFrame, employeeOf, type Steps, useSteps } from './DetailFrame'
import {
  changeNow,
  overTimeAfter,
  overTimeNow,
  recorded,
  refusalOfOverTime,
  reloadDataWorkList,
  seenOfOverTime,
  tellLists,
  timeToRead,
} from './decisions'
import { Traces } from './Traces'

const ApprovalCard = lazily(async () => ({ default: (await import('../../shared/ApprovalCard')).ApprovalCard }))

/** One overtime check-in. The list has all that is known of it: only the employee is asked for. */
export default function ApproveOverTimeDetail({ route }: ScreenProps<'ApprovedOverTime'>) {
  const steps = useSteps(route.params)
  const approval = useApprovalData()
  return <Detail key={steps.entry.id} steps={steps} approval={approval} />
}

function Detail({ steps, approval }: { steps: Steps<OverTimeMember>; approval: Load<ApprovalData> }) {
  const { entry } = steps
  const { id, orgId, employeeId, overTimeCheckIn: own } = entry
  const myId = useAppState(state => state.app.colleague?.id)
  const [employee] = useLoad(async () => ({ data: [await employeeOf(employeeId)] }), []).value ?? []
  const clocked = clockedOfOverTime(entry)
  const { draftOf, edit, forgetEdits, isBegun } = useDraft()
  const draft = draftOf(clocked, entry.approveNote)
  const minutes = clocked.minutesOf(draft)
  const checkinTime = clocked.frame.start.format('HH:mm')
  const checkoutTime = clocked.frame.end.format('HH:mm')

  const bodyOf = (status: number): OverTimeApproval => {
    const decision = { id, signOverTimeId: id, status, approvedNote: draft.note }
    if (status !== EApproveStatus.approve) return decision
    const { start, end } = clocked.spanOf(draft)
    return {
      ...own,
      ...decision,
      checkinTime,
      checkoutTime,
      orgId,
      employeeId,
      approvedIn: sentText(start),
      approvedOut: sentText(end),
      approvedHours: minutes / 60,
      approvedId: Number(myId),
      isLate: draft.isLate,
      isEarly: draft.isEarly,
    }
  }
  const send = useAction(
    async (body: OverTimeApproval) => {
      await stillAs(own, overTimeNow(entry), seenOfOverTime)
      return recorded(VelmoraHr.postApproveOverTime(body))
    },
    {
      failureTime: timeToRead,
      async onRefused() {
        const change = await changeNow(entry)
        tellLists(change)
        if (change.newDataItem) steps.changeItemInListId(change.newDataItem)
      },
      onSaved: (_, body) =>
        reloadDataWorkList(
          { id, status: body.status, newDataItem: overTimeAfter(entry, body) },
          employee?.fullName ?? entry.employeeName,
        ),
      onDone: (_, body) => {
        steps.changeItemInListId(overTimeAfter(entry, body))
        forgetEdits()
      },
    },
  )

  const proposedTotal = minutes ? minutesText(minutes) : '0h'
  return (
    <DetailFrame
      title="Chi tiết tăng ca"
      steps={steps}
      employee={employee}
      approval={approval.value}
      work={{
        status: own.status,
        refusalOf: status => missingNote(status, draft) ?? refusalOfOverTime(entry),
        decide: status => send(bodyOf(status)),
      }}
    >
      <LoadView load={approval}>
        {({ listIp }) => (
          <>
            <Card title="Thông tin chấm công">
              <Fact isBeside label="Ca làm việc" text={own.shiftName} />
              <Fact isBeside label="Giờ tăng ca" text={`${checkinTime} - ${checkoutTime}`} />
              {!!entry.relaxTime && <Fact isBeside label="Nghỉ giữa ca" text={exchangeTotalTime(entry.relaxTime)} />}
              <Fact isBeside label="Giờ chấm vào" text={shownText(clocked.checkIn) ?? 'Chưa chấm vào'} />
              <Fact isBeside label="Giờ kết thúc" text={shownText(clocked.checkOut) ?? 'Chưa chấm ra'} />
              <Traces
                checkIn={{ trace: own.checkinTrace, reason: own.checkInNote, note: own.employeeNoteIn }}
                checkOut={{ trace: own.checkoutTrace, reason: own.checkOutNote, note: own.employeeNoteOut }}
                listIp={listIp}
              />
            </Card>
            <ApprovalCard clocked={clocked} draft={draft} onEdit={edit}>
              <ApproveItem
                icon="clock"
                title="Tổng giờ công duyệt"
                content={own.status === EApproveStatus.approve ? exchangeTotalTime(entry.approvedTotal) : proposedTotal}
                isBorder
              />
            </ApprovalCard>
          </>
        )}
      </LoadView>
      <AskBeforeLeaving when={isBegun} />
    </DetailFrame>
  )
}
