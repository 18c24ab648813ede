const common = {
  word: ['doc', 'docx'],
  excel: ['xls', 'xlsx'],
  pdf: ['pdf'],
  rar: ['rar'],
  zip: ['zip'],
  txt: ['txt'],
  video: ['webm', '3gp', 'mov', 'avi', 'wmv', 'flv', 'mp4'],
}

/** The kind whose ending closes the name: an address with a query has none. */
const finder =
  <Kind extends string>(endings: Record<Kind, string[]>) =>
  (name: string | null | undefined) => {
    const ending = /\.(\w+)$/.exec(name ?? '')?.[1]?.toLowerCase()
    return (Object.keys(endings) as Kind[]).find(kind => ending && endings[kind].includes(ending))
  }

const findKind = finder({
  ...common,
  image: ['jpg', 'jpeg', 'png', 'gif', 'bmp'],
  sound: ['mp3', 'mpeg', 'wav', 'ogg'],
  ppt: ['ppt', 'pptx'],
})
/** The kind of a file by its name or address; "sketch" is any other file. */
export const checkTypeUrl = (name: string | null | undefined) => findKind(name) ?? 'sketch'
export type FileKind = ReturnType<typeof checkTypeUrl>

const icons: Record<FileKind, [small: string | undefined, big: string]> = {
  word: ['iconFileDocx', 'icon_word_30'],
  excel: ['iconFileXlxs', 'icon_excel_30'],
  pdf: ['iconFilePdf', 'icon_pdf_30'],
  rar: ['iconFileRar', 'icon_rar_30'],
  zip: ['iconFileZip', 'icon_rar_30'],
  txt: ['iconFileTxt', 'icon_form_30'],
  sketch: ['iconFileOther', 'icon_other_30'],
  image: [undefined, 'icon_image_30'],
  video: [undefined, 'icon_video_30'],
  sound: [undefined, 'icon_sound_30'],
  ppt: [undefined, 'icon_ppt_30'],
}

/** The name of a kind's icon; some kinds have a big one only. */
export const checkIconFile = (kind: FileKind, isBig = false) => icons[kind][isBig ? 1 : 0]

export const EFileType = {
  AUDIO: 'audio',
  IMAGE: 'image',
  WORD: 'word',
  EXCEL: 'excel',
  PDF: 'pdf',
  RAR: 'rar',
  ZIP: 'zip',
  TXT: 'txt',
  VIDEO: 'video',
  SKETCH: 'sketch',
  PRESENTATION: 'presentation',
  UNKNOWN: 'unknown',
} as const

const findFileType = finder({
  ...common,
  image: ['jpg', 'jpeg', 'png', 'gif', 'heic'],
  audio: ['mp3', 'wav', 'm4a'],
  presentation: ['ppt', 'pptx'],
})
/** The same in the component library's words; nothing without a name. */
export const getFileType = (name: string | null | undefined) =>
  name ? (findFileType(name) ?? EFileType.UNKNOWN) : undefined
