import { VelmoraHr } from '@/services/hr'
import { timesAsked } from '../../tests/requests'
import { callAs, changePerson } from '../../tests/services'
import { loadSettingMobile } from './useGetSettingMobile'

test("the face check's limits are asked for once per person", async () => {
  await callAs('An')
  const limits = await loadSettingMobile()
  expect(await loadSettingMobile()).toMatchObject(limits)
  expect(timesAsked(VelmoraHr.getSettingMobile)).toBe(1)
  await changePerson('Bình')
  await loadSettingMobile()
  expect(timesAsked(VelmoraHr.getSettingMobile)).toBe(2)
})
