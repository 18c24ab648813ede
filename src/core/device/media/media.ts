import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'

const formats: Record<string, SaveFormat> = { jpg: SaveFormat.JPEG, jpeg: SaveFormat.JPEG, png: SaveFormat.PNG }
const longestSide = 1920

/** A copy of a photo that is quick to send, in the format that its extension names. Other formats stay as they are. */
export async function shrinkPhoto(uri: string, ext: string, quality = 0.8) {
  const format = formats[ext]
  if (!format) return uri
  const photo = await ImageManipulator.manipulate(uri, { maxWidth: longestSide, maxHeight: longestSide }).renderAsync()
  return (await photo.saveAsync({ format, compress: quality })).uri
}

/** Smaller videos than `smallest` megabytes stay as they are. */
export async function shrinkVideo(uri: string, smallest: number) {
  const { Video } = await import('react-native-compressor')
  return Video.compress(uri, { compressionMethod: 'auto', minimumFileSizeForCompress: smallest })
}
