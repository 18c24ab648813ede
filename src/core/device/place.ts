import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location'
import { warningAndOpenSetting } from '../messages/warnings'
import { askSystem, onQuestion } from './askSystem'

export type Position = { coords: { latitude: number; longitude: number; accuracy: number | null }; timestamp: number }
export type Address = Partial<Record<'district' | 'city' | 'subregion' | 'region', string | null>>

const approximate =
  'Bạn chỉ cho phép vị trí gần đúng, có thể lệch vài km so với nơi bạn đang đứng. Vui lòng bật vị trí chính xác trong cài đặt.'

/** Whether the application may know where it is. Where the system asks no more, it answers at once. */
export const askPlace = () => askSystem(getForegroundPermissionsAsync, requestForegroundPermissionsAsync)

async function isApproximate() {
  const { ios, android } = await getForegroundPermissionsAsync()
  return ios?.accuracy === 'reduced' || android?.accuracy === 'coarse'
}

/** They were asked for the exact place, and didn't give it. */
let isKeptApproximate = false

/**
 * The same, for what needs the exact place: whoever allowed only an approximate one is asked once more. If they keep
 * it, they read what it means: it may lie kilometres away.
 */
export async function askExactPlace() {
  if (!(await askPlace())) return false
  if (await isApproximate()) {
    const ask = () => import('expo-location/next').then(({ Location }) => Location.requestForegroundPermissions())
    await onQuestion(ask).catch(() => {})
    isKeptApproximate = await isApproximate()
    if (isKeptApproximate) warningAndOpenSetting(approximate)
  }
  return true
}

/** On an iPhone "Allow Once", and the exact place for once, end when the application is left. Android closes it then. */
export async function isPlaceToAskAgain() {
  const { status, ios } = await getForegroundPermissionsAsync()
  return !!ios && (status === 'undetermined' || (ios.accuracy === 'reduced' && !isKeptApproximate))
}

/**
 * Soon there, but maybe a hundred metres off. Where location is switched off, Android asks to switch it on, unless
 * `mayAsk` is false.
 */
export const currentPosition = (mayAsk = true): Promise<Position> =>
  getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: mayAsk })

/**
 * Takes longer. Browsers have only the other. Without `timeInterval` Android answers with any position of the last two
 * seconds, however far off.
 */
export const exactPosition: (() => Promise<Position>) | undefined = () =>
  getCurrentPositionAsync({ accuracy: Accuracy.High, timeInterval: 0, mayShowUserSettingsDialog: false })

/** The addresses that the device knows at a position, best first. */
export const addressesAt = ({ coords }: Position): Promise<Address[]> => reverseGeocodeAsync(coords)
