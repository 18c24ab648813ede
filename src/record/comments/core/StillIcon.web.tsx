import { memo, useState } from 'react'
import { Icon } from '@/kit/icons/Icon'
import type { StillIconProps } from './StillIcon'

/** One that is still being made stands here without an address. */
const pictures = new Map<string, string | undefined>()

/** The browser paints a drawing anew for each place where it shows, but only copies pixels. */
function asPixels(drawing: SVGElement, size: number, take: (pixels: string) => void) {
  const image = new Image()
  image.onload = () => {
    const side = size * 4
    const canvas = new OffscreenCanvas(side, side)
    canvas.getContext('2d')?.drawImage(image, 0, 0, side, side)
    canvas.convertToBlob().then(
      blob => take(URL.createObjectURL(blob)),
      () => {},
    )
  }
  image.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(drawing))}`
}

/** A face is some twenty components. It is drawn once; every later row shows a picture of that drawing. */
export const StillIcon = memo((props: StillIconProps) => (
  <Still key={`${props.name} ${props.size} ${props.color}`} {...props} />
))

function Still({ name, size, color }: StillIconProps) {
  const key = `${name} ${size} ${color}`
  const [picture] = useState(pictures.get(key))
  if (picture) return <img alt="" src={picture} width={size} height={size} draggable={false} />
  const keep = (box: HTMLElement | null) => {
    const drawing = box?.querySelector('svg')
    if (!drawing || pictures.has(key) || typeof OffscreenCanvas === 'undefined') return
    pictures.set(key, undefined)
    // Never in the way of the thread's first picture.
    setTimeout(() => asPixels(drawing, size, pixels => pictures.set(key, pixels)), 1000)
  }
  return (
    <span ref={keep} style={{ display: 'flex' }}>
      <Icon name={name} size={size} color={color} />
    </span>
  )
}
