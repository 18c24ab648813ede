import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store'

/** Short texts in the platform's secure store. Their names hold letters, digits, ".", "-" and "_" only. */
export const secrets = {
  get: (name: string) => getItemAsync(name),
  set: (name: string, text: string) => setItemAsync(name, text),
  remove: (name: string) => deleteItemAsync(name),
}
