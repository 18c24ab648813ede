import { type Ref, useImperativeHandle, useState } from 'react'
import { ImageView } from './ImageView'

type Images = { url: string }[]
export type ImageViewHandle = { show: (list: Images) => void; hide: () => void }

/** Images on the whole screen, opened by a reference: `viewer.current?.show(images)`. */
export function ImageViewRef({ ref }: { ref: Ref<ImageViewHandle> }) {
  const [images, setImages] = useState<Images>()
  const hide = () => setImages(undefined)
  useImperativeHandle(ref, () => ({ show: setImages, hide }), [])
  return <ImageView visible={!!images} url={images} close={hide} />
}
