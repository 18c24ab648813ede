import { ToastShow } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'

/** Shows a stored file in the system's browser. Other people wrote the address, so only web pages open. */
export function openFile(url: string | null | undefined) {
  if (url && /^https?:/i.test(url)) OpenLinkBrowser.openLinkInBrowser(url)
  else ToastShow('error', 'Không mở được file này.')
}
