import { NativeModules, Platform } from 'react-native'
import { lock, unlock } from '@/navigation/locked'
import { goBack, open } from '@/navigation/navigate'
import { actions, store } from '@/store'
import { settled } from '../application'
import { views } from './display'
import { openScreen, press } from './phone'

/** Android is told. iOS asks the page in front of the navigator, which answers "dark" unless it has the option. */
const letters = () =>
  Platform.OS === 'ios'
    ? `${
        views()
          .find(({ name }) => name === 'RNSScreenStack')!
          .children.at(-1)!.props.statusBarStyle ?? 'dark'
      }-content`
    : jest.mocked(NativeModules.StatusBarManager.setStyle).mock.lastCall[0]

test('clock and battery are white on blue and black pages only', async () => {
  await openScreen('TabStack', undefined)
  expect(letters()).toBe('light-content')
  open('SupportInfo')
  await settled()
  expect(letters()).toBe('dark-content')
  goBack()
  await settled()
  expect(letters()).toBe('light-content')
  store.dispatch(actions.getLockScreen({ passCode: '1' }))
  lock('1')
  await settled()
  expect(letters()).toBe('dark-content')
  unlock()
  await settled()
  expect(letters()).toBe('light-content')
  await press('Cài đặt')
  expect(letters()).toBe('dark-content')
})
