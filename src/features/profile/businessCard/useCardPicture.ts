/*
 * Turns the view behind the `front` ref into a JPEG and either saves it or shares it. Both actions
 * capture anew, so the picture shows the card as it is at the press.
 */
import type { RefObject } from 'react'
import type { HostInstance } from 'react-native'
import { captureView } from '@/core/device/media/captureView'
import { saveFile } from '@/core/device/media/files'
import { shareFile } from '@/core/device/media/share'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'

const fileName = 'business-card'

/** Saves or shares the front of the card as a picture, whichever face is shown. */
export function useCardPicture(front: RefObject<HostInstance | null>) {
  // The ref is asserted to be set, so the front must be mounted before either action runs.
  const capture = async () => ({
    uri: await captureView(front.current!, { fileName, quality: 1 }),
    name: `${fileName}.jpg`,
    type: 'image/jpeg',
  })
  const save = useAction(
    async () => {
      const picture = await capture()
      // `saved` holds the arguments for `ToastShow`; a falsy result shows no message.
      return { saved: await saveFile(picture.uri, picture) }
    },
    { failure: 'Chưa lưu được danh thiếp. Vui lòng thử lại.', onSaved: ({ saved }) => saved && ToastShow(...saved) },
  )
  const share = useAction(async () => ({ shared: await shareFile(await capture()) }), {
    failure: 'Chưa chia sẻ được danh thiếp. Vui lòng thử lại.',
    // Only the outcome 'saved' needs a message, which says that the picture is now on the device.
    onSaved: ({ shared }) => shared === 'saved' && ToastShow('success', 'Đã tải ảnh danh thiếp về máy để bạn gửi đi.'),
  })
  return { save, share }
}
