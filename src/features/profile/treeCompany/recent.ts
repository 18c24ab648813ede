import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { keyStorage } from '@/core/storage'
import { isEmployee, keyOf } from '@/kit/structure/sameNode'
import { ownRecord } from '@/services/cache'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import type { StructureNode } from '@/services/hr/structure'
import { findColleague } from '@/services/hr/useColleague'
import { useAppState } from '@/store'

const most = 20
const record = () => ownRecord<{ items: StructureNode[] }>(keyStorage.listRecentStructure)

/** One after the other, or of two quick picks one would be lost. */
let writing: Promise<unknown> = Promise.resolve()

/** Puts an item at the front of the recent ones. */
export function onStoreArchive({ subNodes, parentIds, isManager, ...item }: StructureNode) {
  const write = async () => {
    const { kept, keep } = await record()
    await keep({ items: [item, ...(kept?.items ?? []).filter(old => keyOf(old) !== keyOf(item))].slice(0, most) })
  }
  writing = writing.then(write, write)
}

/** People as they are by now, and nobody who has left. Without an answer they stay as they were. */
async function upToDate(item: StructureNode) {
  if (!isEmployee(item) || !item.zeniId) return item
  try {
    const person = await findColleague(item.zeniId)
    if (!person || person.mainPosition?.status === EEmployeeWorkingStatus.notWorking) return undefined
    const { fullName: name, mainPosition, actingPositions } = person
    const { departmentId, departmentName, jobtitleId, jobtitleName } =
      actingPositions?.find(at => isSameId(at.departmentId, item.departmentId)) ?? mainPosition ?? {}
    return { ...item, name, departmentId, departmentName, jobtitleId, jobtitleName }
  } catch {
    return item
  }
}

/** Read whenever the screen comes to the front: a tile doesn't move under the finger that presses it. */
export function useRecent(isGetAllCompany = false) {
  const companyId = useAppState(state => state.app.companyInfo?.id)
  const [items, setItems] = useState<StructureNode[]>([])
  useFocusEffect(
    useCallback(() => {
      writing
        .then(record, record)
        .then(({ kept }) => Promise.all((kept?.items ?? []).map(upToDate)))
        .then(found => setItems(found.filter(item => !!item)))
    }, []),
  )
  // What was picked among all companies is no answer where only this one is offered.
  return items.filter(({ subCompanyId }) => isGetAllCompany || !subCompanyId || isSameId(subCompanyId, companyId))
}
