import { useEffect } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { loadScoring } from './loadScoring'
import { ScoringPage } from './ScoringPage'

/** Scores a check-list: a new one, one that was scored before, or the draft that the device has kept. */
export default function DetailCheckPoint({ route: { params } }: ScreenProps<'DetailCheckPoint'>) {
  const load = useLoad(() => loadScoring(params), [params.data?.id])
  const other = load.value?.other
  useEffect(() => other && warnOf(other), [other])
  if (load.value) return <ScoringPage {...load.value} params={params} />
  return (
    <Screen title={params.data?.name || 'Chấm điểm'} isWhite={!!load.failure}>
      <LoadView load={load}>{() => null}</LoadView>
    </Screen>
  )
}

/** The device keeps one unfinished scoring, so the first mark on this page would take the place of the other. */
const warnOf = ({ name, departmentName }: CheckList) =>
  showAlert(
    `Bạn còn phiếu "${[name, departmentName].filter(Boolean).join(' - ')}" chấm dở. Nếu chấm phiếu này, kết quả đã chấm ở phiếu đó sẽ mất.`,
    [{ text: 'Quay lại', onPress: finish }, { text: 'Vẫn chấm' }],
  )
