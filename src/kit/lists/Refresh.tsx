import { useEffect, useState } from 'react'
import { Platform, RefreshControl, type RefreshControlProps } from 'react-native'

/**
 * The `refreshControl` of whatever scrolls: `<Refresh refreshing={isRefreshing} onRefresh={reload} />`. An iPhone makes
 * room for its spinner whenever something reloads, and what people are reading moves. So it hears only of their pulls.
 */
export function Refresh({ refreshing, onRefresh, ...control }: RefreshControlProps) {
  const [isPulled, setIsPulled] = useState(Platform.OS !== 'ios')
  useEffect(() => {
    if (!refreshing && Platform.OS === 'ios') setIsPulled(false)
  }, [refreshing])
  const refresh = () => {
    setIsPulled(true)
    onRefresh?.()
  }
  return <RefreshControl {...control} refreshing={refreshing && isPulled} onRefresh={refresh} />
}
