import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import type { AttachmentItem } from '@/services/files/attachment'

export type CellFiles = { name: string; data: AttachmentItem[] }

const FilesSheet = lazily(() => import('./FilesSheet'))

/** One sheet for the files of whichever cell was pressed. */
export function useFilesSheet() {
  const [files, show] = useState<CellFiles>()
  return { show, sheet: files && <FilesSheet files={files} onClosed={() => show(undefined)} /> }
}
