import { serviceOrigin } from '@/core/hosts'
import { ToastShow } from '@/core/messages/toast'
import { webAddress } from '@/core/text/webAddress'
import { openOutside, openPage } from '@/navigation/openPlace'
import { addDownloadToken } from '@/navigation/withToken'
import { contentAddress, type DocumentItem, ETypeDoc, mainFolder } from '@/services/ic/documents'
import { store } from '@/store'

/** People type the addresses of links, so nothing but web pages open. */
export async function goToLink(path: string | undefined) {
  const address = webAddress(path)
  if (address) await openPage(address)
  else ToastShow('error', 'Đường dẫn này không phải là một trang web.')
}

/** Where a file's content is, for the signed-in person. It may name their access token: never log it. */
export const addressFor = (item: DocumentItem) => {
  const address = contentAddress(item, store.getState().app.colleague?.orgId)
  return item.url ? Promise.resolve(address) : addDownloadToken(address)
}

/** Shows a file in the system's browser. */
export async function downloadFile(item: DocumentItem) {
  const address = await addressFor(item)
  if (!/^https?:/i.test(address) || !(await openOutside(address))) ToastShow('error', 'Không mở được file này.')
}

/** The address under which others find the item: a folder's own, or that of the folder in which it lies. */
export function shareAddress({ id, type, parentId }: DocumentItem) {
  const folder = `${serviceOrigin('ic')}/folder/`
  return type === ETypeDoc.folder ? folder + id : `${folder}${parentId ?? mainFolder}?fileId=${id}`
}
