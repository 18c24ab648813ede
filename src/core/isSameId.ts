import { isNullOrEmpty } from './isNullOrEmpty.ts'

/** Services write the same id now as a number, now as text. A missing one is nobody's. */
export const isSameId = (one: unknown, other: unknown) => !isNullOrEmpty(one) && String(one) === String(other)
