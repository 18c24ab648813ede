import { type ApiResult, answerOf } from '@/core/load/result'
import { VelmoraEform } from '@/services/eform'
import { VelmoraTask } from '@/services/tasks'
import { addToken } from './withToken'

export type ExportedFile = { address: string; name?: string }

/** Modules whose link names the file's address, and those whose link is the download itself. */
const namingModules = [5, 15, 16, 17, 18, 19, 20, 22]
const downloads = new Map([
  [5, 'call/api/download'],
  [10, 'call/api/download/tfexTicket'],
  [19, 'call/api/download'],
  [22, 'call/api/download'],
])
/** What these name comes from the service itself, which asks who is there. */
const signedModules = [19, 22]

const fieldOf = (link: string, name: string) => new RegExp(`[?&]${name}=([^&#]*)`).exec(link)?.[1]

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Only a refusal says that the file is gone: a service that is broken or out of reach says nothing about it. */
function foundIn(result: ApiResult<{ data?: { resultFileUrl?: string } | null }>): ExportedFile {
  if (typeof result === 'object' && result?.error && (result.status ?? 0) < 500) return { address: '' }
  return { address: answerOf(result).data?.resultFileUrl ?? '' }
}

/**
 * The file that somebody had exported, when a notice of a module with exports says that it's ready; nothing for every
 * other link. An empty address: the file is gone. Throws when the service can't be asked.
 */
export async function exportedFile(link: string, module: number | undefined): Promise<ExportedFile | undefined> {
  if (module === undefined) return undefined
  const form = module === 4 && fieldOf(link, 'form_export_result_id')
  if (form) return foundIn(await VelmoraEform.getExportFile(form))
  const log = module === 9 && fieldOf(link, 'tfTicktExportLogId')
  if (log) return foundIn(await VelmoraTask.getTicketLogExport(log))

  if (namingModules.includes(module) && link.includes('fileError=false&fileUrl=')) {
    const [written = '', name] = [fieldOf(link, 'fileUrl'), fieldOf(link, 'fileName')]
    // Unless the whole address is encoded, its percent signs are its own: a signature breaks without them.
    const address = /^https?%3A/i.test(written) ? decoded(written) : written
    return { address: signedModules.includes(module) ? await addToken(address) : address, name: name && decoded(name) }
  }
  const download = downloads.get(module)
  return download && link.includes(download) ? { address: await addToken(link.replace('#browser', '')) } : undefined
}
