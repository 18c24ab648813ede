import type { PhotoProps } from './Photo'

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const

/** The toolkit's image costs a browser as much as the rest of a row. */
export const Photo = ({ uri, resizeMode, onLoad }: PhotoProps) => (
  <img
    src={uri}
    alt=""
    draggable={false}
    decoding="async"
    onLoad={({ currentTarget }) => {
      currentTarget.style.visibility = 'visible'
      onLoad()
    }}
    onError={({ currentTarget }) => {
      currentTarget.style.visibility = 'hidden'
    }}
    style={{ ...fill, objectFit: resizeMode === 'cover' ? 'cover' : resizeMode === 'stretch' ? 'fill' : 'contain' }}
  />
)
