import { addressesAt, askExactPlace, currentPosition } from './place'
import { usePermission } from './usePermission'

const refusal = 'Bạn chưa cho phép bật vị trí, vui lòng cho phép bật vị trí và khởi động lại ứng dụng'

/** Where the device is, as an address; nothing when it knows none. */
async function reverseGeocodeAsync() {
  const position = await currentPosition()
  const [address] = await addressesAt(position)
  if (!address) return null
  const { latitude, longitude } = position.coords
  const { district, city, subregion, region } = address
  return {
    latitude,
    longtitude: longitude,
    district: district ?? '',
    city: city ?? '',
    subregion: subregion ?? '',
    region: region ?? '',
  }
}

export function useGetLocationPermission(initial?: boolean, skips?: boolean) {
  const { ask: getLocationPermission, ...state } = usePermission(askExactPlace, refusal, initial, skips)
  return { ...state, getLocationPermission, getCurrentLocation: () => currentPosition(), reverseGeocodeAsync }
}
