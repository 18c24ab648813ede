import type { Id } from '../hr/employee.ts'
import { get, gives } from '../transport/operation.ts'

/** A wide picture at the top of the home screen. */
export type Banner = { id: Id; image: string }

export const bannerOperations = {
  getListBanner: get('ic', '/banner/getListBanner', () => ({}), gives<{ data: Banner[] }>),
}
