import { reloadAppAsync } from 'expo'
import { getCalendars } from 'expo-localization'
import { Dimensions } from 'react-native'
import { onAbsence } from './screen/absence'
import { isInSight } from './screen/appVisibility'
import { isKeptOpen } from './screen/pageClosing'
import { afterSeen } from './screen/whenInSight'

/** One clock for all of them. Near a border a phone goes from one to the other and back by itself. */
const neighbours = /^Asia\/(Ho_Chi_Minh|Saigon|Phnom_Penh|Vientiane|Bangkok|Jakarta|Pontianak)$/

/** The time zone and the display, whichever way it is held and however much of it is ours. */
function surroundings() {
  const { width, height } = Dimensions.get('screen')
  return [getCalendars()[0].timeZone?.replace(neighbours, 'UTC+7'), Math.min(width, height)].join()
}
const atStart = surroundings()

/**
 * The phones' engine goes on with the offsets of the time zone in which it started, until React Native calls its
 * `resetTimezoneCache` (0.88 doesn't), and our sizes are worked out once. So the application starts anew when people
 * come back to it after such a change, unless that would take something away from them or `canStart` says no: then it
 * waits for another return.
 */
export function startAnewAfterMove(canStart: () => Promise<boolean>) {
  const isDue = () => isInSight() && surroundings() !== atStart && !isKeptOpen()
  const look = async () => {
    const since = Date.now()
    // After a slow answer people have long gone on.
    if (isDue() && (await canStart()) && Date.now() - since < 2000 && isDue()) await reloadAppAsync()
  }
  let stop = () => {}
  return onAbsence(isAway => {
    stop()
    // Android tells of another display only when the page has been laid out on it.
    if (!isAway) stop = afterSeen(1000, look)
  })
}
