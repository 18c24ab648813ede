import { serviceOrigin } from '../core/hosts.ts'

type Place = { latitude: number; longitude: number }

/** A place as the HR service writes it, "latitude;longitude". */
export const getLocationString = (place: Place | null | undefined) =>
  place ? `${place.latitude};${place.longitude}` : ''

/** The page that shows how far an employee is from the department. A department's place ends with one more sign. */
export function getUriMap(
  department: string | null | undefined,
  employee: string | null | undefined,
  tolerate: number | string | null | undefined,
  isShowGuildline?: boolean,
  isOnlyMap?: boolean,
) {
  const [depLat = '', depLong = ''] = department?.replace(/\D$/, '').split(';') ?? []
  const [empLat = '', empLong = ''] = employee?.split(';') ?? []
  const view: Record<string, string> = isOnlyMap
    ? { isOnlyMap: 'True' }
    : isShowGuildline
      ? { isShowGuildline: 'True' }
      : {}
  const fields = { empLat, empLong, depLat, depLong, tolerate: String(tolerate ?? ''), ...view, mobileOS: 'android' }
  return `${serviceOrigin('hr')}/views/maps?${new URLSearchParams(fields)}`
}
