import { serviceOrigin } from '../../core/hosts.ts'
import type { ApiResult } from '../../core/load/result.ts'
import { get, gives } from '../transport/operation.ts'

type StoredFile = { name: string; file: { url: string; size: number; ext?: string } }

const formPlace = { method: 'POST', service: 'ic', path: '/upload/postImage' } as const

export const uploadOperations = {
  /** Where to put the bytes of a file, and the public address that it will have. */
  getUrlUploadFile: get(
    'ic',
    '/upload/getUrlUploadFile',
    (fileName: string) => ({ fileName }),
    gives<{ data: { uploadUrl: string; fileUrl: string } }>,
  ),
  /** Stores the files of a form, all in the field "files". Forms have a transport of their own, which Node can't load. */
  postImage: Object.assign(async (form: FormData) => {
    const { PostFormAPI } = await import('../transport/callApi')
    const address = `${serviceOrigin(formPlace.service)}/api${formPlace.path}`
    return PostFormAPI(address, form) as Promise<ApiResult<StoredFile[]>>
  }, formPlace),
}
