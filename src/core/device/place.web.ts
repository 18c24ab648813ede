import type { Address, Position } from './place'

export const currentPosition = () =>
  new Promise<Position>((found, failed) => navigator.geolocation.getCurrentPosition(found, failed, { timeout: 15000 }))

/** A browser asks when somebody wants to know the position, so that is done only while it still has to ask. */
export async function askPlace() {
  const { state } = await navigator.permissions.query({ name: 'geolocation' })
  if (state !== 'prompt') return state === 'granted'
  return currentPosition().then(
    () => true,
    () => false,
  )
}

export const askExactPlace = askPlace
export const isPlaceToAskAgain = async () => false
export const exactPosition = undefined

/** A browser knows no addresses. */
export const addressesAt = async (_position: Position): Promise<Address[]> => []
