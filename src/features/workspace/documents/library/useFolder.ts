import { useEffect } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraIc } from '@/services/ic'
import { mainFolder } from '@/services/ic/documents'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'

export const contentOf = (folder: string) =>
  folder === mainFolder ? VelmoraIc.getListDocument() : VelmoraIc.getListDocChild(folder)

/**
 * What a folder holds. It comes again whenever somebody here has changed something in it. `fileId` is the file to which
 * a link has led.
 */
export function useFolder(id: string, fileId?: string) {
  const folder = useLoad(() => contentOf(id), [id])
  useSignal(actions.documentLibrary.getReloadPageObject, changed => changed === id && folder.reload())
  useEffect(() => {
    if (!fileId || !folder.value || folder.value.some(one => one.id === fileId)) return
    ToastShow('error', 'File trong liên kết không còn ở thư mục này.')
  }, [!folder.value])
  return folder
}
