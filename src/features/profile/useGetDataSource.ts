import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { keyStore, Storage } from '@/core/storage'
import { VelmoraHr } from '@/services/hr'
import type { ListEntry } from '@/services/hr/profileLists'

type DataSource = { listPlace?: ListEntry[]; listCountry?: ListEntry[] }

const none: ListEntry[] = []
const clearDataSource = () => Storage.remove(keyStore.dataSourceSignature)

/** A list that didn't come isn't kept, so the next use asks for it again. */
async function loadDataSource(isPrefetch: boolean): Promise<{ data: DataSource }> {
  const kept = (await Storage.load<DataSource>(keyStore.dataSourceSignature)) || {}
  if (kept.listPlace && kept.listCountry) return { data: kept }
  const [listPlace, listCountry] = await Promise.all([
    kept.listPlace ?? dataIfAny(VelmoraHr.getEmployeeidentification()),
    kept.listCountry ?? dataIfAny(VelmoraHr.getCountryList()),
  ])
  if (listPlace || listCountry) await Storage.save(keyStore.dataSourceSignature, { listPlace, listCountry })
  return { data: isPrefetch ? kept : { listPlace, listCountry } }
}

/**
 * The offices that issue identity documents, and the countries: asked for once and kept until sign-out. Both are
 * empty until they are there. `isPrefetch` only fetches them for a later screen.
 */
export function useGetDataSource(isPrefetch = false) {
  const { value, isLoading, reload } = useLoad(() => loadDataSource(isPrefetch), [isPrefetch])
  const { listPlace, listCountry } = value ?? {}
  return {
    listPlace: listPlace ?? none,
    listCountry: listCountry ?? none,
    isLoading,
    /** One of them didn't come: `reload` asks again. */
    hasFailed: !isPrefetch && !isLoading && !(listPlace && listCountry),
    reload,
    clearDataSource,
  }
}
