import { useRef, useState } from 'react'
import { type KnownRow, starMails } from './mailActions'

/** A star that turns at once and turns back when the service refuses. Its owner follows `infoMail`. */
export function useStar(row: KnownRow) {
  const [asked, setAsked] = useState<boolean>()
  const isAsking = useRef(false)
  const isStarred = asked ?? !!row.mailInfo.isStarred
  async function toggle() {
    if (isAsking.current) return
    isAsking.current = true
    setAsked(!isStarred)
    await starMails([row], !isStarred)
    isAsking.current = false
    setAsked(undefined)
  }
  return { isStarred, toggle }
}
