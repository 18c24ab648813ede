import { PeoplePage } from '@/kit/people/PeoplePage'
import { joined } from '@/kit/people/PeopleSearch'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import type { Follower, FollowerParams } from '../records'

/** Who is told of a new ticket. It starts with the user's own department; a search reaches the whole company. */
export default function AddUserFollow({ route }: { route: { params: FollowerParams } }) {
  const { title, listUserParams, departmentId, onChoose } = route.params
  return (
    <PeoplePage<Partial<Follower>>
      title={title}
      placeholder="Tìm trong toàn công ty"
      chosen={listUserParams}
      ask={(page, query) =>
        VelmoraHr.getListContact(page, EEmployeeWorkingStatus.working, query, query ? '' : (departmentId ?? ''))
      }
      textOf={({ userId, phone, departmentName }) => `${joined(userId, phone)}\n${departmentName ?? ''}`.trim()}
      onChoose={people => onChoose?.(people.filter((one): one is Follower => !!one.zeniId))}
    />
  )
}
