import { type ComponentType, useState } from 'react'
import { AppRegistry, Platform, ScrollView, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { dayjs } from '@/core/time/day'
import { ScheduleCalendar } from '@/features/shifts/schedule/ScheduleCalendar'
import { personalEvents } from '@/features/shifts/shared/buildEvents'
import { PagedList } from '@/kit/lists/PagedList'
import { Refresh } from '@/kit/lists/Refresh'
import { settled } from '../application'
import { send, textOf, views } from './display'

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
