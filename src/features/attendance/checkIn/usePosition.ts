import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { addressesAt, currentPosition, exactPosition, isPlaceToAskAgain, type Position } from '@/core/device/place'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { useGetLocationPermission } from '@/core/device/useGetLocationPermission'
import { getLocationString } from '@/services/checkInMap'
import { metresBetween } from '@/services/hr/attendance/outsideIp'

const refreshPause = 30_000
/** Indoors a position may never come, and a browser's question may stay unanswered. The screen goes on without. */
const longestWait = 8000

export type DevicePosition = {
  /** Empty while it isn't known. */
  locationString: string
  address?: string
  /** Nothing should be sent yet: there is no position, or only one from before the application was left. */
  isLocating: boolean
  isRefused?: boolean
}

async function addressAt(position: Position) {
  const [found] = await addressesAt(position).catch(() => [])
  const parts = [found?.district, found?.subregion, found?.city, found?.region].filter(Boolean)
  return [...new Set(parts)].join(', ')
}

/** For the map, which is fetched anew for each place: a phone that lies still is a few metres off at every reading. */
export function useSteadyPlace(location: string) {
  const [place, setPlace] = useState(location)
  const isSteady = place === location || metresBetween(place, location) < 20
  if (!isSteady) setPlace(location)
  return isSteady ? place : location
}

/** Where the device is, read again every half minute while the application is in sight. */
export function usePosition(isWanted: boolean): DevicePosition & { readAgain: () => void } {
  const { getLocationPermission } = useGetLocationPermission(false, true)
  const [position, setPosition] = useState<DevicePosition>({ locationString: '', isLocating: true })
  const again = useRef<() => void>(undefined)
  const isFocused = useRef(false)
  isFocused.current = useIsFocused()

  useEffect(() => {
    if (!isWanted) return
    let turn = 0
    let timer: ReturnType<typeof setTimeout> | undefined
    let isRefused = false
    /** The position is from before the application was left. */
    let isOld = true
    const stop = () => {
      turn++
      clearTimeout(timer)
    }
    // One reading that fails while the application stays in sight takes nothing back.
    const giveUp = () =>
      setPosition(known =>
        known.locationString && !isOld && !isRefused
          ? { ...known, isLocating: false }
          : { locationString: '', isLocating: false, isRefused },
      )
    const askPermission = async () => {
      isRefused = !(await getLocationPermission())
    }
    let permission = askPermission()

    // Android's question leaves the application for a moment, and coming back reads again: it may come only once.
    // After a refusal it only tries: the user may have come back from the system's settings.
    async function getLocation(isFirst = false, read = () => currentPosition(isFirst)) {
      stop()
      const mine = turn
      timer = setTimeout(giveUp, longestWait)
      await permission
      const found = isFirst && isRefused ? undefined : await read().catch(() => undefined)
      if (mine !== turn) return
      clearTimeout(timer)
      if (found) isRefused = isOld = false
      // Nobody waits for the exact place, but it follows at once.
      const isExact = !exactPosition || read === exactPosition
      if (!isRefused) timer = setTimeout(() => getLocation(false, exactPosition), isExact ? refreshPause : 0)
      if (!found) return giveUp()
      const locationString = getLocationString(found.coords)
      setPosition(({ address }) => ({ locationString, address, isLocating: false }))
      const address = await addressAt(found)
      setPosition(known => (known.locationString === locationString ? { ...known, address } : known))
    }

    getLocation(true)
    const readAgain = () => {
      setPosition(known => ({ ...known, isLocating: true }))
      permission = permission.then(async () => {
        // Of two pages that ask at once, an iPhone answers only the later.
        if (isFocused.current && (await isPlaceToAskAgain().catch(() => false))) await askPermission()
      })
      getLocation()
    }
    again.current = readAgain
    const stopListening = onVisibilityChange(isVisible => {
      if (isVisible) return readAgain()
      isOld = true
      stop()
    })
    return () => {
      again.current = undefined
      stop()
      stopListening()
    }
  }, [isWanted])

  return { ...position, isLocating: isWanted && position.isLocating, readAgain: () => again.current?.() }
}
