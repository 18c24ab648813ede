import type { PhotoPart } from './media'

/** A browser sends photos and videos as they are. */
export const shrinkPhoto = async (uri: string, _ext: string, _quality?: number) => uri
export const shrinkVideo = async (uri: string, _smallest: number) => uri

export const longestSide = 1920

const read = (uri: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const photo = new Image()
    photo.onload = () => resolve(photo)
    photo.onerror = () => reject(new Error('The photo cannot be read'))
    photo.src = uri
  })

export async function measurePhoto(uri: string) {
  const { naturalWidth: width, naturalHeight: height } = await read(uri)
  return { width, height }
}

export async function cropPhoto(uri: string, part: PhotoPart, quality = 0.8) {
  const photo = await read(uri)
  const [left, width] = [part.left * photo.naturalWidth, part.width * photo.naturalWidth]
  const [top, height] = [part.top * photo.naturalHeight, part.height * photo.naturalHeight]
  const scale = Math.min(1, longestSide / Math.max(width, height))
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width: Math.round(width * scale), height: Math.round(height * scale) })
  const pen = canvas.getContext('2d')!
  // A JPEG would turn what is transparent black.
  pen.fillStyle = 'white'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.drawImage(photo, left, top, width, height, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/jpeg', quality)
}
