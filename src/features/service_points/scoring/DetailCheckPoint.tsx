import { useState } from 'react'
import { dataOf, ServiceFailure } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { readDraft } from './draft'
import { ScoringPage } from './ScoringPage'
import { beginScoring } from './scoring'

/** Scores a check-list: a new one, one that was scored before, or the draft that the device has kept. */
export default function DetailCheckPoint({ route: { params } }: ScreenProps<'DetailCheckPoint'>) {
  const { data: listed, editTarget, continuePoint } = params
  const [isResumed] = useState(!!continuePoint)
  const load = useLoad(async () => {
    if (isResumed) {
      const { scoring, statusPoint, isDamaged } = await readDraft()
      if (!scoring) throw new ServiceFailure(isDamaged ? damaged : 'Không còn phiếu nào đang chấm dở.')
      return { data: { scoring, statusPoint } }
    }
    const checkList = dataOf(await VelmoraTask.getDetailCheckPoint(listed?.id ?? ''))
    // The list has found the store's name and place in the company.
    const { departmentName = checkList.departmentName, department_Path = checkList.department_Path } = listed ?? {}
    const options = { isFirst: editTarget === false, isEdit: editTarget }
    const scoring = beginScoring({ ...checkList, departmentName, department_Path }, options)
    return { data: { scoring, statusPoint: params.statusPoint } }
  }, [listed?.id])
  if (load.value) return <ScoringPage {...load.value} isResumed={isResumed} params={params} />
  return (
    <Screen title={listed?.name || 'Chấm điểm'} isWhite={!!load.failure}>
      <LoadView load={load}>{() => null}</LoadView>
    </Screen>
  )
}

const damaged = 'Phiếu đang chấm dở bị hỏng nên không mở lại được. Vui lòng chấm lại từ đầu.'
