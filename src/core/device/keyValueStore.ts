import AsyncStorage from '@react-native-async-storage/async-storage'

/** The platform's key-value store: texts under text keys. Any call may fail. */
export const keyValueStore = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, text: string) => AsyncStorage.setItem(key, text),
  remove: (...keys: string[]) => AsyncStorage.multiRemove(keys),
  clear: () => AsyncStorage.clear(),
}
