import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { SerializeParam } from '@/core/text/query'
import { PeoplePage } from '@/kit/people/PeoplePage'
import { joined } from '@/kit/people/PeopleSearch'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { useAppState } from '@/store'

/** Chooses who takes part in a booking. */
export default function AddUser({ route: { params } }: ScreenProps<'AddUser'>) {
  const own = useAppState(state => state.app.colleague?.zeniId)
  return (
    <PeoplePage<{ zeniId: number }>
      title="Khách mời"
      backIcon="x_close"
      chosen={params.guests.map(zeniId => ({ zeniId }))}
      ask={async (page, query) => {
        const found = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page, query })))
        return { data: { ...found, data: found.data.filter(({ zeniId }) => !isSameId(zeniId, own)) } }
      }}
      textOf={({ userId, jobtitleName, departmentName }) => joined(userId, jobtitleName, departmentName)}
      onChoose={guests => params.onChoose?.(guests.map(({ zeniId }) => zeniId))}
    />
  )
}
