import { type ApiResult, answerOf, failureText, isLost, ServiceFailure } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import type { OvertimeConfig } from '@/services/hr/overtime'

const tryLater = 'Có lỗi xảy ra. Vui lòng thử lại sau.'
export const ticketFailure = 'Lỗi hệ thống. Vui lòng thử lại!'

/** Turns what the service refused into another failure. A lost answer and an ended session stay what they are. */
async function refusedAs<Answer>(asked: Promise<ApiResult<Answer>>, turn: (refusal: ServiceFailure) => Error) {
  try {
    return answerOf(await asked)
  } catch (caught) {
    throw caught instanceof ServiceFailure && caught.status !== 401 && !isLost(caught) ? turn(caught) : caught
  }
}

export const orSay = <Answer>(asked: Promise<ApiResult<Answer>>, text: string) =>
  refusedAs(asked, ({ status }) => new ServiceFailure(text, status))

/** What the service has found against a ticket. Its `message` is ready to be shown. */
export class Finding extends ServiceFailure {
  field?: string
  /** `text` is the JSON of `{ field, message }`; anything else names no field. */
  constructor(text: string) {
    const { field, message } = readJson(text) ?? {}
    super(typeof message === 'string' && message ? message : tryLater)
    this.field = typeof field === 'string' ? field : undefined
  }
}

function readJson(text: string): Record<string, unknown> | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

export const orFinding = <Answer>(asked: Promise<ApiResult<Answer>>) =>
  refusedAs(asked, ({ message }) => new Finding(message))

export const splitTime = 'overtime_check_split_time'

/** What to ask about a finding; nothing when it is a plain refusal. */
export function questionOf({ field, message }: Finding, config: Pick<OvertimeConfig, 'configTime'> | undefined) {
  const isShift = field === 'overtime_check_shift'
  const { isCheckShift, isCheckLeave } = config?.configTime ?? {}
  if (!field || (isShift && isCheckShift) || (field === 'overtime_check_leave' && isCheckLeave)) return undefined
  if (field === splitTime) return message
  return `Thời gian đăng ký làm thêm trùng với thời gian ${isShift ? 'làm việc' : 'nghỉ phép'}. Bạn có muốn tiếp tục tạo phiếu làm thêm.`
}

/** Shows a failed save as a toast or as a question, which only closes without `force`. Tells whether it asked. */
export function showFailure(caught: unknown, config: OvertimeConfig | undefined, force?: () => void) {
  const question = caught instanceof Finding && questionOf(caught, config)
  if (question)
    showAlert(question, [{ text: 'Đóng' }, ...(force ? [{ text: 'Tiếp tục', onPress: force }] : [])], 'Xác nhận')
  else ToastShow('error', failureText(caught))
  return !!question
}
