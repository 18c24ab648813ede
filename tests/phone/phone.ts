import { AppRegistry, DeviceEventEmitter } from 'react-native'
import '../../index'
import { navigation } from '@/navigation/navigate'
import { screenOpeners, settled } from '../application'
import { send, textOf, type View, views } from './display'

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

/** What a screen reader says for it, or its text. */
export const nameOf = (view: View) => String(view.props.accessibilityLabel ?? textOf(view))

export const buttons = () =>
  views().filter(({ props }) =>
    /button|link|tab$|checkbox|radio|switch/.test(`${props.role ?? props.accessibilityRole}`),
  )

/** A finger goes down on it and up again. */
export async function tap(view: View) {
  const touch = { identifier: 0, target: view.tag, pageX: 1, pageY: 1, timestamp: Date.now() }
  send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
  send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
  await settled()
}

export const press = (name: string) => tap(buttons().findLast(view => nameOf(view) === name)!)

/** Tells the application what the system would: `fromSystem('hardwareBackPress')`. */
export async function fromSystem(event: string, details?: object) {
  DeviceEventEmitter.emit(event, details)
  await settled()
}
