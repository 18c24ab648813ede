import { useEffect, useState } from 'react'
import { Byline } from '@/record/page/Byline'
import type { Id } from '@/services/hr/employee'
import { loadColleague, useColleague } from '@/services/hr/useColleague'

/** `missing` stands only once it is sure that the name can't be had. */
export function useName(zeniId: Id | undefined, missing = '--') {
  const person = useColleague(zeniId)
  const [asked, setAsked] = useState<Id>()
  useEffect(() => {
    if (zeniId && !person) loadColleague(zeniId).then(found => !found && setAsked(zeniId))
  }, [zeniId])
  return person?.fullName || (person || !zeniId || asked === zeniId ? missing : '…')
}

type AuthorProps = { zeniId: Id | undefined; text: string; missing?: string }

export const Author = ({ zeniId, text, missing }: AuthorProps) => (
  <Byline zeniId={zeniId} name={useName(zeniId, missing)} text={text} />
)
