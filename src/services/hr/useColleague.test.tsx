/*
 * Checks that wishes for colleagues are joined into one request, that a failure or a change of
 * user leads to a new one, and that a name already drawn catches up. The cache lives in the
 * module, so each test starts by emptying it.
 */
import { Activity, useState } from 'react'
import { forgetPerson } from '@/core/forget'
import { setMood } from '../../../sandbox'
import { draw, drawn } from '../../../tests/draw'
import { asked, callAs } from '../../../tests/services'
import { loadColleague, useName } from './useColleague'

const [an, binh, nobody] = [200000000101, 200000000102, 1]

beforeEach(async () => {
  forgetPerson()
  await callAs('An')
})

const namesOf = async (...ids: (number | string)[]) =>
  (await Promise.all(ids.map(loadColleague))).map(person => person?.fullName)

test('people come together, and each of them once', async () => {
  expect(await namesOf(an, binh, nobody, String(an))).toEqual([
    'Nguyễn Thị An',
    'Trần Văn Bình',
    undefined,
    'Nguyễn Thị An',
  ])
  // Both answers are kept, even that nobody has the id, so this adds no request.
  expect(await namesOf(binh, nobody)).toEqual(['Trần Văn Bình', undefined])
  expect(asked).toHaveLength(1)
})

test('after a failure, and for another user, they are asked for again', async () => {
  setMood('connection lost')
  expect(await namesOf(an)).toEqual([undefined])
  setMood('usual')
  expect(await namesOf(an)).toEqual(['Nguyễn Thị An'])
  forgetPerson()
  expect(await namesOf(an)).toEqual(['Nguyễn Thị An'])
  // One request that fails, one that replaces it, and one after the cache is emptied.
  expect(asked).toHaveLength(3)
})

test('somebody who becomes known between a drawing and its effects gets their name', async () => {
  const Name = () => <p>{useName(an)}</p>
  // The same element each time lets React skip it when `Page` redraws, so the name has to come
  // through the hook's own effect.
  const name = <Name />
  let show!: () => void
  function Page() {
    const [isShown, setIsShown] = useState(false)
    show = () => setIsShown(true)
    // What is hidden is drawn, and its effects wait.
    return <Activity mode={isShown ? 'visible' : 'hidden'}>{name}</Activity>
  }
  await draw(<Page />)
  expect(document.body.textContent).toBe('…')
  await loadColleague(an)
  show()
  await drawn()
  expect(document.body.textContent).toBe('Nguyễn Thị An')
})
