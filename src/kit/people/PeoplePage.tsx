/*
 * Lets several colleagues be ticked and hands them back together. `PeopleSearch` does the
 * searching and drawing; this page keeps the choice, toggles a person at each press and supplies
 * the footer. Nothing reaches the caller until the done button is pressed, and leaving with a
 * changed choice is guarded by `AskBeforeLeaving`.
 */
import { isSameId } from '@/core/isSameId'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { finish } from '@/navigation/navigate'
import { Button } from '../buttons/Button'
import { AskBeforeLeaving } from '../page/AskBeforeLeaving'
import { PeopleSearch, type PeopleSearchProps, type Somebody, zeniIdOf } from './PeopleSearch'

type PeoplePageProps<Person> = Omit<PeopleSearchProps<Person>, 'chosen' | 'onPress' | 'footer'> & {
  /** Those chosen before. */
  chosen?: Person[]
  /** Gets everybody who is chosen, once the page is closed. */
  onChoose?: (people: Person[]) => void
}

/** Several colleagues, found by name and handed back together. Whoever is chosen stays so through a search. */
export function PeoplePage<Person extends Somebody>({
  chosen: before = [],
  onChoose,
  ...page
}: PeoplePageProps<Person>) {
  // Read here but left in `page`, so `PeopleSearch` gets the same key and both agree on who is the
  // same person.
  const { keyOf = zeniIdOf } = page
  const [chosen, setChosen, latest] = useAhead(before)
  const isSame = (one: Person, other: Person) => isSameId(keyOf(one), keyOf(other))
  // Sorted, so that order doesn't count as a change: keys 3, 1 and 1, 3 both give "1,3". Unticking
  // somebody and ticking them again therefore leaves nothing to ask about.
  const keysOf = (people: Person[]) => String(people.map(one => String(keyOf(one))).sort())
  // Leaves the page first and reports afterwards, reading `latest.current` as the press handler
  // does rather than the `chosen` of the last render.
  const done = () => {
    finish()
    onChoose?.(latest.current)
  }
  return (
    <PeopleSearch<Person>
      {...page}
      chosen={chosen}
      onPress={person => setChosen(toggled(latest.current, person, isSame))}
      footer={
        <>
          {chosen.length > 0 && <Button text="Bỏ chọn" hierarchy="secondary-gray" onPress={() => setChosen([])} />}
          <Button text={chosen.length ? `Xong (${chosen.length})` : 'Xong'} onPress={done} />
          <AskBeforeLeaving when={keysOf(chosen) !== keysOf(before)} />
        </>
      }
    />
  )
}
