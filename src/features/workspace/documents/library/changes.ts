import { failedOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraIc } from '@/services/ic'
import { getTypeDocUrl } from '@/services/ic/documentKinds'
import { type DocumentItem, ETypeDoc, mainFolder } from '@/services/ic/documents'
import { boundActions } from '@/store'
import { updateRecents } from './recent'

export const folderOf = ({ parentId }: DocumentItem) => parentId ?? mainFolder

/** Every open page that shows one of these folders loads it again. */
export const sayChanged = (folders: string[]) => {
  for (const id of new Set(folders)) boundActions.documentLibrary.getReloadPageObject(id)
}

/** What is asked before items are deleted; `isMultiple` says that they were chosen together. */
export function questionFor(items: DocumentItem[], isMultiple: boolean) {
  if (isMultiple) return { title: 'Xác nhận xoá', text: `Bạn có chắc chắn muốn xóa ${items.length} mục này ?` }
  return items[0]?.type === ETypeDoc.folder
    ? { title: 'Xác nhận xoá thư mục', text: 'Bạn có chắc chắn muốn xóa thư mục này ?' }
    : { title: 'Xác nhận xoá tập tin', text: 'Bạn có chắc chắn muốn xóa tập tin này ?' }
}

export function deletedText(deleted: DocumentItem[], failed: number, isMultiple: boolean) {
  const [first] = deleted
  if (!isMultiple) return `Đã xóa ${first?.type === ETypeDoc.folder ? 'thư mục' : 'file'} "${first?.name}"`
  return `Đã xóa ${deleted.length} mục${failed ? `, ${failed} mục không xóa được` : ''}`
}

/** Deletes what can be deleted, all at once, and says how much that was. */
export const useRemoval = (onDone: () => void) =>
  useAction(
    async (items: DocumentItem[], isMultiple: boolean) => {
      const failed = await failedOf(items, ({ id, type }) => VelmoraIc.deleteFileFolder(id, getTypeDocUrl(type)))
      const deleted = items.filter(item => !failed.some(one => one.item === item))
      const reason = failed[0]?.reason ?? failureTexts.usual
      if (!deleted.length) {
        throw new ServiceFailure(reason === failureTexts.usual ? 'Có lỗi xảy ra. Vui lòng thử lại sau!' : reason)
      }
      ToastShow('success', deletedText(deleted, failed.length, isMultiple))
      return { data: deleted }
    },
    {
      onSaved: ({ data }) => {
        updateRecents(data.map(({ id }) => id))
        sayChanged(data.map(folderOf))
      },
      onDone,
      // Mostly somebody else has deleted it.
      onRefused: items => sayChanged(items.map(folderOf)),
    },
  )

/** Puts a copy of each beside it. */
export const useCopying = (onDone: () => void) =>
  useAction(async (items: DocumentItem[]) => {
    const failed = await failedOf(items, ({ id, type }) => VelmoraIc.duplicateFileFolder(id, getTypeDocUrl(type)))
    sayChanged(items.map(folderOf))
    const isUnsure = failed.some(({ reason }) => reason === failureTexts.offline)
    const text = isUnsure ? failureTexts.unsure : `Không sao chép được ${failed.length} mục.`
    if (failed.length === items.length && !isUnsure) throw new ServiceFailure(text)
    // Were they still chosen, the next press would copy what is there already twice.
    if (failed.length) ToastShow('error', text)
    return { data: true }
  }, onDone)
