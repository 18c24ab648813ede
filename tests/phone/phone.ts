import { AppRegistry, AppState, DeviceEventEmitter } from 'react-native'
import '../../index'
import { navigation } from '@/navigation/navigate'
import { screenOpeners, settled } from '../application'
import { buttons, nameOf, touch, type View } from './display'

let isRunning = false

/** Opens one screen of the whole application, as a phone starts it. */
export const { openScreen } = screenOpeners(async () => {
  if (isRunning) {
    await settled()
    // After a crash of the whole application its only button begins again.
    if (!navigation.isReady()) await tap(buttons().at(-1)!)
  } else AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} } as never)
  isRunning = true
})

export async function tap(view: View) {
  touch(view)
  await settled()
}

export const press = (name: string) => tap(buttons().findLast(view => nameOf(view) === name)!)

/** Tells the application what the system would: `fromSystem('hardwareBackPress')`. */
export async function fromSystem(event: string, details?: object) {
  DeviceEventEmitter.emit(event, details)
  await settled()
}

/** People look at another application, or come back to this one. */
export async function go(state: 'inactive' | 'background' | 'active') {
  AppState.currentState = state
  const { calls, results } = jest.mocked(AppState.addEventListener).mock
  const isOver = (index: number) => jest.mocked(results[index]!.value.remove).mock?.calls.length > 0
  for (const [index, [event, tell]] of calls.entries()) if (event === 'change' && !isOver(index)) tell(state)
  await settled()
}
