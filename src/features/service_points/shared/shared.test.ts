import { EViolatorType } from '@/services/tasks/servicePoints/codes'
import { changeViolators, noViolators, violatorNames } from './violators'

const { InStore, InCompany, OutCompany } = EViolatorType
const an = { zeniId: 1, fullName: 'An' }
const bình = { zeniId: 2, fullName: 'Bình' }
const hà = { zeniId: 3, fullName: 'Hà' }

test.each([
  ['one of the store takes the place of the other', InStore, false, bình, [2], 2],
  ['several of the store come as a whole choice', InStore, true, [bình, hà], [2, 3], 1],
  ['somebody of the company joins', InCompany, true, bình, [1, 2], 1],
  ['and leaves when pressed again', InCompany, true, { ...an, zeniId: '1' }, [], 1],
])('%s', (_, violatorType, isManyViolator, picked, violatorIds, causedById) => {
  const before = { ...noViolators, violatorType, violators: [an], violatorIds: [1], causedById: 1 }
  expect(changeViolators(before, { picked, isManyViolator })).toMatchObject({ violatorIds, causedById })
})

test('another kind of violator begins with nobody, the same kind keeps them', () => {
  const chosen = changeViolators(noViolators, { picked: an, isManyViolator: false })
  expect(changeViolators(chosen, { violatorType: InStore })).toBe(chosen)
  expect(changeViolators(chosen, { violatorType: OutCompany })).toEqual({ ...noViolators, violatorType: OutCompany })
  // Where nobody said whom to look for, the store's staff is on offer.
  const unsaid = { ...noViolators, violatorType: EViolatorType.None }
  expect(changeViolators(unsaid, { picked: an, isManyViolator: false })).toMatchObject({ violatorType: InStore })
})

test('further violators are counted', () => {
  expect([[], [an], [an, bình, hà]].map(violatorNames)).toEqual([undefined, 'An', 'An (+2)'])
})
