import { useRef } from 'react'
import { dataOf, isRefused, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { askWhichDraft } from '@/record/page/askWhichDraft'
import { VelmoraTavro } from '@/services/tavro'
import { EFormStatus } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { contentOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { followersOf, idOfFollower } from '../followers/rules'
import { refusalOfSent } from './loading'

const textOf = (draft: BpmForm) => JSON.stringify([...contentOf(draft), ...followersOf(draft).map(idOfFollower)])

/** A draft may be written on with a second device: neither overwrites the other, nor sends or deletes it, unasked. */
export function useOtherDevice(session: FormSession, onOther: () => void) {
  /** What was sent from here, and what has given way to it. */
  const own = useRef<string[]>([])
  function remember(draft: BpmForm) {
    own.current.push(textOf(draft))
    return draft
  }
  const isKnown = (text: string) => own.current.includes(text) || (!!session.stored && textOf(session.stored) === text)

  /** The service doesn't say why it refuses a draft. Only its writer knows whether it was deleted. */
  const askWhetherGone = (reason: string, ownText: string, goOn: () => unknown) =>
    showAlert(
      `${reason}\nNếu bạn đã xoá bản nháp này trên thiết bị khác, nội dung đang mở có thể trở thành phiếu mới.`,
      [
        { text: 'Để sau' },
        {
          text: ownText,
          onPress() {
            session.setProps({ id: '', status: EFormStatus.none })
            goOn()
          },
        },
      ],
      'Không đọc được bản nháp',
    )

  async function isOvertaken(ownText: string, goOn: () => unknown, isDeleting = false) {
    const { id, updatedAt } = session.form
    if (!id) return false
    const asked = VelmoraTavro.getFormDetail(id).then(dataOf)
    const now = await asked.catch(caught => {
      // A gateway knows nothing of the draft: as a new form it would be there twice.
      if (isDeleting || !isRefused(caught) || caught.status > 500) return stopAtFailure(caught)
      askWhetherGone(caught.message, ownText, goOn)
    })
    if (!now) return true
    const refusal = refusalOfSent(now)
    if (refusal) throw new ServiceFailure(refusal)
    if (now.updatedAt === updatedAt || isKnown(textOf(now))) return false
    askWhichDraft(onOther, ownText, () => {
      remember(now)
      goOn()
    })
    return true
  }
  return { isOvertaken, remember }
}
