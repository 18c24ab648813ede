import { dataIfAny, dataOf, ServiceFailure } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import type { Routes } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { readDraft } from './draft'
import { standingOf } from './overtaken'
import { beginScoring, type Scoring } from './scoring'

const damaged = 'Phiếu đang chấm dở bị hỏng nên không mở lại được. Vui lòng chấm lại từ đầu.'

type Beginning = {
  scoring: Scoring
  statusPoint?: number
  /** It is the draft of the device, with marks that the service doesn't have. */
  isKept: boolean
  /** What has become of that check-list since, where the service can be asked. */
  standing?: ReturnType<typeof standingOf>
  /** The draft of the device belongs to this check-list instead. */
  other?: CheckList
}

/** What the page begins with. */
export async function loadScoring({
  data: listed,
  statusPoint,
  editTarget,
  continuePoint,
}: Routes['DetailCheckPoint']): Promise<{ data: Beginning }> {
  const { scoring: kept, isDamaged, ...draft } = await readDraft()
  const goOn = kept && { data: { ...draft, scoring: kept, isKept: true } }
  if (continuePoint) {
    if (!goOn) throw new ServiceFailure(isDamaged ? damaged : 'Không còn phiếu nào đang chấm dở.')
    // Without a connection the user goes on, and hears it when the marks are sent.
    const now = await dataIfAny(VelmoraTask.getDetailCheckPoint(kept.dataDetail.id))
    return { data: { ...goOn.data, standing: now && standingOf(kept, now) } }
  }
  if (isDamaged) ToastShow('error', damaged)
  const checkList = dataOf(await VelmoraTask.getDetailCheckPoint(listed?.id ?? ''))
  // Whoever comes back by the list goes on as well, unless the check-list was scored elsewhere meanwhile.
  const { id, completedDate } = kept?.dataDetail ?? {}
  if (goOn && id === checkList.id && completedDate === checkList.completedDate) return goOn
  // The list has found the store's name and place in the company.
  const begun = {
    ...checkList,
    departmentName: listed?.departmentName || checkList.departmentName,
    department_Path: listed?.department_Path || checkList.department_Path,
  }
  const scoring = beginScoring(begun, { isFirst: editTarget === false, isEdit: editTarget })
  const other = id === checkList.id ? undefined : kept?.dataDetail
  return { data: { scoring, statusPoint, isKept: false, other } }
}
