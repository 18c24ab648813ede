import { type DocumentItem, type DocumentKind, ETypeDoc } from './documents.ts'

export const getTypeDocUrl = (type: DocumentItem['type'] | undefined): DocumentKind =>
  type === ETypeDoc.file ? 'file' : type === ETypeDoc.link ? 'file_link' : 'folder'

/** The drive tells kinds by these very letters: ".JPEG" is none of its pictures. */
const endings = {
  image: /\.(jpg|jpeg|png|gif|PNG|JPG)$/,
  word: /\.docx?$/,
  excel: /\.xlsx?$/,
  powerPoint: /\.pptx?$/,
  pdf: /\.pdf$/,
  rar: /\.rar$/,
  zip: /\.zip$/,
  txt: /\.txt$/,
  video: /\.(WebM|MPEG4|3GPP|mov|MOV|AVI|MPEGPS|WMV|FLV|MP4|mp4)$/,
  audio: /\.(MPEG|mpeg|MP3|mp3)$/,
}
type FileKind = keyof typeof endings | 'sketch'

/** The kind of a file by its name, or by its ending with the dot; "sketch" is any other file. */
export const checkTypeUrl = (text: string | null | undefined): FileKind =>
  (Object.keys(endings) as (keyof typeof endings)[]).find(kind => endings[kind].test(text ?? '')) ?? 'sketch'

const icons = {
  image: 'icon_image',
  word: 'icon_word',
  excel: 'icon_excel',
  powerPoint: 'icon_power_point',
  pdf: 'icon_pdf',
  rar: 'icon_zip',
  zip: 'icon_zip',
  txt: 'icon_form',
  video: 'icon_media',
  audio: 'icon_other_file',
  sketch: 'icon_other_file',
} as const

/** The name of a kind's picture among `Svg_v2`. */
export const checkIconFile = (kind: FileKind) => icons[kind]

/** The same for an item. Attachments from elsewhere have only their name, as `ext`. */
export function getIcon({ type, ext }: Partial<Pick<DocumentItem, 'type' | 'ext'>>) {
  if (type === ETypeDoc.folder) return 'icon_folder'
  return type === ETypeDoc.link ? 'icon_link' : checkIconFile(checkTypeUrl(ext))
}
