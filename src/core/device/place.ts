import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  reverseGeocodeAsync,
} from 'expo-location'

export type Position = { coords: { latitude: number; longitude: number; accuracy: number | null }; timestamp: number }
export type Address = Partial<Record<'district' | 'city' | 'subregion' | 'region', string | null>>

/** Whether the application may know where it is; asks while the system still allows asking. */
export async function askPlace() {
  const { granted, canAskAgain } = await getForegroundPermissionsAsync()
  return granted || (canAskAgain && (await requestForegroundPermissionsAsync()).granted)
}

export const currentPosition = (): Promise<Position> => getCurrentPositionAsync({ accuracy: Accuracy.Balanced })

/** The addresses that the device knows at a position, best first. */
export const addressesAt = ({ coords }: Position): Promise<Address[]> => reverseGeocodeAsync(coords)
