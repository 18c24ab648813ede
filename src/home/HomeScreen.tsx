import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Animated, View } from 'react-native'
import { dayjs } from '../core/day'
import { onVisibilityChange } from '../core/device/appVisibility'
import { boundActions } from '../store'
import { BluePage } from './BluePage'
import { type Depth, HomeList } from './feed/HomeList'
import { useMemory, Visit } from './feed/memory'
import { Tiles } from './feed/Tiles'
import { HomeBar } from './HomeBar'

/** The screen that a working day starts from. */
export function HomeScreen() {
  const memory = useMemory()
  const [number, setNumber] = useState(0)
  const refresh = useCallback(() => setNumber(old => old + 1), [])
  const visit = useMemo(() => memory && { memory, number }, [memory, number])
  useNewDay(refresh)
  // The banners move only while somebody can see them.
  useFocusEffect(
    useCallback(() => {
      boundActions.clearIntervalBannerStatus(true)
      return () => boundActions.clearIntervalBannerStatus(false)
    }, []),
  )
  const scroll = useRef(new Animated.Value(0)).current
  const [depth, setDepth] = useState<Depth>('top')
  return (
    <BluePage>
      <HomeBar scroll={scroll} isAtTop={depth === 'top'} />
      {visit ? (
        <Visit.Provider value={visit}>
          <HomeList scroll={scroll} depth={depth} onDepth={setDepth} refresh={refresh} />
        </Visit.Provider>
      ) : (
        <View style={{ paddingHorizontal: 15 }}>
          <Tiles />
        </View>
      )}
    </BluePage>
  )
}

const greetingAt = (hour: number) =>
  hour < 11 ? 'Chào buổi sáng' : hour < 13 ? 'Chào buổi trưa' : hour < 18 ? 'Chào buổi chiều' : 'Chào buổi tối'

const greet = () => boundActions.setTitleHello(greetingAt(new Date().getHours()))

/** The greeting goes with the hour; a home that was left open overnight begins anew in the morning. */
function useNewDay(refresh: () => void) {
  useLayoutEffect(() => {
    greet()
    let lastSeen = dayjs()
    return onVisibilityChange(isVisible => {
      if (isVisible) {
        greet()
        if (!lastSeen.isSame(dayjs(), 'day')) refresh()
      }
      lastSeen = dayjs()
    })
  }, [])
}
