import { useEffect, useState } from 'react'
import { columnsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'

function contentOf(session: FormSession, tableId: string) {
  const table = session.cell(tableId).control
  const columns = columnsOf(table).map(({ controlConfig, itemInfo }) => [
    controlConfig?.currencyConfig?.code,
    itemInfo?.map(entry => entry.data),
  ])
  return JSON.stringify([table.lineIds, columns])
}

/** A table is edited in its live form, so that sums and conditions follow. Leaving without `keep` takes it all back. */
export function useTrial(session: FormSession, tableId: string) {
  const [trial] = useState(() => ({
    start: contentOf(session, tableId),
    wasBusy: true,
    isChanged: false,
    isKept: false,
  }))
  // Compared only until the first change: after it a key costs nothing here.
  const isChanged = useFormValue(session, () => {
    const hasBegunUpload = session.isBusy && !trial.wasBusy
    trial.wasBusy = session.isBusy
    trial.isChanged ||= hasBegunUpload || contentOf(session, tableId) !== trial.start
    return trial.isChanged
  })
  useEffect(() => {
    const undo = session.checkpoint(tableId)
    return () => {
      if (!trial.isKept && (trial.isChanged || session.isBusy)) undo()
    }
  }, [])
  const keep = () => {
    trial.isKept = true
  }
  return { isChanged, keep }
}
