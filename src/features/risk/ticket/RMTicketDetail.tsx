import { setStringAsync } from 'expo-clipboard'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { lazily } from '@/core/load/lazily'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { formatTime } from '@/core/time/formatTime'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { TopTabs } from '@/kit/page/TopTabs'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { replaceWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { CardPlaceholders } from '@/record/page/TicketCard'
import { useListedState } from '@/record/page/useListedState'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { statusRMTicket, statusRMTicketColor } from '@/services/tasks/risk/codes'
import type { RMFollower, RMTicket } from '@/services/tasks/risk/records'
import { isHandledBy, type RMTab, riskTypeLabel, tabsOf } from '@/services/tasks/risk/rules'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { departmentInLink } from '../explaining/sections'
import { SaidBy } from '../shared/SaidBy'
import { stateOf } from '../shared/stateOf'
import type { RiskTabProps } from '../shared/tab'
import { linkOf } from '../shared/useRiskThread'
import { RMTicketVotingInfo } from './RMTicketVotingInfo'
import { webPageOf } from './webPageOf'

const RMTicketBPHandle = lazily(() => import('../explaining/RMTicketBPHandle'))
const RMTicketBPOtherHandle = lazily(() => import('../explaining/RMTicketBPOtherHandle'))
const RMTicketConclude = lazily(() => import('../conclusion/RMTicketConclude'))

const titles: Record<RMTab, string> = {
  one: 'Thông tin phiếu',
  two: 'BP tôi xử lý',
  three: 'BP khác xử lý',
  four: 'Kết luận',
}

/** One risk ticket, with the tabs that fit its reader. */
export default function RMTicketDetail({ route: { params } }: ScreenProps<'RMTicketDetail'>) {
  const { ticketId } = params
  if (ticketId) return <Ticket key={ticketId} {...params} />
  return (
    <Screen title={titleOf()}>
      <StateView title="Không tìm thấy phiếu" />
    </Screen>
  )
}

const titleOf = (ticket?: RMTicket) => `Chi tiết phiếu - ${ticket?.code ?? ''}`

function Ticket({ ticketId, listed, tabIndex, link }: ScreenProps<'RMTicketDetail'>['route']['params']) {
  // What the user may handle stays known when it can't be asked for again.
  const allowed = useRef<Id[]>([])
  const load = useLoad(async () => {
    const asked = VelmoraTask.get_rm_allowHandleDept(ticketId, true)
      .then(dataOf)
      .catch(() => undefined)
    const ticket = dataOf(await VelmoraTask.get_rm_ticket_detail(ticketId))
    const found = await asked
    if (found) allowed.current = found
    else ToastShow('error', 'Lỗi hệ thống. Vui lòng thử lại sau')
    return { data: { ticket, allowHandleDeparts: allowed.current } }
  }, [ticketId])
  const loaded = load.value

  const tellLists = useListedState(listed, loaded && stateOf(loaded.ticket), () =>
    boundActions.task.setRmReloadTab(true),
  )
  useSignal(actions.task.setRmReloadDetail, () => {
    load.reload()
    tellLists()
  })

  // Somebody who has the ticket open keeps it: they may just have stopped following it.
  const isRefused = !loaded && load.failure?.status === 403
  useEffect(() => {
    if (isRefused) replaceWith('WebviewNotifi', webPageOf(link || linkOf(ticketId)))
  }, [isRefused])

  // Until the next load. The page of followers may outlast one.
  const [changed, setChanged] = useState<{ over?: RMTicket; followers?: RMFollower[] }>({})
  const latest = useRef(loaded?.ticket)
  latest.current = loaded?.ticket
  const isChanged = !!loaded && changed.over === loaded.ticket
  const ticket = isChanged ? { ...loaded.ticket, followers: changed.followers } : loaded?.ticket
  const [chosen, setChosen] = useState<RMTab>()

  const copyLink = async () => {
    const isCopied = await setStringAsync(linkOf(ticketId)).catch(() => false)
    if (isCopied) ToastShow('success', 'Đã sao chép đường dẫn thành công')
    else ToastShow('error', 'Không sao chép được, vui lòng thử lại.')
  }
  return (
    <Screen
      title={titleOf(ticket)}
      right={<BarButton icon="copy" aria-label="Sao chép đường dẫn" onPress={copyLink} />}
      tools={ticket && <Summary ticket={ticket} />}
    >
      <LoadView load={load} waiting={<CardPlaceholders />}>
        {({ allowHandleDeparts }) => {
          const named = ticket?.handleableDepartments?.find(one => isSameId(one.departmentId, departmentInLink(link)))
          const isOfOthers = !!named && !isHandledBy(allowHandleDeparts, named)
          const { keys, first } = tabsOf(ticket, allowHandleDeparts, isOfOthers ? 'three' : tabIndex)
          const front = chosen && keys.includes(chosen) ? chosen : first
          return (
            <TabPages
              tabs={keys.map(key => ({ key, title: titles[key] }))}
              value={front}
              onChange={setChosen}
              renderBar={bar => <TopTabs {...bar} isTight={keys.length > 3} />}
            >
              {key => {
                const tab: RiskTabProps = {
                  data: ticket!,
                  allowHandleDeparts,
                  isInFront: key === front,
                  onRefresh: load.reload,
                  link,
                }
                if (key === 'two') return <RMTicketBPHandle {...tab} />
                if (key === 'three') return <RMTicketBPOtherHandle {...tab} />
                if (key === 'four') return <RMTicketConclude {...tab} />
                return (
                  <RMTicketVotingInfo
                    {...tab}
                    onFollowers={followers => setChanged({ over: latest.current, followers })}
                  />
                )
              }}
            </TabPages>
          )
        }}
      </LoadView>
    </Screen>
  )
}

function Summary({ ticket: { formData, status = 0, packageReceiving, updatedAt } }: { ticket: RMTicket }) {
  return (
    <View style={styles.summary}>
      <Text color={colors.text.secondary}>
        {'Loại sự cố: '}
        <Text preset="App/Body/14 - Semi Bold" text={riskTypeLabel(formData?.riskType)} />
      </Text>
      <View style={styles.state}>
        <Text color={colors.text.secondary}>
          {'Trạng thái: '}
          <Text preset="App/Body/14 - Semi Bold" color={statusRMTicketColor[status]} text={statusRMTicket[status]} />
        </Text>
        {packageReceiving && (
          <SaidBy before="bởi" zeniId={packageReceiving.user_Id} name={packageReceiving.user_Name} />
        )}
      </View>
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        text={`Lúc ${formatTime(updatedAt, 'DD/MM/YYYY HH:mm:ss', true)}`}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  summary: { gap: 2, paddingHorizontal: 16, paddingBottom: 8 },
  state: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
})
