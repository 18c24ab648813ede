import { encode } from '@/kit/html/entities'
import { isPhotoOrVideo, type MediaItem } from '@/kit/media/mediaItem'
import { uploadOrFail } from '@/services/files/upload'

/** What somebody has written and picked, before it is sent. */
export type Answer = { text: string; files: MediaItem[] }
export const noAnswer: Answer = { text: '', files: [] }

/** What stands after the last dot; a name without a dot is its own extension. */
const getExtFile = (fileName?: string) => fileName?.split('.').at(-1) ?? ''

/** A typed text as one paragraph that keeps its lines. */
export const toParagraph = (text: string) => text.trim() && `<p>${encode(text.trim()).replace(/\r?\n/g, '<br>')}</p>`

/** Documents first, then photos and videos, each as they were picked. Throws unless every one of them is stored. */
export async function uploadFiles(files: MediaItem[]) {
  const inOrder = [...files.filter(file => !isPhotoOrVideo(file)), ...files.filter(isPhotoOrVideo)]
  const stored = await Promise.all(inOrder.map(file => uploadOrFail([file])))
  return stored.flat().map(({ name, size, url }) => ({ ext: getExtFile(name), name, size, url }))
}

export type StoredFile = Awaited<ReturnType<typeof uploadFiles>>[number]

/** An answer as the services take it. Call it inside `useAction`, which shows a failed upload and keeps the form. */
export const uploadAnswer = async ({ text, files }: Answer) => ({
  content: toParagraph(text),
  attachments: await uploadFiles(files),
})
