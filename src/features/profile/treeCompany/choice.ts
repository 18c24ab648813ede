import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { listeners } from '@/core/listeners'
import { holds } from '@/kit/structure/checkState'
import { type StructureTab, TreeCompanyRoute } from '@/kit/structure/chooser'
import { _convertCompanyToSearchEntity, _convertSearchEntityToCompany } from '@/kit/structure/convert'
import { onReturnCheckDuplicateItems } from '@/kit/structure/sameNode'
import { finish, open, returnTo } from '@/navigation/navigate'
import type { SearchEntity, StructureNode } from '@/services/hr/structure'
import { inTree, isCompany } from './level'
import type { TreeCompanyParams } from './params'
import { tick } from './picks'
import { onStoreArchive } from './recent'
import { scopeOf } from './scope'
import { companiesOf } from './useGetData'

/** The chosen list of one chooser, on which its main screen and its tree both work. */
export function createChoice(params: TreeCompanyParams) {
  const scope = scopeOf(params)
  // What the structure has no kind for, an e-mail address for example, goes back as it came.
  const foreign = new Map<StructureNode, SearchEntity>()
  const toNode = (entity: SearchEntity, index: number) => {
    const known = _convertSearchEntityToCompany(entity)
    if (known.nodeType) return known
    const node = { id: index, name: entity.name }
    foreign.set(node, entity)
    return node
  }
  let list = onReturnCheckDuplicateItems((params.value ?? []).map(toNode), [])
  let hasEnded = false
  const changes = listeners()

  function onChangeListChosen(next: StructureNode[]) {
    list = next
    changes.tell()
  }

  /** An empty list is an answer where it takes an earlier choice back. */
  const isAnswer = (chosen: StructureNode[]) => !!(chosen.length || params.value?.length)

  function onFinish(chosen: StructureNode[]) {
    if (hasEnded) return
    hasEnded = true
    // Closed first, since the opener may go on to another screen.
    returnTo('TreeCompany')
    finish()
    params.onChange?.(chosen.map(node => foreign.get(node) ?? _convertCompanyToSearchEntity(node)))
  }

  /** A single choice always ends with the node, also when it was the one chosen before. */
  function pick(node: StructureNode) {
    if (!isCompany(node) && (!scope.isMultiple || !holds(list, node))) onStoreArchive(node)
    if (scope.isMultiple) onChangeListChosen(tick(list, node, scope))
    else onFinish([node])
  }

  /** `onFound` hears of a result that a multiple choice is about to pick. */
  const search = (tabActiveParams?: StructureTab, onFound?: (item: StructureNode, tab: StructureTab) => void) =>
    open(TreeCompanyRoute.Search, {
      ...scope,
      tabActiveParams,
      isChosen: item => holds(list, item),
      onChange(item, tab) {
        if (scope.isMultiple) onFound?.(item, tab)
        pick(inTree(companiesOf(tab), item))
      },
    })

  return { scope, list: () => list, onChanged: changes.add, onChangeListChosen, isAnswer, onFinish, pick, search }
}

export type Choice = ReturnType<typeof createChoice>

/** A screen that is covered isn't drawn again for each tick: it catches up when it comes to the front. */
export function useChosen(choice: Choice) {
  const [list, setList] = useState(choice.list)
  useFocusEffect(
    useCallback(() => {
      const follow = () => setList(choice.list())
      follow()
      return choice.onChanged(follow)
    }, [choice]),
  )
  return list
}
