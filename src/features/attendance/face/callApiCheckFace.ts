import { type ApiResult, dataOf, type Refusal } from '@/core/load/result'
import { uploadOrFail } from '@/services/files/upload'
import { VelmoraHr } from '@/services/hr'
import type { FaceVerdict } from '@/services/hr/attendance/face'
import { keepFace, signedIn } from './storedFace'
import type { Sighting } from './useCheckFaceMovement'

const verdictOf = (result: ApiResult<{ data: FaceVerdict }>): FaceVerdict =>
  (result as Refusal | undefined)?.status === 403 ? { isSuccess: false, is403: true } : dataOf(result)

/** The device keeps a face only once the service has it. */
async function handleAddFace(url: string, { faceMark }: Sighting) {
  const owner = signedIn()
  const verdict = verdictOf(await VelmoraHr.addFace({ url, faceMark }))
  if (verdict.isSuccess) await keepFace({ url, faceMark }, owner)
  return verdict
}

const handleCheckFaceId = async (url: string, originalImage: string, similarFaceRate: number) =>
  verdictOf(await VelmoraHr.checkFaceId({ url, originalImage, similarFaceRate }))

/**
 * Uploads the photo and has the face service enrol or judge it. Gives nothing when the user has broken off during
 * the upload, and throws where there is no verdict.
 */
export async function callApiCheckFace(photo: { uri: string }, sighting: Sighting, isWanted: () => boolean) {
  const owner = signedIn()?.zeniId
  const [file] = await uploadOrFail([{ uri: photo.uri, name: 'face.jpg' }], false, true)
  if (!isWanted() || owner !== signedIn()?.zeniId) return undefined
  const url = file!.url
  const { originalImage, similarFaceRate } = sighting
  const verdict = originalImage ? handleCheckFaceId(url, originalImage, similarFaceRate) : handleAddFace(url, sighting)
  return { url, ...(await verdict) }
}
