import { useLoad } from '@/core/load/useLoad'
import { VelmoraIc } from '@/services/ic'
import { mainFolder } from '@/services/ic/documents'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'

/** What a folder holds. It comes again whenever somebody here has changed something in it. */
export function useFolder(id: string) {
  const folder = useLoad(() => (id === mainFolder ? VelmoraIc.getListDocument() : VelmoraIc.getListDocChild(id)), [id])
  useSignal(actions.documentLibrary.getReloadPageObject, changed => changed === id && folder.reload())
  return folder
}
