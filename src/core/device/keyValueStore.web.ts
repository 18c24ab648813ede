export const keyValueStore = {
  get: async (key: string) => localStorage.getItem(key),
  set: async (key: string, text: string) => localStorage.setItem(key, text),
  remove: async (...keys: string[]) => {
    for (const key of keys) localStorage.removeItem(key)
  },
  clear: async () => localStorage.clear(),
}
