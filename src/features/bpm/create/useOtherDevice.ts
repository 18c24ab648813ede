import { useRef } from 'react'
import { dataOf, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { askWhichDraft } from '@/record/page/askWhichDraft'
import { VelmoraTavro } from '@/services/tavro'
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
  async function isOvertaken(ownText: string, goOn: () => unknown) {
    const { id, updatedAt } = session.form
    if (!id) return false
    const now = dataOf(await VelmoraTavro.getFormDetail(id).catch(stopAtFailure))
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
