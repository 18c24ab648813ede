import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location'
import { askSystem, onQuestion } from './askSystem'

export type Position = { coords: { latitude: number; longitude: number; accuracy: number | null }; timestamp: number }
export type Address = Partial<Record<'district' | 'city' | 'subregion' | 'region', string | null>>

/** Whether the application may know where it is. Where the system asks no more, it answers at once. */
export const askPlace = () => askSystem(getForegroundPermissionsAsync, requestForegroundPermissionsAsync)

/** The same, for what needs the exact place: whoever allowed only an approximate one is asked once more. */
export async function askExactPlace() {
  if (!(await askPlace())) return false
  const { ios, android } = await getForegroundPermissionsAsync()
  if (ios?.accuracy === 'reduced' || android?.accuracy === 'coarse') {
    const ask = () => import('expo-location/next').then(({ Location }) => Location.requestForegroundPermissions())
    await onQuestion(ask).catch(() => {})
  }
  return true
}

/** Where location is switched off, Android asks to switch it on, unless `mayAsk` is false. */
export const currentPosition = (mayAsk = true): Promise<Position> =>
  getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: mayAsk })

/** The addresses that the device knows at a position, best first. */
export const addressesAt = ({ coords }: Position): Promise<Address[]> => reverseGeocodeAsync(coords)
