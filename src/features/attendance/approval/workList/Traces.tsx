import { lazily } from '@/core/load/lazily'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { checkLocationTimeKeeping } from '@/services/hr/attendance/outsideIp'
import type { CheckedFace, Trace } from '@/services/hr/attendance/timekeeping'
import type { ApprovalData } from '../useApprovalData'

const Faces = lazily(() => import('./Faces'))

type Check = { trace?: Trace<CheckedFace | string> | null; reason?: string | null; note?: string | null }
type TracesProps = { checkIn: Check; checkOut: Check; listIp: ApprovalData['listIp']; departmentId?: number }

function parseCheckInFace({ trace }: Check): CheckedFace | undefined {
  try {
    return typeof trace?.checkInFace === 'string' ? JSON.parse(trace.checkInFace) : trace?.checkInFace
  } catch {
    return undefined
  }
}

/** From where somebody clocked in and out, why, and with which face. */
export function Traces({ checkIn, checkOut, listIp, departmentId }: TracesProps) {
  const address = (label: string, { trace }: Check) =>
    !!trace?.ipAddress && (
      <Fact isBeside label={label} text={trace.ipAddress}>
        {checkLocationTimeKeeping(listIp, trace, departmentId) && (
          <Text preset="App/Caption/12 - Regular" color="#987127" text="Địa chỉ IP/ vị trí không hợp lệ " />
        )}
      </Fact>
    )
  const words = (reasonLabel: string, noteLabel: string, { trace, reason, note }: Check) => (
    <>
      {!!reason && <Fact isBeside label={trace?.ipAddress ? `${reasonLabel}\nngoài IP` : reasonLabel} text={reason} />}
      {!!note && <Fact isBeside label={noteLabel} text={note} />}
    </>
  )
  const [faceIn, faceOut] = [checkIn, checkOut].map(parseCheckInFace)
  return (
    <>
      {address('IP chấm vào', checkIn)}
      {address('IP chấm kết thúc', checkOut)}
      {words('Lý do chấm vào ca ', 'Ghi chú chấm vào', checkIn)}
      {words('Lý do chấm kết thúc ca ', 'Ghi chú chấm ra', checkOut)}
      {(faceIn || faceOut) && <Faces faceIn={faceIn} faceOut={faceOut} />}
    </>
  )
}
