import { keyStore, Storage } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { criterionFlags, isCriterion, isFailed, isScored } from '@/services/tasks/servicePoints/criterionRules'
import { countPoint, type GroupedItem } from '@/services/tasks/servicePoints/points'
import type { Scoring } from './scoring'

/** An unfinished scoring as the device keeps it: one, of whoever is signed in. */
export type CheckListDraft = {
  dataDetail: CheckList
  listData: GroupedItem[]
  listTarget: CheckListItem[]
  listPoint: CheckListItem[]
  /** The critical criteria that failed. */
  is_critical: CheckListItem[]
  point: number
  /** One of `EStatusPoint`, when the scoring began. */
  statusPoint?: number
}

const isWhole = ({ dataDetail, listData }: Partial<CheckListDraft>) =>
  !!dataDetail?.id &&
  Array.isArray(dataDetail.items) &&
  Array.isArray(listData) &&
  listData.every(item => !!item?.code && !!item.idGroupItem)

async function write({ dataDetail, items }: Scoring, statusPoint?: number) {
  const criteria = items.filter(isCriterion)
  const { keep } = await ownRecord<CheckListDraft>(keyStore.localPoint)
  return keep({
    dataDetail,
    listData: items,
    listTarget: criteria,
    listPoint: criteria.filter(isScored),
    is_critical: criteria.filter(item => isFailed(item) && criterionFlags(item).isCritical),
    point: countPoint(items),
    statusPoint,
  })
}

const dropDraft = () => Storage.remove(keyStore.localPoint)

/**
 * Keeps each state of a scoring on the device, right after the page has drawn it. Marks that follow each other quickly
 * are written once, and nothing is written any more after `drop`.
 */
export function draftKeeper(statusPoint?: number) {
  let newest: Scoring | undefined
  let isOver = false
  let written: Promise<unknown> = Promise.resolve()
  return {
    keep(scoring: Scoring) {
      const isWaiting = !!newest
      newest = scoring
      if (isWaiting) return
      setTimeout(() => {
        const latest = newest!
        newest = undefined
        written = written.then(() => !isOver && write(latest, statusPoint))
      }, 30)
    },
    async drop() {
      isOver = true
      await written
      await dropDraft()
    },
  }
}
export type DraftKeeper = ReturnType<typeof draftKeeper>

/** Somebody else's counts as none. One that can't be read any more is dropped, and says so by `isDamaged`. */
export async function readDraft(): Promise<{ scoring?: Scoring; statusPoint?: number; isDamaged?: boolean }> {
  const { kept } = await ownRecord<CheckListDraft>(keyStore.localPoint)
  if (kept && isWhole(kept)) {
    const { dataDetail, listData, statusPoint } = kept
    return { scoring: { dataDetail, items: listData, isEdit: !!dataDetail.completedDate }, statusPoint }
  }
  const isUnreadable =
    !kept && !!(await Storage.loadString(keyStore.localPoint)) && !(await Storage.load(keyStore.localPoint))
  if (!kept && !isUnreadable) return {}
  await dropDraft()
  return { isDamaged: true }
}
