import { Platform } from 'react-native'
import type { RouteName } from '@/navigation/routes'
import { personNamed } from '../people'
import { views } from './display'
import { openScreen } from './phone'

const onIos = Platform.OS === 'ios' ? test : test.skip

onIos.each<[RouteName, object | undefined, string]>([
  ['SupportInfo', undefined, 'true'],
  ['TimeWorkingCalendar', undefined, 'false'],
  ['TaskListScreen', { project_id: 'p1' }, 'false'],
  ['MapView', { depLocation: '10.7769;106.7009;', tolerance: 200, location: '10.7762;106.7018' }, 'false'],
  ['EditorMail', undefined, 'true'],
  ['EditorMail', { listSend: [personNamed('An')] }, 'false'],
])(
  '%s: a swipe that starts anywhere goes back, unless it turns pages, moves rows or a map, or something was begun',
  async (name, params, isOn) => {
    await openScreen(name, params as never, { as: 'Bình' })
    const screen = views().findLast(view => view.name === 'RNSScreen')
    expect(screen?.props.fullScreenSwipeEnabled).toBe(isOn)
  },
)
