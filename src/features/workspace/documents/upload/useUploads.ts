import { useRef, useState } from 'react'
import type { LocalFile } from '@/core/device/media/files'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { pauseInSight } from '@/core/device/screen/whenInSight'
import { inOneStay } from '@/core/forget'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraIc } from '@/services/ic'
import type { RegisteredUpload } from '@/services/ic/documents'
import { useAppState } from '@/store'
import { sayChanged } from '../library/changes'
import { sendFile, whyNotSent } from './sendFile'

const timeToThink = 3000

/** What hasn't arrived when the browser closes the page goes with it, and nobody would be told. */
const askingToStay = <Answer>(step: Promise<Answer>) => step.finally(askBeforeClosing())

/** The files that are on their way into a folder. They go on when its page is left. */
export function useUploads(parentId: string) {
  const orgId = useAppState(state => state.app.colleague?.orgId)
  const [rows, setRows] = useState<RegisteredUpload[]>([])
  const stops = useRef(new Map<string, AbortController>()).current
  const drop = (id: string) => setRows(shown => shown.filter(row => row.id !== id))

  async function upload(row: RegisteredUpload, file: LocalFile, replace: boolean) {
    const { signal } = stops.get(row.id)!
    if (!signal.aborted) {
      await askingToStay(sendFile(file, row, { orgId, replace, signal })).catch(caught => {
        if (!signal.aborted) ToastShow('error', whyNotSent(caught))
      })
      // After a cancel too: the last of it may just have arrived.
      sayChanged([parentId])
    }
    stops.delete(row.id)
    drop(row.id)
  }

  /** `replaced`: names whose files there make room. */
  const postFileMulti = useAction(
    (files: LocalFile[], _replaced: string[]) =>
      VelmoraIc.uploadFileMulti(files.map(({ name }) => ({ status: 2, name, parentId }))),
    {
      onSaved({ data }, files, replaced) {
        if (!data?.length) return
        for (const { id } of data) stops.set(id, new AbortController())
        setRows(shown => [...shown, ...data])
        ToastShow('info', 'Đang xử lý nội dung tải lên')
        inOneStay(askingToStay(pauseInSight(timeToThink))).then(() => {
          // The answer has the entries in the order of the files.
          for (const [place, row] of data.entries()) {
            const file = files[place]!
            // Of two files with one name the second would replace the first.
            const isFirst = files.findIndex(({ name }) => name === file.name) === place
            upload(row, file, isFirst && replaced.includes(file.name))
          }
        })
      },
    },
  )

  function handleCancelFileUpload({ id }: RegisteredUpload) {
    stops.get(id)?.abort()
    drop(id)
  }
  return { rows, postFileMulti, handleCancelFileUpload }
}

export type Uploads = ReturnType<typeof useUploads>
