/*
 * Shows `TabPages` with its bar drawn by the caller: the props it hands to `renderBar` go on to a
 * `SegmentedBar` inside a footer.
 */
import { StyleSheet } from 'react-native'
import { Footer } from '../page/Footer'
import { Screen } from '../page/Screen'
import { SegmentedBar } from '../page/SegmentedBar'
import { TabPages } from '../page/TabPages'
import { StateView } from '../states/StateView'
import { useInsets } from '../useInsets'

/**
 * `as const` keeps the keys as literals, so `emptyTexts[tab]` type-checks; a new tab needs its
 * text there too.
 */
const tabs = [
  { key: 'today', title: 'Hôm nay' },
  { key: 'week', title: 'Tuần này' },
] as const

const emptyTexts = { today: 'Hôm nay không có lịch họp', week: 'Tuần này không có lịch họp' }

/** `TabPages` with a bar of another look, under its pages. */
export default function TabBarPage() {
  // The footer's padding is the larger of 12 and this inset: 0 gives 12, 34 gives 34.
  const { bottom } = useInsets()
  return (
    <Screen title="Tab ở cuối trang" isWhite>
      <TabPages
        tabs={tabs}
        isBarBelow
        renderBar={bar => (
          <Footer style={[styles.bar, { paddingBottom: Math.max(12, bottom) }]}>
            <SegmentedBar {...bar} />
          </Footer>
        )}
      >
        {tab => <StateView title={emptyTexts[tab]} />}
      </TabPages>
    </Screen>
  )
}

const styles = StyleSheet.create({ bar: { paddingTop: 12, paddingHorizontal: 16 } })
