/*
 * Checks that the number after a mood decides which fields go missing, by comparing answers given
 * in different moods.
 */
import { VelmoraHr } from '../src/services/hr'
import { VelmoraTask } from '../src/services/tasks'
import { callAs } from '../tests/services'
import { type Mood, setMood } from '.'

const answersIn = async (mood: Mood) => {
  setMood(mood)
  return { units: await VelmoraHr.getDepartments(), ticket: await VelmoraTask.getTaskById('6001') } as never as {
    units: { data: Record<string, unknown>[] }
    ticket: { data: { getTaskById: Record<string, unknown> } }
  }
}

test.each(['sparse', 'bare'] as const)('a %s answer lacks other fields for each number, but no ids', async mood => {
  await callAs('An')
  const usual = await answersIn('usual')
  // Awaited one after another because the mood is shared by all calls; running them together would
  // mix the moods.
  const [one, again, other] = [await answersIn(`${mood} 1`), await answersIn(`${mood} 1`), await answersIn(`${mood} 2`)]
  expect(one).toEqual(again)
  expect(one).not.toEqual(other)
  expect(one.units.data.map(({ id }) => id)).toEqual(usual.units.data.map(({ id }) => id))
  // Fields that are null in the usual answer don't count, as "sparse" puts null in place of a
  // value while "bare" leaves it undefined.
  const missing = Object.entries(usual.ticket.data.getTaskById).filter(
    ([name, value]) => value !== null && one.ticket.data.getTaskById[name] === (mood === 'sparse' ? null : undefined),
  )
  expect(missing.length).toBeGreaterThan(3)
})
