import { useState } from 'react'

/** State of its own that begins anew whenever the given value changes: for owners that only read what is reported. */
export function useFollowed<Given, Own>(given: Given, read: (given: Given, own?: Own) => Own) {
  const [last, setLast] = useState(given)
  const [own, setOwn] = useState(() => read(given))
  if (given === last) return [own, setOwn] as const
  const fresh = read(given, own)
  setLast(given)
  setOwn(fresh)
  return [fresh, setOwn] as const
}
