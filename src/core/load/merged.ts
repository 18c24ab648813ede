import { isSameId } from '../isSameId'

/** `wanted` was made out of `before`. What colleagues have added or taken out since holds as well. */
export function merged<Entry>(wanted: Entry[], before: Entry[], now: Entry[], idOf: (entry: Entry) => unknown) {
  const isIn = (list: Entry[], entry: Entry) => list.some(one => isSameId(idOf(one), idOf(entry)))
  return [
    ...wanted.filter(entry => isIn(now, entry) || !isIn(before, entry)),
    ...now.filter(entry => !isIn(before, entry) && !isIn(wanted, entry)),
  ]
}
