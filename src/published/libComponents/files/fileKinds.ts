import { EFileType, getFileType } from '@/core/files/fileKinds'
import { settings } from '@/core/settings'
import type { IconName } from '@/kit/icons/Icon'
import type { AttachmentItem } from '@/services/files/attachment'

export type PreviewKind = (typeof EFileType)[keyof typeof EFileType]

/** A file to look at. Its `ext` has a dot: ".pdf". */
export type PreviewFile = AttachmentItem & { type?: PreviewKind; width?: number; height?: number }

export const kindOf = ({ type, ext }: PreviewFile) => type ?? getFileType(ext)

const icons: Partial<Record<PreviewKind, IconName>> = {
  excel: 'file_spreadsheet',
  word: 'file_text',
  rar: 'file_compress',
  zip: 'file_compress',
  presentation: 'file_presentation',
  audio: 'file_audio',
  pdf: 'file_pdf',
}
export const getNameIcon = (kind: PreviewKind | undefined): IconName => (kind && icons[kind]) || 'file_other'

/** Other kinds open in the system's browser. */
const readable: (PreviewKind | undefined)[] = [EFileType.WORD, EFileType.EXCEL, EFileType.PRESENTATION, EFileType.PDF]

/** The page of an online viewer that shows a stored document. */
export function viewerOf(file: PreviewFile) {
  const kind = kindOf(file)
  if (!readable.includes(kind)) return undefined
  const address = encodeURIComponent(file.url)
  return kind === EFileType.WORD || kind === EFileType.EXCEL
    ? `https://${settings.officeViewerHost}/op/view.aspx?src=${address}&wdOrigin=BROWSELINK`
    : `https://${settings.documentViewerHost}/viewerng/viewer?url=${address}`
}
