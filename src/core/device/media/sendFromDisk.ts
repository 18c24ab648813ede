import { File, type UploadOptions, UploadType } from 'expo-file-system'
import { listeners } from '../../listeners'
import { randomId } from '../../randomId'
import { keepOpen } from '../screen/pageClosing'
import type { LocalFile } from './files'
import { ownFolder } from './ownFiles'

/** Told when any upload moves: the phone sends few at a time, and the others wait for their turn. */
const moves = listeners()

/**
 * Sends a file from where it lies, also while people look at another application. Gives up when nothing moves for a
 * minute: an iPhone would wait for days for a connection. While it sleeps and sends on, our clock stands still.
 */
export async function sendFromDisk(file: File, url: string, options: UploadOptions) {
  let stillFor = 0
  let patience = 60
  const stop = moves.add(() => {
    stillFor = 0
  })
  const task = file.createUploadTask(url, {
    ...options,
    onProgress({ bytesSent, totalBytes }) {
      moves.tell()
      // Now the service has to store it. Android itself waits no longer than a minute for that.
      if (bytesSent === totalBytes) patience = 600
    },
  })
  const clock = setInterval(() => {
    stillFor += 10
    if (stillFor >= patience) task.cancel()
  }, 10_000)
  const arrived = keepOpen()
  try {
    return await task.uploadAsync()
  } catch (cause) {
    throw options.signal?.aborted ? cause : new Error('network', { cause })
  } finally {
    clearInterval(clock)
    stop()
    arrived()
  }
}

/** A part of a form is called what its file is called: a name that a disk takes and that can't end the part's header. */
function nameInForm(name: string) {
  let fitting = name.replace(/[/\\]/g, '_').replace(/["\r\n]/g, encodeURIComponent)
  while (new TextEncoder().encode(fitting).length > 255) fitting = fitting.slice(1)
  return fitting
}

async function sendPart(url: string, { headers, signal }: RequestInit, fieldName: string, part: LocalFile) {
  const folder = ownFolder(`upload-${randomId()}`)
  try {
    const file = new File(folder, 'file')
    await new File(part.uri).copy(file)
    file.rename(nameInForm(part.name))
    const { body, ...answer } = await sendFromDisk(file, url, {
      uploadType: UploadType.MULTIPART,
      fieldName,
      mimeType: part.type,
      headers: Object.fromEntries(new Headers(headers)),
      signal: signal ?? undefined,
    })
    return new Response(body, answer)
  } finally {
    if (folder.exists) folder.delete()
  }
}

/** Posts a form with one file from `addFile`, which `fetch` would hold in memory. Nothing for any other request. */
export function sendForm(url: string, init: RequestInit) {
  const [first, ...more] = init.body instanceof FormData ? init.body : []
  if (!first || more.length || typeof first[1] === 'string') return undefined
  return sendPart(url, init, first[0], first[1] as unknown as LocalFile)
}
