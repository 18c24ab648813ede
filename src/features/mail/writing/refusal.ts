import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataIfAny } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { VelmoraHr } from '@/services/hr'
import type { MailSendRefusal } from '@/services/ic/mailSending'
import { store } from '@/store'

export const tell = (text: string) => showAlert(text, undefined, undefined, { isDismissible: true })

export const isDone = <Answer extends object>(result: ApiResult<Answer>) => !!result && !result.error

export const messageOf = (result: ApiResult<object>) =>
  result && typeof result.message === 'string' ? result.message.trim() : ''

/** The refusal that a message holds. "500" is JSON too, and is none. */
export function checkErrorMess(message: string): MailSendRefusal | undefined {
  try {
    const read = JSON.parse(message)
    return read && typeof read === 'object' && !Array.isArray(read) ? read : undefined
  } catch {
    return undefined
  }
}

async function limitText({ pic, limitCount }: MailSendRefusal) {
  const person = pic ? await dataIfAny(VelmoraHr.getColleague(pic)) : undefined
  const { colleague, companies, authVelmora } = store.getState().app
  const company = companies.find(({ id }) => isSameId(id, colleague?.subCompanyId))
  const name = company?.name ?? authVelmora?.userInfo?.orgname ?? ''
  const phone = person ? person.phone || '-' : ''
  const contact = `${person?.fullName ?? ''} - ${person?.mainPosition?.jobtitleName ?? ''} - Số điện thoại: ${phone}`
  return `Bạn được gửi tối đa ${limitCount} người trong 1 thư ở công ty ${name}. Nếu muốn thay đổi giới hạn này, vui lòng liên hệ ${contact}`
}

/** Says why a mail didn't go. Where the service only wants to be sure, "Đồng ý" leads to `resend`. */
export async function explainRefusal(message: string, resend: () => void) {
  const refusal = checkErrorMess(message)
  if (!refusal) return tell(message)
  if (refusal.limitCount) return tell(await limitText(refusal))
  showAlert(
    `Bạn có chắc chắn muốn gửi thư này đến ${refusal.warningCount ?? ''} người`,
    [{ text: 'Hủy' }, { text: 'Đồng ý', onPress: resend }],
    undefined,
    { isDismissible: true },
  )
}
