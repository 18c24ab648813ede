import { useEffect, useRef, useState } from 'react'
import { Animated, Platform, StyleSheet } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { usePageSwipe } from '@/kit/timeGrid/usePageSwipe'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { type ShiftChangeTicket, tabOf } from '@/services/hr/shifts/shiftTicket'
import { useAppState } from '@/store'
import { TabListContent } from './TabListContent'

const allTabs = [
  { key: 0, title: 'Tôi đổi' },
  { key: 1, title: 'Đổi cho tôi' },
  { key: 2, title: 'Tôi duyệt' },
]

/** Whether shift changes need a store manager's approval. A refusal only means no; without an answer nobody knows. */
async function getSettingStore() {
  const answer = await VelmoraHr.get_store_setting(6).catch(() => undefined)
  if (answer) return !answer.error && !!answer.data?.isApprovedBySM
  ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại')
}

export default function ShiftRequest({ route }: ScreenProps<'rpzkShiftRequest'>) {
  const { from_notification, shiftTicketId } = route.params ?? {}
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [wanted, setTab] = useState(0)
  useEffect(() => {
    if (!from_notification || !shiftTicketId) return
    // Whoever comes back from the ticket finds it in the list.
    const onLoad = (ticket: ShiftChangeTicket) => setTab(tabOf(ticket, zeniId))
    open('rpzk_shiftRequestDetail', { shiftTicketId, listId: [], index: 0, typeTab: 1, onLoad })
  }, [from_notification, shiftTicketId])

  const isDirectManager = useAppState(state => state.lnd.isDirectManager)
  const [isApprovedBySM, setIsApprovedBySM] = useState<boolean>()
  const isUnanswered = useRef(false)
  const askForSetting = async () => {
    isUnanswered.current = false
    const answer = await getSettingStore()
    isUnanswered.current = answer === undefined
    setIsApprovedBySM(answer)
  }
  useEffect(() => {
    askForSetting()
  }, [])
  const tabs = allTabs.slice(0, isDirectManager && isApprovedBySM ? 3 : 2)
  // Somebody may approve a ticket without having the tab for it.
  const tab = wanted < tabs.length ? wanted : 0
  const { handlers, slide, isHeld } = usePageSwipe({
    page: tab,
    onTurn: by => setTab(tab + by),
    isFirst: tab === 0,
    isLast: tab === tabs.length - 1,
  })

  return (
    <Screen
      title="Danh sách phiếu đổi ca"
      right={<BarText text="Tạo" onPress={() => open('rpzk_requestToChangeShift')} />}
    >
      <TabPages loadsAll tabs={tabs} value={tab} onChange={setTab} renderBar={bar => <TopTabs {...bar} isEven />}>
        {(indexTab, setCount) => (
          <Animated.View {...handlers} style={[styles.page, slide, isHeld && styles.held]}>
            <TabListContent
              indexTab={indexTab}
              onCount={count => {
                setCount(count)
                // The connection is back.
                if (count !== undefined && isUnanswered.current) askForSetting()
              }}
            />
          </Animated.View>
        )}
      </TabPages>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, userSelect: 'none', ...(Platform.OS === 'web' && ({ touchAction: 'pan-y pinch-zoom' } as object)) },
  // A mouse that lets go of the page must not press the card under it.
  held: { pointerEvents: 'box-only' },
})
