import { useEffect, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { lazily } from '@/core/load/lazily'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { type Load, useLoad } from '@/core/load/useLoad'
import { useRenewal } from '@/core/load/useRenewal'
import { clockedAt } from '@/core/time/formatTime'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type TimekeepingMember } from '@/services/hr/attendance/approval'
import type { TimekeepingDetail } from '@/services/hr/attendance/timekeeping'
import { useGetListReason } from '../../face/useGetListReason'
import { sentText, shownText } from '../../shared/approvalTimes'
import { missingNote, useDraft } from '../../shared/draft'
import type { Reasons } from '../../shared/Reason'
import { type ApprovalData, useApprovalData } from '../useApprovalData'
import { DetailFrame, type Steps, useSteps } from './DetailFrame'
import { recorded, reloadDataWorkList, seenOfWork, stillAtWork, tellLists, timeToRead } from './decisions'
import { type LoadedRecord, loadData, loadDataRequest } from './loadRecord'
import { Traces } from './Traces'

// With its pickers it would hold back the facts, which stand above it.
const RecordApproval = lazily(() => import('./RecordApproval'))

/** One timekeeping record: how it was clocked, and what the manager approves of it. */
export default function ApprovedDetail({ route }: ScreenProps<'ApprovedDetail'>) {
  const steps = useSteps(route.params)
  const approval = useApprovalData()
  const reasons = useGetListReason()
  return <Detail key={steps.entry.id} steps={steps} approval={approval} reasons={reasons} />
}

/** What was clocked, and what is sent back with a decision or replaced by it. */
const decidedOn = ({ approveIn, approveOut, approverNote, checkinNote, ...record }: TimekeepingDetail) => [
  ...seenOfWork(record),
  ...[approveIn, approveOut, approverNote, checkinNote],
  ...[record.isLate, record.isEarly, record.departmentId, record.shift?.id],
]

/** Until midnight, and in a night shift until its end. */
function refusalOfWork({ record, clocked: { checkIn, checkOut, frame } }: LoadedRecord) {
  const now = clockedAt(new Date())
  const isToday = checkIn?.isSame(now, 'day') || frame?.end.isAfter(now)
  return record.shift?.isMustCheckout && !checkOut && isToday ? stillAtWork : undefined
}

type DetailProps = { steps: Steps<TimekeepingMember>; approval: Load<ApprovalData>; reasons: Reasons }

function Detail({ steps, approval, reasons }: DetailProps) {
  const { entry } = steps
  const [timesDecided, setTimesDecided] = useState(0)
  const isRequest = entry.statusRequest === 1 && !timesDecided
  const load = useLoad(() => (isRequest ? loadDataRequest(entry) : loadData(entry)), [timesDecided])
  useRenewal(load.reload)
  const loaded = load.value
  const status = loaded?.record.status ?? entry.status
  useEffect(() => {
    // The list knows it as it was when it opened.
    if (!loaded || status === entry.status) return
    const { checkin, checkout } = loaded.isRequest ? entry : loaded.record
    const change = { id: entry.id, status, checkin, checkout }
    steps.changeItemInListId({ ...entry, ...change })
    tellLists(change)
  }, [status])
  const { draftOf, edit, forgetEdits, isBegun } = useDraft()
  const draftFor = ({ clocked, record }: LoadedRecord) => draftOf(clocked, record.approverNote)
  const [chosenReason, setReason] = useState<string | null>()
  const reason = chosenReason === undefined ? loaded?.record.checkinNote || null : chosenReason

  const timeKeeping = useAction(
    async (Status: number, shown: LoadedRecord) => {
      const draft = draftFor(shown)
      const { start, end } = shown.clocked.spanOf(draft)
      await stillAs(shown.found, VelmoraHr.getApprovedDetail(entry.id), decidedOn)
      return recorded(
        VelmoraHr.postApprovedWorks(entry.id, {
          ApproveDepartmentId: shown.record.departmentId,
          ApproveStart: sentText(start),
          ApproveEnd: sentText(end),
          ApproveIsEarly: draft.isEarly,
          ApproveIsLate: draft.isLate,
          ApproveOTs: [],
          ApproveShiftId: shown.record.shift?.id,
          Note: draft.note.trim() ? draft.note : null,
          Status,
          checkinNote: reason,
        }),
      )
    },
    {
      onSaved: (_, status, { employee }) =>
        reloadDataWorkList({ id: entry.id, status }, employee?.fullName ?? entry.employeeName),
      onDone: (_, status) => {
        steps.changeItemInListId({ ...entry, status })
        forgetEdits()
        setReason(undefined)
        setTimesDecided(timesDecided + 1)
      },
      onRefused: load.reload,
      failureTime: timeToRead,
    },
  )

  return (
    <DetailFrame
      title="Chi tiết chấm công"
      steps={steps}
      employee={loaded?.employee}
      approval={approval.value}
      work={
        loaded && {
          status: loaded.record.status,
          refusalOf: status => missingNote(status, draftFor(loaded)) ?? refusalOfWork(loaded),
          decide: status => timeKeeping(status, loaded),
        }
      }
    >
      <LoadView load={load}>
        {shown => (
          <LoadView load={approval}>
            {known => (
              <>
                <EmployInfo {...shown} {...known} />
                <RecordApproval
                  {...shown}
                  draft={draftFor(shown)}
                  onEdit={edit}
                  reasons={reasons}
                  reason={reason}
                  onReason={setReason}
                />
              </>
            )}
          </LoadView>
        )}
      </LoadView>
      <AskBeforeLeaving
        when={(isBegun || chosenReason !== undefined) && loaded?.record.status !== EApproveStatus.approve}
      />
    </DetailFrame>
  )
}

function EmployInfo({ record, clocked, isRequest, shiftTypes, listIp }: LoadedRecord & ApprovalData) {
  const typeId = record.rpzkTypeId || record.shift?.shiftTypeId || '000000000000000000000000'
  const [checkIn, checkOut] = [clocked.checkIn, clocked.checkOut].map(time =>
    isRequest ? time?.format('HH:mm - DD/MM/YYYY') : shownText(time),
  )
  return (
    <Card title="Thông tin chấm công">
      <Fact
        isBeside
        label="Đơn vị chấm công"
        text={record.department?.name || record.departmentName || 'Đang tải dữ liệu'}
      />
      <Fact isBeside label="Ca làm việc" text={record.shiftName || record.shift?.name || 'Đang tải dữ liệu'} />
      <Fact isBeside label="Loại ca" text={shiftTypes.find(({ id }) => isSameId(id, typeId))?.name} />
      <Fact isBeside label="Giờ chấm vào" text={checkIn ?? 'Chưa chấm vào'} />
      <Fact isBeside label="Giờ kết thúc" text={checkOut ?? 'Chưa chấm ra'} />
      {record.status === EApproveStatus.reject && !!record.approverNote && (
        <Fact isBeside label="Ghi chú từ chối" text={record.approverNote} />
      )}
      <Traces
        checkIn={{ trace: record.checkInTrace, reason: record.checkinNote, note: record.employeeNoteIn }}
        checkOut={{ trace: record.checkOutTrace, reason: record.checkoutNote, note: record.employeeNoteOut }}
        listIp={listIp}
        departmentId={record.departmentId}
      />
    </Card>
  )
}
