import { useDeferredValue, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { BlueTabs } from '../BlueTabs'
import { GroupCard } from './GroupCard'
import type { MenuGroup } from './menuGroups'

/** The cards one under another, and above them their titles, which lead to them. */
export function MenuCards({ groups }: { groups: MenuGroup[] }) {
  const list = useRef<ScrollViewInstance>(null)
  /** Of the cards. Where one stands isn't told anew when those above it have grown. */
  const heights = useRef(new Map<string, number>()).current
  /** On the way to the card of a pressed title, the cards in between don't count. */
  const arrival = useRef(0)
  const [active = groups[0]?.keyObj, setActive] = useState<string>()
  const [room, setRoom] = useState(0)
  // Two cards fill the screen: the others follow when those are drawn.
  const areAllDrawn = useDeferredValue(true, false)
  const scrolled = useRef(0)
  const placeOf = (index: number) =>
    groups.slice(0, index).reduce((sum, { keyObj }) => sum + (heights.get(keyObj) ?? 0), 0)

  const show = (key: string) => {
    arrival.current = Date.now() + 700
    setActive(key)
    list.current?.scrollTo({ y: placeOf(groups.findIndex(({ keyObj }) => keyObj === key)), animated: true })
  }
  const follow = () => {
    if (Date.now() < arrival.current) return
    // A card counts as soon as nearly all of the one above has gone.
    setActive(groups.findLast((_, index) => placeOf(index) <= scrolled.current + 60)?.keyObj)
  }
  // Under another page nothing has a height or a place: what is told then doesn't count.
  return (
    <>
      <BlueTabs tabs={groups.map(({ keyObj, title }) => ({ key: keyObj, title }))} value={active} onChange={show} />
      <ScrollView
        ref={list}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          if (!layoutMeasurement.height) return
          scrolled.current = contentOffset.y
          follow()
        }}
        onScrollBeginDrag={() => {
          arrival.current = 0
        }}
        onLayout={({ nativeEvent: { layout } }) => layout.height && setRoom(layout.height)}
        showsVerticalScrollIndicator={false}
        style={styles.list}
      >
        {groups.map((group, index) => (
          <View
            key={group.keyObj}
            onLayout={({ nativeEvent: { layout } }) => {
              if (!layout.height) return
              heights.set(group.keyObj, layout.height)
              // Somebody may have scrolled before all cards were drawn.
              if (scrolled.current) follow()
            }}
            // Even the last card can come up to the titles.
            style={[styles.place, index === groups.length - 1 && { minHeight: room }]}
          >
            {(index < 2 || areAllDrawn) && <GroupCard group={group} />}
          </View>
        ))}
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  list: { marginTop: 12 },
  place: { paddingHorizontal: 15, paddingBottom: 12 },
})
