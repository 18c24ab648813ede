export async function moveToMemory(uri: string) {
  const picture = await (await fetch(uri)).blob()
  URL.revokeObjectURL(uri)
  const bytes = Array.from(new Uint8Array(await picture.arrayBuffer()), byte => String.fromCharCode(byte))
  return `data:${picture.type};base64,${btoa(bytes.join(''))}`
}
