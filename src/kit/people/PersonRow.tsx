import { getAvatar } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'
import { useColleague } from '@/services/hr/useColleague'
import { boundActions } from '@/store'
import { Row, type RowProps } from '../lists/Row'
import { Avatar } from './Avatar'

/** Opens the card of a person over whatever is on the screen. */
export const showPerson = (zeniId: Id) => boundActions.setCardProfile({ zeniId: Number(zeniId) })

type PersonRowProps = Omit<RowProps, 'left' | 'title'> & {
  zeniId: Id | null | undefined
  /** Known already: then nothing is asked for. */
  name?: string
}

/** A person by user id, with their job title. A press opens their card unless `onPress` says otherwise. */
export function PersonRow({ zeniId, name, text, ...rest }: PersonRowProps) {
  const person = useColleague(name ? undefined : zeniId)
  const shownName = name || person?.fullName
  return (
    <Row
      onPress={zeniId ? () => showPerson(zeniId) : undefined}
      {...rest}
      left={<Avatar picture={getAvatar(zeniId, 'small')} name={shownName} />}
      title={shownName}
      text={text ?? person?.mainPosition?.jobtitleName}
    />
  )
}
