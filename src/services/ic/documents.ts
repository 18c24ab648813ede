import { serviceOrigin } from '../../core/hosts.ts'
import type { ApiResult } from '../../core/load/result.ts'
import type { Id } from '../hr/employee.ts'
import { orgOf } from '../orgs.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'

export const ETypeDoc = { folder: 1, file: 2, link: 3 } as const
type TypeDoc = (typeof ETypeDoc)[keyof typeof ETypeDoc]

/** The drive's own folder, in routes, signals and uploads. Whatever is created there has the parent `null`. */
export const mainFolder = 'main'

/** An entry of the drive. */
export type DocumentItem = {
  id: string
  /** Of a file with its ending. */
  name: string
  type: TypeDoc
  /** Of a file, with its dot: ".pdf". */
  ext?: string
  /** Of a file, in bytes. */
  size?: number
  updatedAt?: string
  /** Missing for what lies in no folder. */
  parentId?: string | null
  /** Where a link leads. People type it. */
  path?: string
  /** Of a file that lies elsewhere: the address of its content. */
  url?: string
}

/** How the drive's addresses name the kind of an item. */
export type DocumentKind = 'folder' | 'file' | 'file_link'

/** A file that is to come. The service gives it an id, and lists it once its content is there. */
export type UploadEntry = { status: 2; name: string; parentId: string }
export type RegisteredUpload = UploadEntry & { id: string }

/** What the file service tells about a file that it has taken. */
export type StoredFile = { file_name: string; data: { _id: string; size: number } }
/** The same for the drive; `ext` has its dot. */
type FileFacts = { ext: string; name: string; size: number; url: string }

/** Forms have a transport of their own, which Node can't load. `signal` stops one on its way. */
async function sendForm<Answer>(address: string, form: FormData, signal?: AbortSignal) {
  const { PostFormAPI } = await import('../transport/callApi')
  return PostFormAPI(address, form, signal) as Promise<ApiResult<Answer>>
}

const filePlace = { method: 'POST', service: 'ic', path: '/drive/postFile_Upload' } as const
const fileServicePlace = { method: 'POST', service: 'ic', path: '/fileservice/upload' } as const

export const documentOperations = {
  getListDocument: get('ic', '/drive/getListDocument', () => ({}), gives<{ data: DocumentItem[] }>),
  getListDocChild: get('ic', '/drive/getListDocChild', (id: string) => ({ id }), gives<{ data: DocumentItem[] }>),
  /** By name, in all folders. */
  searchDocument: get(
    'ic',
    '/drive/searchDocument',
    (query: string) => ({ query }),
    gives<{ data: (DocumentItem & { parentName?: string })[] }>,
  ),
  createFolder: post(
    'ic',
    '/drive/createFolder',
    (folder: { name: string; parentId: string | null }) => folder,
    gives<Done>,
  ),
  createLink: post(
    'ic',
    '/drive/createLink',
    (link: { name: string; parentId: string | null; path: string }) => link,
    gives<Done>,
  ),
  changeNameDocument: post(
    'ic',
    '/drive/changeNameDocument/:kind',
    (name: string, id: string, kind: DocumentKind) => ({ name, id, kind }),
    gives<Done>,
  ),
  /** A folder goes with all that it holds. */
  deleteFileFolder: post(
    'ic',
    '/drive/deleteFileFolder/:kind',
    (id: string, kind: DocumentKind) => ({ id, kind }),
    gives<Done>,
  ),
  /** The copy lies beside it. */
  duplicateFileFolder: post(
    'ic',
    '/drive/duplicateFileFolder/:kind',
    (id: string, kind: DocumentKind) => ({ id, kind }),
    gives<Done>,
  ),
  /** `target` is the id of a folder, or `mainFolder`. */
  moveToNewFolder: post(
    'ic',
    '/drive/moveToNewFolder/:kind',
    (target: string, id: string, kind: DocumentKind) => ({ target, id, kind }),
    gives<Done>,
  ),

  /** Registers files before their content goes up. The answer has them in the same order. */
  uploadFileMulti: post(
    'ic',
    '/drive/uploadFileMulti',
    (entries: UploadEntry[]) => ({ $body: entries }),
    gives<{ data: RegisteredUpload[] }>,
  ),
  /** The content of a registered file, in the field "file". With `replace` it takes the place of the file of its name. */
  postFile_Upload: Object.assign(
    (form: FormData, id: string, parentId: string, replace: boolean, signal?: AbortSignal) =>
      sendForm<Done>(
        `${serviceOrigin(filePlace.service)}/api${filePlace.path}?${new URLSearchParams({ id, parentId, replace: String(replace) })}`,
        form,
        signal,
      ),
    filePlace,
  ),
  /** Where the file service takes the next file. */
  getUrlFileUpload: get('ic', '/fileservice/getUrlFileUpload', () => ({}), gives<{ data: { url: string } }>),
  /** One file, in the field "file", to an address that `getUrlFileUpload` gave. */
  postFileWithUrl: Object.assign(
    (url: string, form: FormData, signal?: AbortSignal) =>
      sendForm<{ code: number; data: StoredFile[] }>(url, form, signal),
    fileServicePlace,
  ),
  /** Tells the drive where the file service has put a registered file. */
  postFileUpdate: post(
    'ic',
    '/drive/postFileUpdate',
    (body: FileFacts & { file: FileFacts }, id: string, parentId: string, replace: boolean) => ({
      ...body,
      id,
      parentId,
      replace,
    }),
    gives<Done>,
  ),
}

/** Some organisations keep their documents in the file service instead of the drive. */
export const hasFileService = (orgId: Id | null | undefined) => !!orgOf(orgId).hasFileService

/** Where the file service hands out what it has stored. */
export const fileServiceAddress = (id: string, ext: string) =>
  `${serviceOrigin('ic')}/api/fileservice/binary/${encodeURIComponent(id)}/1?ext=${encodeURIComponent(ext)}`

/** The address of a file's content. The drive's own wants the access token too. */
export function contentAddress({ id, url }: Pick<DocumentItem, 'id' | 'url'>, orgId: Id | null | undefined) {
  if (url) return url
  const file = encodeURIComponent(id)
  return serviceOrigin('ic') + (hasFileService(orgId) ? `/api/binary/${file}/1` : `/call/im_api/file/${file}`)
}
