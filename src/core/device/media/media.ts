import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { Platform } from 'react-native'

const formats: Record<string, SaveFormat> = { jpg: SaveFormat.JPEG, jpeg: SaveFormat.JPEG, png: SaveFormat.PNG }
/** Photos are sent no larger. */
export const longestSide = 1920

/** A rectangle of a photo, in fractions of its width and height. */
export type PhotoPart = { left: number; top: number; width: number; height: number }

/** Upright, however the camera was held. */
const read = (uri: string) =>
  ImageManipulator.manipulate(uri, { maxWidth: longestSide, maxHeight: longestSide }).renderAsync()

/** A copy of a photo that is quick to send, in the format that its extension names. Other formats stay as they are. */
export async function shrinkPhoto(uri: string, ext: string, quality = 0.8) {
  const format = formats[ext]
  if (!format) return uri
  return (await (await read(uri)).saveAsync({ format, compress: quality })).uri
}

/** The proportions of a photo. Fails for what isn't one. */
export async function measurePhoto(uri: string) {
  const { width, height } = await read(uri)
  return { width, height }
}

/** A part of a photo as a JPEG of its own, quick to send. */
export async function cropPhoto(uri: string, part: PhotoPart, quality = 0.8) {
  const photo = await read(uri)
  // Rounded down: a rectangle that passes the edge by one pixel is refused.
  const cut = ImageManipulator.manipulate(photo).crop({
    originX: Math.floor(part.left * photo.width),
    originY: Math.floor(part.top * photo.height),
    width: Math.floor(part.width * photo.width),
    height: Math.floor(part.height * photo.height),
  })
  return (await (await cut.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: quality })).uri
}

/** Smaller videos than `smallest` megabytes stay as they are. */
export async function shrinkVideo(uri: string, smallest: number) {
  const { getVideoMetaData, Video } = await import('react-native-compressor')
  const smaller = await Video.compress(uri, { compressionMethod: 'auto', minimumFileSizeForCompress: smallest })
  // Android's answers with an unfinished video when it fails, of which nothing can be read. An iPhone's says so itself.
  if (Platform.OS === 'android') await getVideoMetaData(smaller)
  return smaller
}
