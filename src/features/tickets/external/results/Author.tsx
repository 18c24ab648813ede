/*
 * Shows a byline whose name is looked up by id, handing on `missing` for people who can't be
 * found.
 */
import { Byline } from '@/record/page/Byline'
import type { Id } from '@/services/hr/employee'
import { useName } from '@/services/hr/useColleague'

type AuthorProps = { zeniId: Id | undefined; text: string; missing?: string }

export const Author = ({ zeniId, text, missing }: AuthorProps) => (
  <Byline zeniId={zeniId} name={useName(zeniId, missing)} text={text} />
)
