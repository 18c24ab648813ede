/**
 * Takes `null` out of the lists of an answer: a record that the service has lost must not take the others with it.
 * Among numbers, and in a row within a list, a place means something. Fields stay as they came, since forms send them
 * back.
 */
export function dropNullItems<Value>(value: Value, isRow = false): Value {
  if (!value || typeof value !== 'object') return value
  const isList = Array.isArray(value)
  for (const inner of Object.values(value)) dropNullItems(inner, isList)
  if (!isList || isRow || !value.includes(null) || value.some(item => typeof item === 'number')) return value
  let kept = 0
  for (const item of value) if (item !== null) value[kept++] = item
  value.length = kept
  return value
}
