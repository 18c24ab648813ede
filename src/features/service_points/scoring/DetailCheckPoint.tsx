import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { loadScoring } from './loadScoring'
import { ScoringPage } from './ScoringPage'

/** Scores a check-list: a new one, one that was scored before, or the draft that the device has kept. */
export default function DetailCheckPoint({ route: { params } }: ScreenProps<'DetailCheckPoint'>) {
  const load = useLoad(() => loadScoring(params), [params.data?.id])
  if (load.value) return <ScoringPage {...load.value} params={params} />
  return (
    <Screen title={params.data?.name || 'Chấm điểm'} isWhite={!!load.failure}>
      <LoadView load={load}>{() => null}</LoadView>
    </Screen>
  )
}
