import { useState } from 'react'
import { AppRegistry, FlatList, View } from 'react-native'
import { tapWatch } from '@/core/device/screen/secondTap'
import { usePagedList } from '@/core/load/usePagedList'
import { dayjs } from '@/core/time/day'
import { ScheduleCalendar } from '@/features/shifts/schedule/ScheduleCalendar'
import { personalEvents } from '@/features/shifts/shared/buildEvents'
import { Pressable } from '@/kit/buttons/Pressable'
import { PagedList } from '@/kit/lists/PagedList'
import { unlock } from '@/navigation/locked'
import { goBack, open } from '@/navigation/navigate'
import { saveCode } from '@/shell/lock/record'
import { store } from '@/store'
import { distributions } from '../../sandbox/hr/shifts/rota'
import { notify } from '../../sandbox/ic/notification'
import { settled } from '../application'
import { personNamed } from '../people'
import { buttons, nameOf, send, textOf, touch, views } from './display'
import { go, openScreen, tap } from './phone'

test('a schedule that people come back to shows what has changed', async () => {
  await openScreen('personalWorkSchedule', undefined)
  expect(textOf()).toContain('22:00 - 06:00')
  await go('background')
  const night = distributions.all().find(({ description }) => description === 'Kiểm kê cuối kỳ')!
  distributions.change(night.id, { employeeId: 5102 })
  jest.setSystemTime(Date.now() + 60_000)
  await go('active')
  expect(textOf()).not.toContain('22:00 - 06:00')
})

test('whoever comes back for the number on the icon finds the new notifications', async () => {
  await openScreen('TabStack', undefined)
  await tap(buttons().find(button => nameOf(button).endsWith('Thông báo'))!)
  await go('background')
  notify(personNamed('Bình'), [personNamed('An').zeniId], 'đã nhắc đến bạn', 'hr/me', 1)
  await go('active')
  expect(textOf()).toContain('đã nhắc đến bạn')
  expect(store.getState().app.countNotiNotSeen).toBe(0)
})

test('new notifications are unseen until somebody can see their list', async () => {
  const unseen = () => store.getState().app.countNotiNotSeen
  const leave = async (seconds: number) => {
    await go('background')
    notify(personNamed('Bình'), [personNamed('An').zeniId], 'đã nhắc đến bạn', 'hr/me', 1)
    jest.setSystemTime(Date.now() + seconds * 1000)
  }
  await openScreen('TabStack', undefined)
  await saveCode('2580')
  await tap(buttons().find(button => nameOf(button).endsWith('Thông báo'))!)
  await leave(20)
  await go('active')
  expect(unseen()).toBe(1)
  unlock()
  await settled()
  expect(unseen()).toBe(0)

  await leave(1)
  const back = go('active')
  // As the tap on one of them does.
  open('SupportInfo')
  await back
  expect(unseen()).toBe(1)
  goBack()
  await settled()
  expect(unseen()).toBe(0)
})

test('rows that come in by themselves leave the others in their place, and a tap in that moment presses none', async () => {
  let rows = [{ id: 1 }]
  let answer = () => {}
  const pressed = jest.fn()
  AppRegistry.registerComponent('list', () => () => {
    const list = usePagedList<(typeof rows)[0]>(async () => {
      await new Promise<void>(done => {
        answer = done
      })
      return { data: { data: rows, totalCount: rows.length } }
    }, [])
    const draw = ({ id }: { id: number }) => <Pressable onPress={() => pressed(id)} style={{ height: 50 }} />
    return (
      <View {...tapWatch} style={{ flex: 1 }}>
        <PagedList list={list} renderItem={draw} />
      </View>
    )
  })
  AppRegistry.runApplication('list', { rootTag: 1, initialProps: {} } as never)
  await settled()
  answer()
  await settled()
  const page = () => views().find(({ name }) => name.endsWith('ScrollView'))!
  const keepsPlace = () => !!page().props.maintainVisibleContentPosition
  const size = { width: 390, height: 800 }
  send(page(), 'topScroll', { contentOffset: { x: 0, y: 90 }, contentSize: size, layoutMeasurement: size })
  await settled()
  // A row that is moved by what people do themselves isn't followed.
  expect(keepsPlace()).toBe(false)
  await go('background')
  jest.setSystemTime(Date.now() + 60_000)
  await go('active')
  expect(keepsPlace()).toBe(true)
  rows = [{ id: 2 }, ...rows]
  answer()
  while (buttons().length < 2) await new Promise(setImmediate)
  touch(buttons()[0]!)
  expect(pressed).not.toHaveBeenCalled()
  await settled()
  touch(buttons()[0]!)
  expect(pressed).toHaveBeenCalledWith(2)
  expect(keepsPlace()).toBe(false)
})

test('a schedule left open overnight marks the new day, and stays where people were reading', async () => {
  const day = (ago: number) => dayjs('2031-03-05').subtract(ago, 'day').format('YYYY-MM-DD')
  const { events } = personalEvents({
    events: Array.from({ length: 20 }, (_, ago) => ({ id: ago, start: `${day(ago)}T08:00`, end: `${day(ago)}T17:00` })),
  })
  jest.setSystemTime(new Date('2031-03-05T20:00'))
  const wanted = { day: day(0) }
  let load = (_events: typeof events) => {}
  AppRegistry.registerComponent('schedule', () => () => {
    const [shown, setShown] = useState(events)
    load = setShown
    return <ScheduleCalendar events={shown} wanted={wanted} onDayShown={() => {}} />
  })
  AppRegistry.runApplication('schedule', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset')
  send(views().find(({ name }) => name.endsWith('ScrollView'))!, 'topScroll', {
    contentOffset: { x: 0, y: 500 },
    contentSize: { width: 360, height: 2000 },
    layoutMeasurement: { width: 360, height: 640 },
  })
  await go('background')
  jest.setSystemTime(new Date('2031-03-06T07:00'))
  await go('active')
  expect(textOf()).toContain('6thg 3Hôm nay bạn không có ca làm việc')
  expect(scroll).not.toHaveBeenCalled()
  load(events.filter(({ startDate }) => dayjs(startDate).isAfter(day(18))))
  await settled()
  expect(scroll.mock.calls).toEqual([[{ offset: 387, animated: false }]])
})
