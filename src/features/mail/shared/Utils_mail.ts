import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Colleague, Id } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { MailRecipientType } from '@/services/ic/mail'

const green = { color: '#30C894', backgroundColor: 'rgba(34, 201, 158, 0.2)' }
const labelColors = [
  { color: '#979797', backgroundColor: 'rgba(33, 33, 33, 0.2)' },
  { color: '#2979FF', backgroundColor: '#D4E4FF' },
  green,
  { color: '#FFA902', backgroundColor: 'rgba(253, 190, 65, 0.2)' },
  { color: '#FC625D', backgroundColor: 'rgba(252, 98, 93, 0.2)' },
]

export const checkColor_Lable = (code?: number) => labelColors[code ?? -1] ?? green

export type Sender = Partial<Omit<Colleague, 'id'>> & { id?: Id; fullName?: string; infoId?: Id }

/** Who a sender is; null for those whom no service knows, and after a failure. People come in one request. */
export async function checkType_User(
  type: number,
  id: Id,
  user?: { orgname?: string; orgid?: Id } | null,
): Promise<Sender | null> {
  if (type === MailRecipientType.organisation) return { fullName: user?.orgname, id: user?.orgid, infoId: user?.orgid }
  if (type === MailRecipientType.user) {
    const person = await loadColleague(id)
    return person ? { ...person, infoId: person.zeniId } : null
  }
  if (type !== MailRecipientType.department && type !== MailRecipientType.jobtitle) return null
  const ask = type === MailRecipientType.department ? VelmoraHr.getDepartmentsById : VelmoraHr.getJobtitleById
  const found = await dataIfAny<{ id: number; name: string }>(ask(id))
  return found ? { ...found, fullName: found.name, infoId: found.id } : null
}

export const isMailAddress = (text: string) => /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i.test(text)

/** "Name <address>" taken apart. */
export function extractInfo(text = '') {
  const [, fullName = '', email] = /^(.*?) <(\S+@\S+)>$/.exec(text) ?? []
  return email ? { fullName, email } : null
}

/** The name of a party; of an outside one, its address. */
export function getName(text: string | undefined, isExternal?: boolean) {
  if (!isExternal) return text ?? ''
  const address = /<([^<>]*)>/.exec(text ?? '')?.[1]
  return address && isMailAddress(address) ? address : undefined
}
