import { useEffect, useState } from 'react'
import { Image } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Picture } from '../media/Picture'
import type { PictureBlock } from './blocks'

type PictureViewProps = { picture: PictureBlock; onPress: () => void }

type Size = { width: number; height: number }
/** By address: a picture that was taken off the page far out of sight comes back as high as it was. */
const knownSizes = new Map<string, Size>()

/** A picture in its own size, or as wide as the page when that is less. */
export function PictureView({ picture: { address, label, width, height, link }, onPress }: PictureViewProps) {
  const [size, setSize] = useState(width && height ? { width, height } : knownSizes.get(address))
  useEffect(() => {
    if (width && height) return
    let isShown = true
    const take = (realWidth: number, realHeight: number) => {
      const shown = { width: width ?? realWidth, height: ((width ?? realWidth) / realWidth) * realHeight }
      // An address that holds its whole picture would fill the memory.
      if (!address.startsWith('data:')) knownSizes.set(address, shown)
      if (isShown) setSize(shown)
    }
    Image.getSize(address, take, () => {})
    return () => {
      isShown = false
    }
  }, [address, width, height])
  return (
    <Pressable
      role={link ? 'link' : 'button'}
      aria-label={label || 'Xem ảnh'}
      onPress={onPress}
      style={{ width: '100%', maxWidth: size?.width }}
    >
      {/* Phones reckon the height before they cut the width, so the two can't be one box. */}
      <Picture
        from={[address]}
        fit="contain"
        style={{ width: '100%', aspectRatio: size ? size.width / size.height : 1.5 }}
      />
    </Pressable>
  )
}
