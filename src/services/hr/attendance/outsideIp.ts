import { isSameId } from '../../../core/isSameId.ts'
import type { Id } from '../employee.ts'
import type { AllowedPlace } from './checkIn.ts'
import type { Trace } from './timekeeping.ts'

const earthRadius = 6_371_000
const radiansOf = (location: string) => location.split(';').map(degrees => (Number.parseFloat(degrees) * Math.PI) / 180)

/** Exact enough across a town. Not a number where a place can't be read. */
export function metresBetween(one: string, other: string) {
  const [latitude = NaN, longitude = NaN] = radiansOf(one)
  const [otherLatitude = NaN, otherLongitude = NaN] = radiansOf(other)
  return earthRadius * Math.hypot(otherLatitude - latitude, (otherLongitude - longitude) * Math.cos(latitude))
}

const isSet = ({ ipAddresses, locations }: AllowedPlace) => !!ipAddresses?.length || !!locations

/** Neither address nor position is the department's; without a department, anybody's. Where none is set, all is allowed. */
export function isOutIpTimekeeping(
  ipAddress: string | null | undefined,
  departmentId: Id | null | undefined,
  listIp: AllowedPlace[] | null | undefined,
  locations?: string | null,
) {
  const places =
    listIp?.filter(place => isSet(place) && (!departmentId || isSameId(place.departmentId, departmentId))) ?? []
  const allows = (place: AllowedPlace) =>
    place.ipAddresses?.includes(ipAddress ?? '') ||
    metresBetween(place.locations ?? '', locations ?? '') <= (place.tolerate ?? 0)
  return places.length > 0 && !places.some(allows)
}

/** True for a trace that lies outside. What wasn't clocked has no trace, and lies nowhere. */
export const checkLocationTimeKeeping = (
  listIp: AllowedPlace[] | null | undefined,
  trace: Trace<unknown> | null | undefined,
  departmentId?: Id | null,
) => !!trace && isOutIpTimekeeping(trace.ipAddress, departmentId, listIp, trace.locations)
