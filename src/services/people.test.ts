/*
 * Checks sender names, the viewer context and cached values against the people of the sandbox
 * company. The tests start as An, and some then change the mood of the services, the company or
 * the person to see what still comes back.
 */
import { getNameNotifitcation } from '@/published/services/senderName'
import { setMood } from '../../sandbox'
import { people, personBy } from '../../sandbox/company'
import { callAs, changePerson } from '../../tests/services'
import { baseGetOrCache, CACHE_TIME, getTypeTabApplyToDefault, setTypeTabApplyToDefault } from './cache'
import { StoreNewSubCompanyId } from './identity/session'
import { GetBody } from './viewerContext'

const [an, binh] = [personBy(200000000101)!, personBy(200000000102)!]

beforeEach(() => callAs('An'))

// A missing number gives "--" for types 1 and 2, while type 14 has a name without any number.
test.each([
  [1, an.zeniId, 'Nguyễn Thị An'],
  [1, '100', 'Hệ thống'],
  [1, undefined, '--'],
  [2, 211, 'Cửa hàng Lê Lợi'],
  [2, null, '--'],
  [14, undefined, 'Tech QVN Team'],
  [16, 5, ''],
])('the sender of type %p, number %p', async (type, numberId, name) => {
  expect(await getNameNotifitcation({ type, numberId })).toBe(name)
})

// A failed lookup must not throw: the name becomes "--", and the context keeps An's own department
// 211 without those above it.
test.each(['refused', 'server error', 'connection lost', 'signed out'] as const)('lookups when %s', async mood => {
  setMood(mood)
  expect(await getNameNotifitcation({ type: 2, numberId: 211 })).toBe('--')
  expect((await GetBody(an)).departmentIds).toEqual([211])
})

test('the viewer context has each department once, with those above it', async () => {
  const acting = people.all().flatMap(({ mainPosition }) => mainPosition ?? [])
  const hr = acting.find(({ departmentId }) => departmentId === 110)!
  const viewer = { ...an, actingPositions: [binh.mainPosition!, hr] }
  // Bình's position is passed in as an acting one but is not expected back, and the positions
  // returned have lost their `status`.
  expect(await GetBody(viewer)).toEqual({
    departmentIds: [211, 200, 210, 110, 100],
    positionInfos: [an.mainPosition!, hr].map(({ status, ...position }) => position),
    userInfo: viewer,
  })
  expect(await GetBody(null)).toEqual({ departmentIds: [], positionInfos: [], userInfo: {} })
})

test('a kept value ends after two hours, and with its person or company', async () => {
  await baseGetOrCache('holidays', [1])
  // Exactly `CACHE_TIME` later the value still counts; the one millisecond added further down ends
  // it for An too.
  jest.advanceTimersByTime(CACHE_TIME)
  expect(await baseGetOrCache('holidays')).toEqual([1])
  await StoreNewSubCompanyId(12)
  expect(await baseGetOrCache('holidays')).toBeNull()
  await changePerson('Bình')
  expect(await baseGetOrCache('holidays')).toBeNull()
  await changePerson('An')
  jest.advanceTimersByTime(1)
  expect(await baseGetOrCache('holidays')).toBeNull()
  expect(localStorage).toHaveLength(1)
})

test('the grading tab is remembered as text', async () => {
  expect(await getTypeTabApplyToDefault()).toBeNull()
  await setTypeTabApplyToDefault(2)
  expect(await getTypeTabApplyToDefault()).toBe('2')
})
