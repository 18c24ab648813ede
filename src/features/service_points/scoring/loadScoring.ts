import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf, ServiceFailure } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { pause } from '@/core/time/pause'
import type { Routes } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { boundActions, store } from '@/store'
import { isCalled, scorersOf } from '../detail/checkListRights'
import { readDraft } from './draft'
import { type Standing, standingOf } from './overtaken'
import { beginScoring, hasGivenBack, type Scoring, withNewCriteria } from './scoring'

/** So long a page waits for the service before it shows the marks that the device has. */
const patience = 3000
const damaged = 'Phiếu đang chấm dở bị hỏng nên không mở lại được. Vui lòng chấm lại từ đầu.'

type Beginning = {
  scoring: Scoring
  statusPoint?: number
  /** It is the draft of the device, with marks that the service doesn't have. */
  isKept: boolean
  /** What has become of that check-list since, where the service can be asked. */
  standing?: Standing
  /** Sent again, the check-list has no more points than its results bring. */
  losesPoints?: boolean
  /** The draft of the device belongs to this check-list instead. */
  other?: CheckList
}

/** The page that offered the scoring is out of date. It loads again. */
function refuse({ id }: CheckList, text: string): never {
  boundActions.task.goBackDetailAcceptPoint({ id, reloadTab: true })
  throw new ServiceFailure(text, 409)
}

/** What the page begins with. */
export async function loadScoring({
  data: listed,
  statusPoint,
  editTarget,
  continuePoint,
}: Routes['DetailCheckPoint']): Promise<{ data: Beginning }> {
  const { scoring: kept, isDamaged, ...draft } = await readDraft()
  if (continuePoint && !kept) throw new ServiceFailure(isDamaged ? damaged : 'Không còn phiếu nào đang chấm dở.')
  if (isDamaged) ToastShow('error', damaged)
  const known = continuePoint ? kept?.dataDetail : listed
  const own = isSameId(kept?.dataDetail.id, known?.id) ? kept : undefined
  const asked = VelmoraTask.getDetailCheckPoint(known?.id ?? '')
  // Without a connection the user goes on with these marks, and hears it when they are sent.
  const now = own ? await Promise.race([dataIfAny(asked), pause(patience)]) : dataOf(await asked)
  if (!now) return { data: { ...draft, scoring: own!, isKept: true } }

  const me = store.getState().app.colleague?.zeniId
  const isHandedOver = isCalled(known ?? {}, me) && !isCalled(scorersOf(now, known), me)
  const reached = own && standingOf(own, now)
  const standing = reached === 'open' && isHandedOver ? 'handedOver' : reached
  if (own && standing !== 'open' && !editTarget) return { data: { ...draft, scoring: own, isKept: true, standing } }
  if (!own && editTarget === false && now.completedDate) {
    refuse(now, 'Phiếu này đã được chấm xong. Vui lòng quay lại để xem kết quả.')
  }
  if (isHandedOver) refuse(now, 'Phiếu này đã được giao cho người khác chấm.')
  const losesPoints = hasGivenBack(now)
  if (own && standing === 'open') {
    return { data: { ...draft, scoring: withNewCriteria(own, now), isKept: true, losesPoints } }
  }
  // The list has found the store's name and place in the company.
  const begun = {
    ...now,
    departmentName: listed?.departmentName || now.departmentName,
    department_Path: listed?.department_Path || now.department_Path,
  }
  const scoring = beginScoring(begun, { isFirst: editTarget === false, isEdit: editTarget })
  return { data: { scoring, statusPoint, isKept: false, losesPoints, other: own ? undefined : kept?.dataDetail } }
}
