import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto'
import { getItemAsync, setItemAsync } from 'expo-secure-store'
import { keyValueStore } from '../keyValueStore'

const keyName = 'vaultKey'
let opened: Promise<AESEncryptionKey> | undefined

async function openKey() {
  const stored = await getItemAsync(keyName)
  if (stored) return AESEncryptionKey.import(stored, 'base64')
  const key = await AESEncryptionKey.generate()
  await setItemAsync(keyName, await key.encoded('base64'))
  return key
}

const key = () => {
  opened ??= openKey().catch(failure => {
    opened = undefined
    throw failure
  })
  return opened
}

/**
 * Texts that nobody but the application may read. They stand encrypted in the key-value store; only their
 * key is in the platform's secure store, which takes short values alone.
 */
export const vault = {
  async get(name: string) {
    const sealed = await keyValueStore.get(name)
    if (!sealed) return null
    const bytes = await aesDecryptAsync(AESSealedData.fromCombined(sealed), await key())
    return new TextDecoder().decode(bytes)
  },
  async set(name: string, text: string) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await key())
    await keyValueStore.set(name, await sealed.combined('base64'))
  },
  remove: (name: string) => keyValueStore.remove(name),
}
