import type { Load } from '@/core/load/useLoad'
import { PagedList } from '../lists/PagedList'
import { Screen } from '../page/Screen'
import { PersonRow } from '../people/PersonRow'
import { people as names } from './people'

type Person = { id: number; name: string; job: string }

const people = Array.from({ length: 5000 }, (_, index): Person => {
  const { name } = names[index % 5]!
  return { id: index + 1, name: `${name} ${index + 1}`, job: `Nhân viên bán hàng, cửa hàng ${index % 70}` }
})
const list: Load<Person[]> = { value: people, isLoading: false, reload: async () => {} }

/** The long list that the bench scrolls. */
export default function People5000Page() {
  return (
    <Screen title="5.000 người">
      <PagedList
        list={list}
        renderItem={({ id, name, job }) => <PersonRow zeniId={200000000101 + (id % 61)} name={name} text={job} />}
      />
    </Screen>
  )
}
