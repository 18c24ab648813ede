import type { ReactNode } from 'react'
import { AppRegistry, Platform } from 'react-native'
import { PickerWheelMonth } from '@/kit/dates/ranges/PickerWheelMonth'
import { TimeField } from '@/kit/dates/TimeField'
import { TimePicker } from '@/kit/dates/TimePicker'
import { WheelCalendar } from '@/kit/dates/WheelCalendar'
import { settled } from '../application'
import { buttons, renderer, send, type View, views } from './display'
import { press, tap } from './phone'

const rowsOf = (list: View) => views(list).filter(({ props }) => props.role === 'radio')

test('a month stays when the earlier ones of its year come in above it', async () => {
  const hear = jest.fn()
  AppRegistry.registerComponent('wheels', () => () => (
    <PickerWheelMonth valueYear={2026} valueMonth={9} minDate="2025-09-01" maxYear={2026} onChange={hear} />
  ))
  AppRegistry.runApplication('wheels', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const lists = () => new Map(views().map(view => [view.tag, rowsOf(view).length]))
  let mounted = lists()
  // Android scrolls first, and only then takes in what was drawn at the same time.
  jest.spyOn(renderer, 'dispatchCommand').mockImplementation((...command: unknown[]) => {
    const [list, name, [, y]] = command as [View, string, [number, number]]
    if (name !== 'scrollTo') return
    const rows = rowsOf(list)
    const count = (Platform.OS === 'android' && mounted.get(list.tag)) || rows.length
    const top = Math.min(y, (count - 1) * Number(rows[0]!.props.height))
    setImmediate(() => send(list, 'topScroll', { contentOffset: { x: 0, y: top } }))
  })
  for (const year of ['2025', '2026']) {
    await press(year)
    mounted = lists()
  }
  expect(hear.mock.calls).toEqual([
    [2025, 'year'],
    [2026, 'year'],
  ])
  jest.restoreAllMocks()
})

test.each<[string, (hear: (...heard: unknown[]) => void) => ReactNode, unknown[]]>([
  ['hour and minute', hear => <TimePicker value="08:00" onChange={hear} />, ['01:01']],
  [
    'month and year',
    hear => <WheelCalendar isHideDay value="05/03/2000" onChange={hear} reach={[0, 0]} />,
    ['05/02/2001'],
  ],
])('%s stay together when their wheels run out at the same time', async (_, wheels, last) => {
  const hear = jest.fn()
  AppRegistry.registerComponent('two', () => () => wheels(hear))
  AppRegistry.runApplication('two', { rootTag: 1, initialProps: {} } as never)
  await settled()
  // The phone tells of both before anything is drawn anew.
  for (const list of views().filter(({ name }) => name === 'RCTScrollView')) {
    send(list, 'topScroll', { contentOffset: { x: 0, y: Number(rowsOf(list)[0]!.props.height) } })
  }
  await settled()
  expect(hear).toHaveBeenLastCalledWith(...last)
})

test('a wheel that goes on and back before anything is drawn stays where it is', async () => {
  const hear = jest.fn()
  AppRegistry.registerComponent('back', () => () => <TimePicker value="08:00" onChange={hear} />)
  AppRegistry.runApplication('back', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const hours = views().find(({ name }) => name === 'RCTScrollView')!
  for (const hour of [9, 8]) {
    send(hours, 'topScroll', { contentOffset: { x: 0, y: hour * Number(rowsOf(hours)[0]!.props.height) } })
  }
  await settled()
  expect(hear).toHaveBeenLastCalledWith('08:00')
})

test('"Xong" takes the time on which a wheel has just come to rest', async () => {
  const take = jest.fn()
  AppRegistry.registerComponent('time', () => () => <TimeField label="Giờ" value="08:00" onChange={take} />)
  AppRegistry.runApplication('time', { rootTag: 1, initialProps: {} } as never)
  await settled()
  await tap(buttons()[0]!)
  const hours = views().find(({ name }) => name === 'RCTScrollView')!
  send(hours, 'topScroll', { contentOffset: { x: 0, y: 9 * Number(rowsOf(hours)[0]!.props.height) } })
  await press('Xong')
  expect(take.mock.calls).toEqual([['09:00']])
})
