import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { onPersonChange } from '@/core/forget'
import { answerOf } from '@/core/load/result'
import { useRetryAfterSignIn } from '@/core/load/signedInAgain'
import { type Failure, failureOf } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { getStuctureTabByTypeTreeCompany, type StructureTab, type TypeTreeCompany } from '@/kit/structure/chooser'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { CompanyStructure } from '@/services/hr/structure'
import { boundActions, useAppState } from '@/store'
import { NAME_KEY_STORAGE } from '@/store/treeCompany'

/** Beside each text of the slice: for which companies it was asked, and what it says, parsed once. */
type Loaded = { text: string; isGetAllCompany: boolean; companies: CompanyStructure[] }

let loaded = new Map<StructureTab, Loaded>()
onPersonChange(() => {
  loaded = new Map()
})

const none: CompanyStructure[] = []
export const companiesOf = (tab: StructureTab) => loaded.get(tab)?.companies ?? none

async function load(tab: StructureTab, isGetAllCompany: boolean) {
  const ofAsker = loaded
  const answer = answerOf(await VelmoraHr.getStructuresBy(tab, isGetAllCompany))
  const [text, companies] = typeof answer === 'string' ? [answer, JSON.parse(answer)] : [JSON.stringify(answer), answer]
  if (!Array.isArray(companies)) throw new Error('No structure')
  // The person or the company has changed meanwhile.
  if (ofAsker !== loaded) return
  loaded.set(tab, { text, isGetAllCompany, companies })
  boundActions.treeCompany.uploadTreeCompany(text, `${NAME_KEY_STORAGE}_${tab}`)
}

/** A screen's tab and open node, with the structure of that tab: asked for once, and then there for every screen. */
export function useGetData(type?: TypeTreeCompany, isGetAllCompany = false, tabActiveParams?: StructureTab) {
  const [place, setPlace] = useState<{ tab: StructureTab; id?: Id }>({
    tab: tabActiveParams || getStuctureTabByTypeTreeCompany(type),
  })
  const { tab } = place
  const dataByType = useAppState(state => state.treeCompany[`${NAME_KEY_STORAGE}_${tab}`])
  const held = loaded.get(tab)
  const companies = held?.text === dataByType && held.isGetAllCompany === isGetAllCompany ? held.companies : undefined

  const [attempt, setAttempt] = useState(0)
  const [ended, setEnded] = useState<{ attempt: number; failure?: Failure }>()
  const reload = () => setAttempt(count => count + 1)
  // Only in front: two choosers that want different companies would replace each other's structure without end.
  useFocusEffect(
    useCallback(() => {
      if (companies) return
      let isCurrent = true
      load(tab, isGetAllCompany).then(
        () => isCurrent && setEnded({ attempt }),
        caught => {
          if (!isCurrent) return
          ToastShow('error', 'Có lỗi đã xảy ra. Vui lòng kiểm tra lại')
          setEnded({ attempt, failure: failureOf(caught) })
        },
      )
      return () => {
        isCurrent = false
      }
    }, [attempt, !companies]),
  )
  const failure = !companies && ended?.attempt === attempt ? ended.failure : undefined
  useRetryAfterSignIn(failure, reload)

  return {
    tabActive: tab,
    /** Opens the tab at that node, or at its start. */
    setTabActive(next: StructureTab, id?: Id) {
      setPlace({ tab: next, id })
      if (next !== tab) reload()
    },
    idActive: place.id,
    setIdActive: (id?: Id) => setPlace(now => ({ ...now, id })),
    companies,
    isLoading: !companies && !failure,
    failure,
    reload,
  }
}
