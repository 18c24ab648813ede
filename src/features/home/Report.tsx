import { useMemo, useState } from 'react'
import { View } from 'react-native'
import type { Failure } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { dashboardCards } from './menu/dashboard'
import { RatingCard, ViewItem } from './menu/ViewItem'

const types = Object.keys(dashboardCards) as (keyof typeof dashboardCards)[]

/** What waits in every area of work. */
export default function Report() {
  const [absent, setAbsent] = useState<(Failure | undefined)[]>([])
  // A card that drops out leaves the others as they are drawn.
  const cards = useMemo(() => {
    const onAbsent = (failure?: Failure) => setAbsent(all => [...all, failure])
    return (
      <View style={{ gap: 12 }}>
        {types.map(type => (
          <ViewItem key={type} type={type} onAbsent={onAbsent} />
        ))}
        <RatingCard onAbsent={onAbsent} />
      </View>
    )
  }, [])
  if (absent.length > types.length) {
    const failure = absent.find(one => one)
    return (
      <Screen title="Báo cáo" isWhite>
        <StateView
          failure={failure}
          onRetry={() => setAbsent([])}
          icon={failure ? undefined : 'pie_chart'}
          title={failure ? undefined : 'Chưa có số liệu'}
        />
      </Screen>
    )
  }
  return (
    <Screen title="Báo cáo" scrolls>
      {cards}
    </Screen>
  )
}
