import type { Address, Position } from './place'

export const currentPosition = () =>
  new Promise<Position>((found, failed) => navigator.geolocation.getCurrentPosition(found, failed, { timeout: 15000 }))

/** A browser asks when somebody wants to know the position. */
export const askPlace = () =>
  currentPosition().then(
    () => true,
    () => false,
  )

/** A browser knows no addresses. */
export const addressesAt = async (_position: Position): Promise<Address[]> => []
