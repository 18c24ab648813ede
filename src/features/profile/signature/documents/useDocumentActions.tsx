import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { dataOf } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { DownloadHandler } from '@/services/files/fileHandlers'
import { VelmoraHr } from '@/services/hr'
import { E_SignatureGenerateStatus as Status } from '@/services/hr/eSignatureCodes'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { boundActions } from '@/store'
import { timeText } from './looks'
import type { DocumentAction } from './rules'

const ModalReject = lazily(() => import('./ModalReject'))

export const convertDataDownload = ({ file }: SignatureDocument) => {
  const ext = file?.fileExt?.replace(/^\./, '') ?? ''
  const name = file?.fileName || 'Tài liệu'
  const hasEnding = !ext || name.toLowerCase().endsWith(`.${ext.toLowerCase()}`)
  return { name: hasEnding ? name : `${name}.${ext}`, url: file?.fileUrlUpdate || file?.fileUrl, ext }
}

const calls = {
  sign: { ask: VelmoraHr.signDocuments, done: 'Đã ký' },
  reject: { ask: VelmoraHr.rejectDocuments, done: 'Đã từ chối' },
  remove: { ask: VelmoraHr.cancelDocuments, done: 'Đã hủy bỏ' },
  remind: { ask: VelmoraHr.remindDocuments, done: 'Đã nhắc người ký' },
}

/** What people read before they decide. Other signatures don't count, nor what a link has after its "?". */
const decidedOn = ({ status, file, durationEnd }: SignatureDocument) => [
  status || Status.Processing,
  file?.fileName,
  file?.fileUrl?.split('?')[0],
  timeText(durationEnd),
]

/**
 * What lists and the detail do with documents. `start` asks for a reason where one is needed, in the `sheet` that
 * the screen draws. Every open list and detail hears of a change. Once the reason has been typed, it goes on with
 * what is still `open` by then, as that is shown now.
 */
export function useDocumentActions(open: SignatureDocument[], onFinishAction = () => {}) {
  const [asked, setAsked] = useState<{ action: 'reject' | 'remove'; documents: SignatureDocument[] }>()
  const [hasAsked, setHasAsked] = useState(false)
  if (asked && !hasAsked) setHasAsked(true)
  const callApiAction = useAction(
    async (action: keyof typeof calls, documents: SignatureDocument[], reason: string) => {
      if (action !== 'remind')
        await Promise.all(documents.map(one => stillAs(one, VelmoraHr.getDetailSignature(one.id), decidedOn)))
      return { data: dataOf(await calls[action].ask(documents.map(({ id }) => id).join(','), reason)) }
    },
    {
      onRefused: () => boundActions.signature.setIsReloadList(true),
      // What was ticked for this call must not count for the next one.
      onLost: () => {
        boundActions.signature.setIsReloadList(true)
        onFinishAction()
      },
      onSaved: (_, action, { length }) => {
        ToastShow('success', `${calls[action].done} ${length > 1 ? `${length} ` : ''}tài liệu.`)
        boundActions.signature.setIsReloadList(true)
      },
      onDone: () => {
        setAsked(undefined)
        onFinishAction()
      },
    },
  )
  // One after the other: each may ask where it goes.
  const download = async (documents: SignatureDocument[]) => {
    for (const item of documents.map(convertDataDownload)) {
      if (item.url) await DownloadHandler.downloadItem(item)
      else ToastShow('error', `${item.name} chưa có tệp.`)
    }
  }
  const start = (action: DocumentAction, documents: SignatureDocument[]) => {
    if (action === 'download') download(documents)
    else if (action === 'reject' || action === 'remove') setAsked({ action, documents })
    else callApiAction(action, documents, '')
  }
  const sheet = hasAsked && (
    <ModalReject
      action={asked?.action}
      isBusy={callApiAction.isBusy}
      onOkPress={reason => {
        if (!asked) return
        const left = open.filter(({ id }) => asked.documents.some(one => one.id === id))
        callApiAction(asked.action, left.length ? left : asked.documents, reason)
      }}
      onClose={() => setAsked(undefined)}
    />
  )
  return { start, sheet, isBusy: callApiAction.isBusy }
}
