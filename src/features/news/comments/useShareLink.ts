import { shareText } from '@/core/device/media/share'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'

/** Hands an item's link to the system's share sheet. A browser without one copies it. */
export const useShareLink = (link: string, title?: string) =>
  useAction(
    async () => ({ how: await shareText(link, title) }),
    ({ how }) => how === 'copied' && ToastShow('success', 'Đã sao chép liên kết'),
  )
