import { addFile, type LocalFile } from '@/core/device/media/files'
import { answerOf, dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { fileServiceAddress, hasFileService, type RegisteredUpload } from '@/services/ic/documents'

const failed = 'Lỗi hệ thống. Vui lòng thử lại sau'

/** The service's own words where it has any, since it doesn't take every file. */
export const whyNotSent = (caught: unknown) =>
  caught instanceof ServiceFailure && !Object.values(failureTexts).includes(caught.message) ? caught.message : failed

type Sending = { orgId: Id | null | undefined; replace: boolean; signal: AbortSignal }

/** Brings the content of a registered file into its folder. */
export async function sendFile(file: LocalFile, upload: RegisteredUpload, { orgId, replace, signal }: Sending) {
  const { id, parentId } = upload
  const form = new FormData()
  await addFile(form, 'file', file)
  if (!hasFileService(orgId)) {
    if (!signal.aborted) answerOf(await VelmoraIc.postFile_Upload(form, id, parentId, replace, signal))
    return
  }
  const { url: place } = dataOf(await VelmoraIc.getUrlFileUpload())
  if (signal.aborted) return
  const { code, data } = answerOf(await VelmoraIc.postFileWithUrl(place, form, signal))
  const [stored] = code === 200 ? data : []
  if (!stored) throw new ServiceFailure(failed)
  // Until here the folder knows nothing of the file.
  if (signal.aborted) return
  const {
    file_name: given,
    data: { _id, size },
  } = stored
  // An iPhone sends accents as signs of their own.
  const name = given.normalize()
  const ext = name.slice(name.lastIndexOf('.'))
  const facts = { ext, name, size, url: fileServiceAddress(_id, ext) }
  answerOf(await VelmoraIc.postFileUpdate({ ...facts, file: facts }, id, parentId, replace))
}
