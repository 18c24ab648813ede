import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '../hr'
import type { Colleague, Id } from '../hr/employee'
import { loadColleague } from '../hr/useColleague'
import { MailRecipientType } from './mail'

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
