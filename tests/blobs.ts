const blobs = new Map<string, Blob>()

/** Gives a file an address, as a browser does for one that was chosen. */
export function addressOfBlob(blob: Blob) {
  const address = `blob:http://localhost/${blobs.size + 1}`
  blobs.set(address, blob)
  return address
}

export const isOnDevice = (address: string) => /^(blob|data):/.test(address)

/** What a `blob:` or `data:` address holds. One that nobody made fails, as it does on a device. */
export function readOnDevice(address: string) {
  const [, type, isBase64, text] = /^data:([^,]*?)(;base64)?,(.*)$/s.exec(address) ?? []
  if (text !== undefined) {
    const bytes = isBase64 ? Buffer.from(text, 'base64') : decodeURIComponent(text)
    return new Response(bytes, { headers: { 'Content-Type': type || 'text/plain' } })
  }
  if (!blobs.has(address)) throw new TypeError(`Failed to fetch ${address}`)
  return new Response(blobs.get(address))
}
