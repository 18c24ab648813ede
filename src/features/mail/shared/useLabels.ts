import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { VelmoraIc } from '@/services/ic'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'

/** The user's labels, asked for again whenever one is made, changed or deleted. */
export function useLabels() {
  const labels = useLoad(async () => dataOf(await VelmoraIc.getLabel()), [])
  useSignal(actions.mail.createLabels, labels.reload)
  return labels
}
