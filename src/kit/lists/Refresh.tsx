import { useEffect, useState } from 'react'
import { Platform, RefreshControl, type RefreshControlProps } from 'react-native'
import { useRenewal } from '@/core/load/useRenewal'

type RefreshProps = RefreshControlProps & { renewsItself?: boolean }

/**
 * The `refreshControl` of whatever scrolls: `<Refresh refreshing={isRefreshing} onRefresh={reload} />`. It also reloads,
 * unseen, when people come back to the application, unless the page `renewsItself`. An iPhone makes room for its spinner
 * whenever something reloads, and what people are reading moves. So it hears only of their pulls.
 */
export function Refresh({ refreshing, onRefresh, renewsItself, ...control }: RefreshProps) {
  const [isUnseen, setIsUnseen] = useRenewal(renewsItself ? undefined : onRefresh)
  const [isPulled, setIsPulled] = useState(Platform.OS !== 'ios')
  useEffect(() => {
    if (!refreshing && Platform.OS === 'ios') setIsPulled(false)
  }, [refreshing])
  const refresh = () => {
    setIsPulled(true)
    setIsUnseen(false)
    onRefresh?.()
  }
  return <RefreshControl {...control} refreshing={refreshing && isPulled && !isUnseen} onRefresh={refresh} />
}
