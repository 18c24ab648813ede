import { type ComponentType, useState } from 'react'
import { AppRegistry, Platform, ScrollView, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { dayjs } from '@/core/time/day'
import { ScheduleCalendar } from '@/features/shifts/schedule/ScheduleCalendar'
import { personalEvents } from '@/features/shifts/shared/buildEvents'
import { Pressable } from '@/kit/buttons/Pressable'
import { PagedList } from '@/kit/lists/PagedList'
import { Refresh } from '@/kit/lists/Refresh'
import { RowList } from '@/kit/lists/RowList'
import { settled } from '../application'
import { buttons, renderer, type View as Shown, send, textOf, touch, views } from './display'

function draw(Page: ComponentType) {
  AppRegistry.registerComponent('list', () => Page)
  AppRegistry.runApplication('list', { rootTag: 1, initialProps: {} } as never)
  return settled()
}

test('a list that its first page leaves half empty asks for the next ones', async () => {
  const rowsOf = (page: number) => Array.from({ length: 5 }, (_, index) => ({ id: 5 * page + index }))
  await draw(() => {
    const list = usePagedList(async page => ({ data: { data: rowsOf(page), totalCount: 30 } }), [])
    return <PagedList list={list} renderItem={() => <View role="listitem" style={{ height: 50 }} />} />
  })
  expect(views().filter(({ props }) => props.role === 'listitem')).toHaveLength(15)
})

test('the first row under a long text comes into sight', async () => {
  await draw(() => {
    const [rows, setRows] = useState<number[]>([])
    const header = <Pressable onPress={() => setRows([1])} style={{ height: 2000 }} role="button" />
    const renderRow = () => <View style={{ height: 50 }} />
    return <RowList keyOf={Number} footer={<View />} toEnd={rows.length} {...{ rows, header, renderRow }} />
  })
  const end = 2050 - 640
  let top = 0
  jest.spyOn(renderer, 'dispatchCommand').mockImplementation((...command: unknown[]) => {
    const [, name, [, y]] = command as [Shown, string, number[]]
    top = name === 'scrollToEnd' ? end : y!
  })
  touch(buttons()[0]!)
  await settled()
  expect(top).toBe(end)
  jest.restoreAllMocks()
})

test('a schedule that fits on the display shows the days before today', async () => {
  const day = (ago: number) => dayjs().subtract(ago, 'day').format('YYYY-MM-DD')
  const { events } = personalEvents({
    events: [4, 2].map(ago => ({ id: ago, start: `${day(ago)}T08:00`, end: `${day(ago)}T17:00` })),
  })
  await draw(() => <ScheduleCalendar events={events} wanted={{ day: day(0) }} onDayShown={() => {}} />)
  expect(textOf().match(/08:00/g)).toHaveLength(2)
})

test('a page that reloads by itself leaves its text where people read it', async () => {
  let reload = (_isLoading: boolean) => {}
  await draw(() => {
    const [isLoading, setIsLoading] = useState(false)
    reload = setIsLoading
    return <ScrollView refreshControl={<Refresh refreshing={isLoading} onRefresh={() => setIsLoading(true)} />} />
  })
  const control = () => views().find(({ props }) => 'refreshing' in props)!
  reload(true)
  await settled()
  // An iPhone makes room for its spinner above the text.
  expect(control().props.refreshing).toBe(Platform.OS !== 'ios')
  reload(false)
  await settled()
  send(control(), 'topRefresh')
  await settled()
  expect(control().props.refreshing).toBe(true)
})
