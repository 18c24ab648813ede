import { dataOf } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraIc } from '@/services/ic'
import { type MailboxKey, type MailMessage, type MailParty, MailRecipientType } from '@/services/ic/mail'
import { checkType_User, type Sender } from '@/services/ic/sender'
import { store } from '@/store'
import { recountMails, tellGone, tellInfo } from '../shared/mailActions'

/** Without `dataUser` when no service knows the sender, or for a colleague whom the message names itself. */
export type ShownMessage = MailMessage & { from: MailParty; type: number; dataUser?: Sender; infoId?: Id }

/** Of a message that names no sender: nobody can answer it. */
const nobody: MailParty = { type: MailRecipientType.noReply, id: '' }

async function named(party: MailParty) {
  if (party.type !== MailRecipientType.user || party.name || !party.id) return party
  return { ...party, name: (await loadColleague(party.id))?.fullName ?? '' }
}

/** The messages with their senders and the names of their recipients. All people come in one request. */
function withParties(messages: MailMessage[]) {
  const user = store.getState().app.authVelmora?.userInfo
  const senders = new Map<string, Promise<Sender | null>>()
  const senderOf = ({ type, id, name }: MailParty) => {
    // The text needn't wait for these: their record is shown in the message's head as soon as it is there.
    if (type === MailRecipientType.user && name) {
      if (id) loadColleague(id)
      return
    }
    const key = `${type} ${id}`
    if (!senders.has(key)) senders.set(key, checkType_User(type, id, user))
    return senders.get(key)
  }
  return Promise.all(
    messages.map(async (message): Promise<ShownMessage> => {
      const from = message.from ?? nobody
      const [sender, tos] = await Promise.all([senderOf(from), Promise.all((message.tos ?? []).map(named))])
      return { ...message, from, tos, type: from.type, dataUser: sender ?? undefined, infoId: sender?.infoId }
    }),
  )
}

/** Asking for a thread marks it read, which the list and the badge are told. */
export async function loadThread(id: Id, mailbox: MailboxKey) {
  const answer = await VelmoraIc.getMailDetail(id, mailbox === 'trash?')
  if (answer && 'status' in answer && answer.status === 404) tellGone([{ id }])
  const { mail, message } = dataOf(answer)
  const shown = withParties(message ?? [])
  if (mail) tellInfo({ id }, { isReaded: true })
  recountMails()
  return { data: { mail, messages: await shown } }
}
