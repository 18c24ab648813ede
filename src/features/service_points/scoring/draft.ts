import { pauseInSight } from '@/core/device/screen/whenInSight'
import { keyStore, Storage } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { countPoint, type GroupedItem } from '@/services/tasks/servicePoints/points'
import type { Scoring } from './scoring'

/**
 * An unfinished scoring as the device keeps it: one, of whoever is signed in. It is written after every mark, and a
 * long one takes its time, so nothing stands in it twice.
 */
export type CheckListDraft = {
  dataDetail: CheckList
  listData: GroupedItem[]
  failedBefore: string[]
  point: number
  /** One of `EStatusPoint`, when the scoring began. */
  statusPoint?: number
}

const isWhole = ({ dataDetail, listData, failedBefore }: Partial<CheckListDraft>) =>
  !!dataDetail?.id &&
  Array.isArray(failedBefore) &&
  Array.isArray(listData) &&
  listData.every(item => !!item?.code && !!item.idGroupItem)

const dropDraft = () => Storage.remove(keyStore.localPoint)

/** The next picture is on the screen. A page that nobody sees draws none. */
const drawn = () =>
  Promise.race([pauseInSight(250), new Promise<void>(done => requestAnimationFrame(() => setTimeout(done)))])

/**
 * Keeps each state of a scoring on the device, right after the page has drawn it. Marks that follow each other quickly
 * are written once, and nothing is written any more after `drop`.
 */
export function draftKeeper({ id }: CheckList, statusPoint?: number) {
  const record = ownRecord<CheckListDraft>(keyStore.localPoint)
  let newest: Scoring | undefined
  let isOver = false
  let written: Promise<unknown> = Promise.resolve()
  async function write({ dataDetail, items, failedBefore }: Scoring) {
    const { keep } = await record
    if (!isOver) await keep({ dataDetail, listData: items, failedBefore, point: countPoint(items), statusPoint })
  }
  return {
    keep(scoring: Scoring) {
      const isWaiting = !!newest
      newest = scoring
      if (isWaiting) return
      drawn().then(() => {
        const latest = newest!
        newest = undefined
        written = written.then(() => write(latest))
      })
    },
    async drop() {
      isOver = true
      await written
      // Whoever sent a scoring without a mark of their own has written nothing: another one's draft may stand there.
      const { kept } = await ownRecord<CheckListDraft>(keyStore.localPoint)
      if (kept?.dataDetail?.id === id) await dropDraft()
    },
  }
}
export type DraftKeeper = ReturnType<typeof draftKeeper>

/** The check-list whose scoring waits on the device. */
export const keptCheckList = async () => (await ownRecord<CheckListDraft>(keyStore.localPoint)).kept?.dataDetail

/** Somebody else's counts as none. One that can't be read any more is dropped, and says so by `isDamaged`. */
export async function readDraft(): Promise<{ scoring?: Scoring; statusPoint?: number; isDamaged?: boolean }> {
  const { kept } = await ownRecord<CheckListDraft>(keyStore.localPoint)
  if (kept && isWhole(kept)) {
    const { dataDetail, listData, failedBefore, statusPoint } = kept
    const isEdit = !!dataDetail.completedDate
    return { scoring: { dataDetail, items: listData, failedBefore, isEdit }, statusPoint }
  }
  const isUnreadable =
    !kept && !!(await Storage.loadString(keyStore.localPoint)) && !(await Storage.load(keyStore.localPoint))
  if (!kept && !isUnreadable) return {}
  await dropDraft()
  return { isDamaged: true }
}
