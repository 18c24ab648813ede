import { answerOf, dataOf, failedOf, failureText, ServiceFailure } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import { getTypeDocUrl } from '@/services/ic/documentKinds'
import { type DocumentItem, ETypeDoc } from '@/services/ic/documents'
import { folderOf } from '../library/changes'
import { leftText, type Move, type Outcome, spareName } from './clashes'

/** Whether a folder lies somewhere in another one, or is that one. */
async function holds(folder: string, wanted: string): Promise<boolean> {
  if (folder === wanted) return true
  const inner = dataOf(await VelmoraIc.getListDocChild(folder)).filter(({ type }) => type === ETypeDoc.folder)
  return (await Promise.all(inner.map(({ id }) => holds(id, wanted)))).includes(true)
}

/**
 * Moves one item. A rival steps aside first, and goes only when its successor has arrived: whatever fails on the way,
 * no file is lost. Tells the name under which the rival is still there.
 */
async function moveOne({ item, rival }: Move, target: string, here: DocumentItem[], left: string[]) {
  const kind = getTypeDocUrl(item.type)
  if (!rival) {
    answerOf(await VelmoraIc.moveToNewFolder(target, item.id, kind))
    return
  }
  if (rival.type === ETypeDoc.folder && (await holds(rival.id, folderOf(item)))) {
    throw new ServiceFailure(`Không thể thay thế "${rival.name}" vì mục cần di chuyển nằm trong đó.`)
  }
  const spare = spareName(rival, here)
  const rename = (name: string) => VelmoraIc.changeNameDocument(name, rival.id, kind)
  const stays = async (ask: () => ReturnType<typeof rename>) => (await failedOf([rival], ask)).length > 0
  let isAside = false
  try {
    answerOf(await rename(spare))
    isAside = true
    answerOf(await VelmoraIc.moveToNewFolder(target, item.id, kind))
  } catch (caught) {
    // Also when only the answer was lost: then the rival may have its new name all the same.
    if ((await stays(() => rename(rival.name))) && isAside) left.push(spare)
    throw caught
  }
  if (await stays(() => VelmoraIc.deleteFileFolder(rival.id, kind))) left.push(spare)
}

/** All at once, each in its own steps. Fails when nothing has arrived. */
export async function moveAll(moves: Move[], target: string, here: DocumentItem[]): Promise<Outcome> {
  const left: string[] = []
  const results = await Promise.allSettled(moves.map(move => moveOne(move, target, here, left)))
  const itemsThat = (status: 'fulfilled' | 'rejected') =>
    moves.filter((_, index) => results[index]?.status === status).map(({ item }) => item)
  const moved = itemsThat('fulfilled')
  const refused = results.find(result => result.status === 'rejected')
  if (!moved.length) throw new ServiceFailure([failureText(refused?.reason), leftText(left)].filter(Boolean).join(' '))
  return { moved, failed: itemsThat('rejected'), left }
}
