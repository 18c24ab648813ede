import { getFileInfo } from '@/core/device/media/files'
import { EFileType, getFileType } from '@/core/files/fileKinds'
import {
  convertExtToTypeFile,
  detectUrl,
  generateFileName,
  getFileName,
  getIcon,
  plainNameForUpload,
} from '@/core/files/files'
import { saversWith } from '@/core/files/saveFiles'
import { stopAtFailure } from '@/core/load/result'
import { throwError } from '@/core/messages/throwError'
import { ToastShow, ToastShowLibrary } from '@/core/messages/toast'
import {
  type GivenFiles,
  isNew,
  isStored,
  type PickedFile,
  prepare,
  sendInForm,
  type UploadStyle,
  upload,
} from './upload'

const smallestVideo = 5

function prepareByType(file: PickedFile, quality: number) {
  const { uri, name, type, typeFile } = file
  if (typeFile === 'audio') return { uri, name: name ?? '', type: type ?? '' }
  if (!typeFile || !['document', 'image', 'video'].includes(typeFile)) return throwError('Invalid file type')
  return prepare({ ...file, mediaType: typeFile }, { quality, smallestVideo, nameFile: plainNameForUpload })
}

/** Everything about files under one name, for screens that keep to it. New screens use `uploadOrFail`. */
const handlerWith = (toast: (type: string, text: string) => void, onFailure: UploadStyle['onFailure']) => ({
  EFileType,
  getFileType,
  getIcon,
  getFileName,
  ...saversWith(toast),
  uploadAttach: (files: GivenFiles, withExt = false, asVideo = false, quality?: number, videoAsFile = false) =>
    upload(asVideo ? files.map(file => (isNew(file) ? { ...file, mediaType: 'video' } : file)) : files, {
      withExt,
      videoAsFile,
      quality,
      smallestVideo,
      nameFile: source => {
        const { name, ext } = plainNameForUpload(source)
        return { name: name.toLowerCase(), ext }
      },
      onFailure,
    }),
  /** All new files in one form; each says by its `typeFile` what it is. */
  async uploadFiles(files: GivenFiles, withoutExt = false, quality = 0.3) {
    const parts = []
    for (const file of files.filter(isNew)) parts.push(await prepareByType(file, quality))
    return [...files.filter(isStored), ...(parts.length ? await sendInForm(parts, !withoutExt) : [])]
  },
})

export const DownloadHandler = {
  ...handlerWith(ToastShow, stopAtFailure),
  convertExtToTypeFile,
  getFileInfo,
  generateFileName,
  detectUrl,
}

/** The component library's file handler. */
export const FileHandler = handlerWith(
  (type, message) => ToastShowLibrary({ type, message }),
  caught => {
    console.info(caught)
    return undefined
  },
)
