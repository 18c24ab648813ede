import { Platform } from 'react-native'
import type { RouteName } from '@/navigation/routes'
import { settled } from '../application'
import { personNamed } from '../people'
import { send, views } from './display'
import { openScreen } from './phone'

const onIos = Platform.OS === 'ios' ? test : test.skip
const swipesAnywhere = () => views().findLast(({ name }) => name === 'RNSScreen')?.props.fullScreenSwipeEnabled

onIos.each<[RouteName, object | undefined, string]>([
  ['SupportInfo', undefined, 'true'],
  ['TimeWorkingCalendar', undefined, 'false'],
  ['TaskListScreen', { project_id: 'p1' }, 'false'],
  ['MapView', { depLocation: '10.7769;106.7009;', tolerance: 200, location: '10.7762;106.7018' }, 'false'],
  ['EditorMail', { listSend: [personNamed('An')] }, 'true'],
])(
  '%s: a swipe that starts anywhere goes back, unless it turns pages, moves rows or a map',
  async (name, params, isOn) => {
    await openScreen(name, params as never, { as: 'Bình' })
    expect(swipesAnywhere()).toBe(isOn)
  },
)

onIos('nor does it once something was begun', async () => {
  await openScreen('EditorMail', undefined, { as: 'Bình' })
  send(views().findLast(({ name }) => name.includes('TextInput'))!, 'topChange', { text: 'Đổi ca', eventCount: 1 })
  await settled()
  expect(swipesAnywhere()).toBe('false')
})
