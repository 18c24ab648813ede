import { useLayoutEffect, useRef } from 'react'
import { afterFling } from '../lists/fling'
import type { PhotoProps } from './Photo'

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const

/** The toolkit's image costs a browser as much as the rest of a row. */
export function Photo({ uri, resizeMode, onLoad, onError }: PhotoProps) {
  const image = useRef<HTMLImageElement>(null)
  // React would name the address twice, and the browser look for the picture each time.
  useLayoutEffect(() => {
    const load = () => {
      image.current!.src = uri
    }
    // Rows that only fly by fetch nothing.
    return afterFling(load)
  }, [uri])
  return (
    <img
      ref={image}
      alt=""
      draggable={false}
      decoding="async"
      onLoad={({ currentTarget }) => {
        currentTarget.style.visibility = ''
        onLoad()
      }}
      onError={({ currentTarget }) => {
        currentTarget.style.visibility = 'hidden'
        onError?.()
      }}
      style={{ ...fill, objectFit: resizeMode === 'cover' ? 'cover' : resizeMode === 'stretch' ? 'fill' : 'contain' }}
    />
  )
}
