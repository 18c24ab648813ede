import { isOurService, serviceOrigin } from '../core/hosts'
import { dataIfAny } from '../core/result'
import { VelmoraEform } from '../services/eform'
import { VelmoraTask } from '../services/tasks'
import { addToken } from './withToken'

type ExportedFile = { address: string; name?: string }

/** A file that the services have ready lies there for everybody who knows its address. */
const needsToken = (address: string) => isOurService(address) && new URL(address).origin !== serviceOrigin('tmp')

/** Some links carry the address as it is, percent signs and all. */
const decoded = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/**
 * The file that somebody had exported, when the link of the notice says that it's ready; nothing for every other
 * link. An empty address: the file is gone.
 */
export async function exportedFile(link: string): Promise<ExportedFile | undefined> {
  const [, field, value = ''] = /[?&](form_export_result_id|tfTicktExportLogId|fileUrl)=([^&#]*)/.exec(link) ?? []
  if (field === 'fileUrl' && link.includes('fileError=false')) {
    const [, name] = /[?&]fileName=([^&#]*)/.exec(link) ?? []
    return { address: decoded(value), name: name && decoded(name) }
  }
  if (field && field !== 'fileUrl') {
    const find = field === 'form_export_result_id' ? VelmoraEform.getExportFile : VelmoraTask.getTicketLogExport
    return { address: (await dataIfAny(find(value)))?.resultFileUrl ?? '' }
  }
  if (!link.includes('call/api/download')) return undefined
  const address = link.replace('#browser', '')
  return { address: needsToken(address) ? await addToken(address) : address }
}
