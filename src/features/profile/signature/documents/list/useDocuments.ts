import { usePagedList } from '@/core/load/usePagedList'
import { VelmoraHr } from '@/services/hr'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { KeyTab } from '../feature'

export const paths = { needSigning: '/todo', sent: '/send' } as const

/** The documents of a tab. They follow what the user does on other screens. */
export function useDocuments(keyTab: KeyTab, filter: string, query: string) {
  const list = usePagedList(
    page => VelmoraHr.getSignatureTabPaging(paths[keyTab], page, filter, query),
    [keyTab, filter, query],
  )
  useSignal(actions.signature.setIsReloadList, list.update)
  return list
}
