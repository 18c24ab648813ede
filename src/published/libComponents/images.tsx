import { type Ref, useImperativeHandle } from 'react'

export { CachedImage } from '../kit/media/CachedImage'

/** The handle of the older screens' viewer, for callers that expect one. It shows nothing. */
export function ImageViewRef({ ref }: { ref: Ref<{ show: (list: { url: string }[]) => void; hide: () => void }> }) {
  useImperativeHandle(ref, () => ({ show: () => {}, hide: () => {} }), [])
  return null
}
