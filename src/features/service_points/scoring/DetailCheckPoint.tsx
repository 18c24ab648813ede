import { useEffect } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { loadScoring } from './loadScoring'
import { ScoringPage } from './ScoringPage'
import { warnOfDraft } from './warnOfDraft'

/** Scores a check-list: a new one, one that was scored before, or the draft that the device has kept. */
export default function DetailCheckPoint({ route: { params } }: ScreenProps<'DetailCheckPoint'>) {
  const load = useLoad(() => loadScoring(params), [params.data?.id])
  // Whoever has just created this one was asked before.
  const other = params.homePage ? undefined : load.value?.other
  useEffect(() => other && warnOfDraft(other, { goBack: finish }), [other])
  if (load.value) return <ScoringPage {...load.value} params={params} />
  return (
    <Screen title={params.data?.name || 'Chấm điểm'} isWhite={!!load.failure}>
      <LoadView load={load}>{() => null}</LoadView>
    </Screen>
  )
}
