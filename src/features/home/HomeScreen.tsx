import { useFocusEffect } from '@react-navigation/native'
import { type ReactNode, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Animated, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { useInsets } from '@/kit/useInsets'
import { boundActions } from '@/store'
import { BluePage } from './BluePage'
import { type Depth, HomeList } from './feed/HomeList'
import { useMemory, Visit } from './feed/memory'
import { Tiles } from './feed/Tiles'
import { HomeBar } from './HomeBar'
import { tabHeight } from './TabBar'

/** The screen that a working day starts from. */
export function HomeScreen() {
  const memory = useMemory()
  const [number, setNumber] = useState(0)
  const refresh = useCallback(() => {
    greet()
    setNumber(old => old + 1)
  }, [])
  const visit = useMemo(() => memory && { memory, number }, [memory, number])
  useLayoutEffect(greet, [])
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
    <BluePage title="Trang chủ Quorvane">
      <HomeBar scroll={scroll} isAtTop={depth === 'top'} />
      {visit ? (
        <Visit.Provider value={visit}>
          <OverKeyboard>
            <HomeList scroll={scroll} depth={depth} onDepth={setDepth} refresh={refresh} />
          </OverKeyboard>
        </Visit.Provider>
      ) : (
        <View style={{ paddingHorizontal: 15 }}>
          <Tiles />
        </View>
      )}
    </BluePage>
  )
}

/** Whoever made a poll writes further options here. The keyboard covers the tabs, too. */
function OverKeyboard({ children }: { children: ReactNode }) {
  const { keyboardHeight } = useKeyboard()
  const { bottom } = useInsets()
  return <View style={{ flex: 1, paddingBottom: Math.max(0, keyboardHeight - tabHeight - bottom) }}>{children}</View>
}

const greetingAt = (hour: number) =>
  hour < 11 ? 'Chào buổi sáng' : hour < 13 ? 'Chào buổi trưa' : hour < 18 ? 'Chào buổi chiều' : 'Chào buổi tối'

const greet = () => void boundActions.setTitleHello(greetingAt(new Date().getHours()))
