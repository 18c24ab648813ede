import { useRef } from 'react'
import type { MediaItem } from '@/kit/media/mediaItem'
import type { AttachmentItem } from '@/services/files/attachment'
import { uploadOrFail } from '@/services/files/upload'

/**
 * Uploads the files of a form, all or none like `uploadOrFail`, but remembers what went up: with a poor connection the
 * next try sends only the rest.
 */
export function useUploadOnce() {
  const stored = useRef(new Map<MediaItem, AttachmentItem>()).current
  return async (files: MediaItem[]) => {
    const send = async (file: MediaItem) => {
      const [sent] = stored.has(file) ? [] : await uploadOrFail([file])
      if (sent) stored.set(file, sent)
    }
    const tries = await Promise.allSettled(files.map(send))
    const failed = tries.find(({ status }) => status === 'rejected')
    if (failed) throw (failed as PromiseRejectedResult).reason
    return files.flatMap(file => stored.get(file) ?? [])
  }
}
