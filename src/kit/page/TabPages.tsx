import { createContext, type ReactNode, useCallback, useDeferredValue, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { type Tab, TopTabs, type TopTabsProps } from './TopTabs'

/** Whether the page of this tab is the one that shows: for what only a reader needs. */
export const IsTabInFront = createContext(true)

type SetCount = (count: number | undefined) => void

type TabPagesProps<Key> = {
  tabs: readonly Tab<Key>[]
  /** The tab to begin with, where it isn't the first. */
  initial?: Key
  /** For a screen that decides which tab is in front. */
  value?: Key
  onChange?: (key: Key) => void
  /** Tabs of another look. */
  renderBar?: (bar: TopTabsProps<Key>) => ReactNode
  isBarBelow?: boolean
  /** All pages load at once, so that every count is there from the start. */
  loadsAll?: boolean
  children: (key: Key, setCount: SetCount) => ReactNode
}

/**
 * Tabs with their pages, as the body of a `Screen`:
 * `<TabPages tabs={tabs}>{(status, setCount) => <Leaves status={status} onCount={setCount} />}</TabPages>`.
 * A page loads on its first visit, unless told otherwise, and then stays as it was left, with its rows and its place.
 */
export function TabPages<Key extends string | number>({
  tabs,
  initial,
  value,
  onChange,
  renderBar = bar => <TopTabs {...bar} />,
  isBarBelow,
  loadsAll,
  children,
}: TabPagesProps<Key>) {
  const [own, setOwn] = useState(initial)
  // Tabs may come and go with a right or an answer.
  const front = (tabs.find(({ key }) => key === (value ?? own)) ?? tabs[0])?.key
  const [visited, setVisited] = useState<Key[]>([])
  if (front !== undefined && !visited.includes(front)) setVisited([...visited, front])
  const [counts, setCounts] = useState<Partial<Record<Key, number>>>({})
  const onCount = useCallback(
    (key: Key, count?: number) => setCounts(old => (old[key] === count ? old : { ...old, [key]: count })),
    [],
  )
  // Whoever opens the screen waits for the page in front: the others follow when that is drawn.
  const areAllDrawn = useDeferredValue(!!loadsAll, false)
  if (front === undefined) return null
  const bar = renderBar({
    tabs: tabs.map(tab => ({ ...tab, count: counts[tab.key] ?? tab.count })),
    value: front,
    onChange: key => {
      setOwn(key)
      onChange?.(key)
    },
  })
  return (
    <View style={styles.fill}>
      {!isBarBelow && bar}
      <View style={styles.fill}>
        {tabs
          .filter(({ key }) => areAllDrawn || visited.includes(key))
          .map(tab => (
            <Page
              key={tab.key}
              tab={tab}
              isInFront={tab.key === front}
              // Over a bar at the bottom stand whole screens, which have titles of their own.
              isNamed={!isBarBelow}
              onCount={onCount}
              draw={children}
            />
          ))}
      </View>
      {isBarBelow && bar}
    </View>
  )
}

type PageProps<Key> = {
  tab: Tab<Key>
  isInFront: boolean
  isNamed: boolean
  onCount: (key: Key, count?: number) => void
  draw: TabPagesProps<Key>['children']
}

function Page<Key>({ tab: { key, title }, isInFront, isNamed, onCount, draw }: PageProps<Key>) {
  const setCount = useCallback<SetCount>(count => onCount(key, count), [key, onCount])
  return (
    <View
      aria-hidden={!isInFront}
      {...(Platform.OS === 'web' && {
        role: 'tabpanel',
        'aria-label': isNamed ? `Trang ${title}` : undefined,
        inert: !isInFront,
      })}
      style={[StyleSheet.absoluteFill, !isInFront && styles.behind]}
    >
      <IsTabInFront value={isInFront}>{draw(key, setCount)}</IsTabInFront>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // It keeps its size: a list without a height would lose its place.
  behind: { opacity: 0, pointerEvents: 'none', ...(Platform.OS === 'web' && { visibility: 'hidden' }) },
})
