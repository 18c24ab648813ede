import { onSystemPage } from '../screen/systemPage'
import { type LocalFile, saveFile } from './files'
import type { Shared } from './share'

async function showSheet(data: ShareData): Promise<Shared> {
  await onSystemPage(() => navigator.share(data)).catch((failure: Error) => {
    if (failure.name !== 'AbortError') throw failure
  })
  return 'sheet'
}

export async function shareText(text: string, title?: string): Promise<Shared> {
  if (typeof navigator.share === 'function') return showSheet({ text, title })
  await navigator.clipboard.writeText(text)
  return 'copied'
}

export async function shareFile({ uri, name, type }: LocalFile): Promise<Shared> {
  const files = [new File([await (await fetch(uri)).blob()], name, { type })]
  if (navigator.canShare?.({ files })) return showSheet({ files })
  await saveFile(uri, { name })
  return 'saved'
}
