import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { useAskFirst } from '@/kit/page/useBeforeLeaving'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { rightsOn } from '@/services/hr/shifts/shiftTicket'
import { useAppState } from '@/store'
import { StepSheet } from './StepSheet'
import { TicketBody } from './TicketBody'
import type { StepName } from './ticketTexts'

const [blue, red] = ['#2161CC', '#CA4E4A']

export default function ShiftRequestDetail({ route }: ScreenProps<'rpzk_shiftRequestDetail'>) {
  const { shiftTicketId, listId = [], onLoad } = route.params
  const [index, setIndex] = useState(route.params.index ?? 0)
  const id = listId[index] ?? shiftTicketId
  const load = useLoad(() => VelmoraHr.getShiftTicket(id), [id])
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const ticket = load.value
  useEffect(() => {
    if (ticket) onLoad?.(ticket)
  }, [ticket])
  const askFirst = useAskFirst()
  const rights = ticket && rightsOn(ticket, zeniId)
  const [step, setStep] = useState<StepName>()
  const [hasOptions, setHasOptions] = useState(false)

  const stepButton = (name: StepName, text: string, color: string) => (
    <Pressable onPress={() => setStep(name)} style={styles.step}>
      <Text preset="App/Body/16 - Semi Bold" color={color} text={text} />
    </Pressable>
  )
  const arrow = (by: -1 | 1, isOn: boolean) => (
    <Pressable
      aria-label={by < 0 ? 'Phiếu trước' : 'Phiếu sau'}
      disabled={!isOn}
      onPress={() => askFirst(() => setIndex(index + by))}
      style={styles.arrow}
    >
      <Icon name={by < 0 ? 'arrow_left' : 'arrow_right'} size={24} color={isOn ? colors.text.primary : '#dadada'} />
    </Pressable>
  )

  return (
    <Screen
      isWhite
      scrolls
      onRefresh={load.reload}
      title="Yêu cầu đổi ca"
      right={
        rights?.canCancel && (
          <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn" onPress={() => setHasOptions(true)} />
        )
      }
      footer={
        <View style={styles.bar}>
          <View style={styles.steps}>
            {rights?.canDecide && stepButton('refuse', 'Từ chối', red)}
            {rights?.canDecide && stepButton('approve', 'Duyệt', blue)}
            {rights?.canAnswer && stepButton('accept', 'Chấp nhận', blue)}
            {rights?.canAnswer && stepButton('reject', 'Từ chối', red)}
          </View>
          {arrow(-1, index > 0)}
          {arrow(1, index < listId.length - 1)}
        </View>
      }
    >
      <LoadView load={load}>{shown => <TicketBody ticket={shown} />}</LoadView>
      {ticket && (
        <StepSheet
          key={ticket.id}
          ticket={ticket}
          name={step}
          onClose={() => setStep(undefined)}
          onRefused={load.reload}
        />
      )}
      <OptionSheet
        isOpen={hasOptions}
        onClose={() => setHasOptions(false)}
        options={[
          { title: 'Hủy phiếu đổi ca', icon: 'trash', onPress: () => setStep('delete') },
          { title: 'Hướng dẫn', icon: 'help_circle', onPress: () => open('shiftRequestHelpNote') },
        ]}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, flex: 1, gap: 8 },
  steps: { ...commonStyle.rowCenter, flex: 1, flexWrap: 'wrap', columnGap: 16 },
  step: { ...commonStyle.center, minHeight: 48, paddingHorizontal: 8 },
  arrow: { ...commonStyle.center, width: 48, height: 48 },
})
