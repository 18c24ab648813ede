import { Platform } from 'react-native'
import { navigation, open } from '@/navigation/navigate'
import { settled } from '../application'
import { send, views } from './display'
import { fromSystem, openScreen } from './phone'

async function openPage() {
  await openScreen('SupportInfo', undefined)
  open('DashboardSalary')
  await settled()
  return views().find(({ name }) => name === 'RNCWebView')!
}
const inFront = () => navigation.getCurrentRoute()?.name

test('the salary page closes at the main site, even with pages behind it', async () => {
  send(await openPage(), 'topLoadingFinish', { url: 'http://localhost:4000/', canGoBack: true })
  await settled()
  expect(inFront()).toBe('SupportInfo')
})

if (Platform.OS === 'android') {
  test('the back button walks the history of the salary page first', async () => {
    const page = await openPage()
    for (const canGoBack of [true, false]) {
      send(page, 'topLoadingFinish', { url: 'http://localhost:4000/dashboard/salary', canGoBack })
      await fromSystem('hardwareBackPress')
      expect(inFront()).toBe(canGoBack ? 'DashboardSalary' : 'SupportInfo')
    }
  })
}
