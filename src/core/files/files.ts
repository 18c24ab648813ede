import { throwError } from '../messages/throwError'
import { removeAccents, toASCIIString } from '../text/foldText'
import { detectURL } from '../text/links'
import { EFileType, getFileType } from './fileKinds'

type FileType = (typeof EFileType)[keyof typeof EFileType]
type GivenName = string | null | undefined

const documents: (FileType | undefined)[] = [
  EFileType.WORD,
  EFileType.EXCEL,
  EFileType.PDF,
  EFileType.PRESENTATION,
  EFileType.TXT,
]

/** The kind in which an upload treats a file; nothing without a name. */
export function convertExtToTypeFile(name: GivenName) {
  const type = getFileType(name)
  if (type === EFileType.IMAGE || type === EFileType.VIDEO) return type
  return type && (documents.includes(type) ? 'document' : 'other')
}

const icons: Partial<Record<FileType, string>> = {
  audio: 'file_audio',
  word: 'file_text',
  txt: 'file_text',
  excel: 'file_spreadsheet',
  pdf: 'file_pdf',
  rar: 'file_compress',
  zip: 'file_compress',
  video: 'file_video',
  presentation: 'file_presentation',
  image: 'file_image',
}
/** The colour icon of a file type. */
export const getIcon = (type?: FileType | null) => (type && icons[type]) ?? 'file_other'

const oneOf = <T>(options: ArrayLike<T>) => options[Math.floor(Math.random() * options.length)]!
const letters = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'

export const generateFileName = (length = 8, withExtension = false) =>
  Array.from({ length }, () => oneOf(letters)).join('') +
  (withExtension ? `.${oneOf(['txt', 'pdf', 'doc', 'jpg', 'png', 'xlsx'])}` : '')

export const detectUrl = (text: unknown, requireProtocol = true) =>
  detectURL(text, { notRequireProtocol: !requireProtocol })

const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1)

/** The file's name in a web address, in small letters; without its extension it may be empty. */
export function getFileName(url: string, withExtension = true) {
  if (!detectUrl(url)) throwError('Not a valid URL')
  const name = lastSegment(url.toLowerCase())
  return withExtension ? name : name.slice(0, Math.max(name.lastIndexOf('.'), 0))
}

/** A name for the device: one file in its folder, wherever the text comes from. Android opens none with brackets. */
export const nameOnDevice = (name: GivenName) =>
  toASCIIString(name)
    .replace(/[\s/\\:*?"<>|#%[\]]/g, '_')
    .replace(/^\.+/, '') || 'File'

/** A name that goes up nearly as it is. */
export function plainNameForUpload(source: string) {
  const name = lastSegment(source).replace(/HEIC/g, 'jpg')
  return { name, ext: name.split('.').at(-1)!.toLowerCase() }
}

/** Cameras' own formats are turned into JPEG on the way up, and the names follow. */
const asJpeg = (text: string) => text.replace(/DNG|HEIC/g, 'jpg')

/** What a picture or video is called when it goes up: "Báo cáo.PNG" becomes "bao_cao_png.png". */
export function nameForUpload(source: string, kind: 'image' | 'video') {
  const own = lastSegment(source)
  const ext = asJpeg(/\.(\w+)$/.exec(own)?.[1] ?? (kind === 'video' ? 'mp4' : 'jpg')).toLowerCase()
  return { name: `${removeAccents(asJpeg(own)).replace(/[^a-z\d]+/g, '_')}.${ext}`, ext }
}
