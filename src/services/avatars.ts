import { isOurService, serviceOrigin } from '../core/hosts.ts'
import { SerializeParam } from '../core/text/query.ts'
import type { Id } from './hr/employee.ts'

type MaybeId = Id | null | undefined

const avatar = (path: MaybeId, size?: string) =>
  path ? `${serviceOrigin('hr')}/avatar/${path}${SerializeParam({ size })}` : ''

/** The picture of a person by user id. Without an id there is no address, and initials are drawn. */
export const getAvatar = (zeniId: MaybeId, size?: 'small' | 'medium') => avatar(zeniId, size)
export const getAvatarDefault = (zeniId: MaybeId) => avatar(zeniId)
export const getAvatarByEmployeeId = (id: MaybeId) => avatar(id && `employee/${id}`)

/** The name by which the home screen greets: in Vietnamese the last word. */
export const getNameHomePage = ({
  zeniId,
  fullName,
  name,
}: {
  zeniId?: MaybeId
  fullName?: string
  name?: string
}) => ({
  shortName: (fullName || name || '').trim().split(' ').at(-1) ?? '',
  photo: zeniId ? getAvatarDefault(zeniId) : null,
})

/** The service keeps small and large copies of an uploaded picture beside it: "a.png", "a_small.png". */
export const resizeLinkImg = (address: string | null | undefined) =>
  address && isOurService(address)
    ? address.replace(/^([^?#]*?)(?:_small|_large)?(\.\w+)(?=$|[?#])/, '$1_small$2')
    : (address ?? '')
/** For thumbnails of pictures on the host "static". */
export const replaceImgUrl = resizeLinkImg

export function getNameImage(address: string | null | undefined) {
  const name = address?.split(/[?#]/)[0]?.split('/').at(-1) ?? ''
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

/** Where to download a file of the internal-communication service, of which older records keep only the id. */
export const configLink_IC = (file: string, version: Id = 1, name?: string) =>
  /^https?:/.test(file)
    ? file
    : `${serviceOrigin('ic')}/api/binary/${encodeURIComponent(file)}/${version}${SerializeParam({ name })}`
