import { addFile, type LocalFile, putFile } from '@/core/device/media/files'
import { shrinkPhoto, shrinkVideo } from '@/core/device/media/media'
import { nameForUpload } from '@/core/files/files'
import { inOneStay } from '@/core/forget'
import { answerOf, dataOf, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { settings } from '@/core/settings'
import { uploadOperations } from '../ic/upload'
import type { AttachmentItem } from './attachment'

/** A file that the user chose on the device. Pickers put its name into different fields. */
export type PickedFile = {
  /** The local address. An upload replaces it by that of the smaller copy. */
  uri: string
  name?: string | null
  fileName?: string | null
  filename?: string | null
  /** "video" for videos. */
  mediaType?: string | null
  /** "document" for whatever is neither photo nor video. */
  typeFile?: string | null
  type?: string | null
  size?: number
  /** The public address, when the file is stored already. */
  url?: string
}
/** What an upload takes: new files, and stored ones, which come back as they are. */
export type GivenFiles = (PickedFile | AttachmentItem)[]

export type UploadStyle = {
  /** Adds `ext` to the results. */
  withExt?: boolean
  /** Photos go up in their full size. */
  keepOriginal?: boolean
  /** Videos go the way of documents. */
  videoAsFile?: boolean
  /** The quality of photos, from 0 to 1. */
  quality?: number
  /** Megabytes below which a video isn't made smaller. */
  smallestVideo?: number
  nameFile?: typeof nameForUpload
  /** Is told each failure. What it throws ends the upload; else the file is left out. */
  onFailure: (caught: unknown) => undefined
}

export const isStored = (file: GivenFiles[number]): file is AttachmentItem => !!file.url
export const isNew = (file: GivenFiles[number]): file is PickedFile => !file.url
const notSent = () => new ServiceFailure('Tải file lên thất bại. Vui lòng thử lại.')

/** Only production builds take the time. A video that can't be made smaller goes up as it is. */
export const compressVideo = async (uri: string, smallest = 0) =>
  settings.isProduction ? shrinkVideo(uri, smallest).catch(() => uri) : uri

const shrunk = new WeakSet<PickedFile>()

/** The size of a document is known from its picker, and stays. */
type Ready = LocalFile & Pick<PickedFile, 'size'>

export async function prepare(file: PickedFile, style: Omit<UploadStyle, 'onFailure'>): Promise<Ready> {
  const source = file.name || file.fileName || file.filename || file.uri
  if (file.typeFile === 'document') {
    return { uri: file.uri, type: `${file.type ?? ''}/${source}`, name: source, size: file.size }
  }
  const kind = file.mediaType === 'video' ? 'video' : 'image'
  const { name, ext } = (style.nameFile ?? nameForUpload)(source, kind)
  if (!shrunk.has(file)) {
    if (kind === 'video') file.uri = await compressVideo(file.uri, style.smallestVideo)
    else if (!style.keepOriginal) file.uri = await shrinkPhoto(file.uri, ext, style.quality)
    shrunk.add(file)
  }
  return { uri: file.uri, type: `${kind}/${ext}`, name }
}

/** Sends files in one form. */
export async function sendInForm(files: LocalFile[], withExt?: boolean): Promise<AttachmentItem[]> {
  const form = new FormData()
  for (const file of files) await addFile(form, 'files', file)
  const stored = answerOf(await uploadOperations.postImage(form))
  if (!Array.isArray(stored) || stored.length < files.length) throw notSent()
  // Phones write the names of several files as addresses do, and an iPhone accents as signs of their own. The service
  // keeps them so.
  const own = (name: string) => files.find(sent => encodeURIComponent(sent.name) === name)?.name ?? name.normalize()
  return stored.map(({ name, file: { url, size, ext } }) => ({ name: own(name), url, size, ...(withExt && { ext }) }))
}

/** Asks for an address and puts the bytes there. */
async function sendToAddress({ uri, name, size }: Ready, withExt?: boolean): Promise<AttachmentItem> {
  const { uploadUrl, fileUrl } = dataOf(await uploadOperations.getUrlUploadFile(name))
  if (!(await putFile(uploadUrl, uri))) throw notSent()
  const ext = /\.([^.]+)$/.exec(name)?.[1] ?? null
  return { name, url: fileUrl, ...(size && { size }), ...(withExt && { ext }) }
}

async function send(file: PickedFile, style: UploadStyle) {
  // Somebody else may have signed in while it was made smaller.
  const ready = await inOneStay(prepare(file, style))
  const isInForm = ready.type.includes('image') || (ready.type.includes('video') && !style.videoAsFile)
  const entries = isInForm ? await sendInForm([ready], style.withExt) : [await sendToAddress(ready, style.withExt)]
  return { isInForm, entries }
}

/** What has arrived or is on its way: when one file breaks off, the next try sends only that one. */
const sendings = new WeakMap<PickedFile, ReturnType<typeof send>>()

function sendOnce(file: PickedFile, style: UploadStyle) {
  const sending = sendings.get(file) ?? send(file, style)
  sendings.set(file, sending)
  sending.catch(() => sendings.delete(file))
  return sending
}

/** The one upload behind all variants. Stored files come first, then those sent in forms, then those sent to an address. */
export async function upload(files: GivenFiles, style: UploadStyle): Promise<AttachmentItem[]> {
  const all = files.filter(isNew).map(file => inOneStay(sendOnce(file, style)).catch(style.onFailure))
  const sent = (await Promise.all(all)).filter(one => one !== undefined)
  const inTurn = [...sent.filter(({ isInForm }) => isInForm), ...sent.filter(({ isInForm }) => !isInForm)]
  return [...files.filter(isStored), ...inTurn.flatMap(({ entries }) => entries)]
}

const uploader =
  (onFailure: UploadStyle['onFailure']) =>
  (files: GivenFiles, withExt = false, keepOriginal = false, videoAsFile = true, quality?: number) =>
    upload(files, { withExt, keepOriginal, videoAsFile, quality, onFailure })

/** Uploads what it can: a file that fails is missing from the result, and nobody is told. */
export const uploadAttach = uploader(() => undefined)

/**
 * Uploads all files or throws, with a text that `useAction` shows, so that nothing is saved without its files:
 * `useAction(async () => VelmoraTask.saveTicket({ ...ticket, attachments: await uploadOrFail(files) }))`.
 */
export const uploadOrFail = uploader(stopAtFailure)
