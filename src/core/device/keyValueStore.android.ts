import AsyncStorage from '@react-native-async-storage/async-storage'

/** Of a text in one row. Android reads no row of more than 2 MB, and a letter takes up to three bytes. */
const mostUnits = 500_000

/** Where a text stands: a long one goes on in further rows. The whole store takes 6 MB, so none needs more of them. */
const rowsOf = (key: string) => Array.from({ length: 13 }, (_, index) => (index ? `${key}#${index + 1}` : key))

/** Nothing is cut within a sign of two units. */
function cutAt(text: string, row: number) {
  const place = row * mostUnits
  return /[\uD800-\uDBFF]/.test(text.charAt(place - 1)) ? place + 1 : place
}

export const keyValueStore = {
  async get(key: string) {
    const text = await AsyncStorage.getItem(key)
    if (!text || text.length < mostUnits) return text
    const rows = await AsyncStorage.multiGet(rowsOf(key))
    return rows.map(([, part]) => part ?? '').join('')
  },
  /** Writes every row, so that nothing of a longer text before it stays. */
  set: (key: string, text: string) =>
    AsyncStorage.multiSet(
      rowsOf(key).map((row, index) => [row, text.slice(cutAt(text, index), cutAt(text, index + 1))]),
    ),
  remove: (...keys: string[]) => AsyncStorage.multiRemove(keys.flatMap(rowsOf)),
  clear: () => AsyncStorage.clear(),
}
