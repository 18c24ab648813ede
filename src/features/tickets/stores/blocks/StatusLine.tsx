import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Timeline } from '@/kit/lists/Timeline'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { checkStatusTextTitle, logsOf, Status, type StatusTable } from '../shared/statuses'
import { TIME_PATTERN } from './looks'

type Props = { data: CampaignTicket; table: StatusTable }

const bold = 'App/Body/14 - Semi Bold'

/** Since when a ticket has its status; of a refused or cancelled one also by whom, and why. */
export function StatusLine({ data, table }: Props) {
  const { content, color } = checkStatusTextTitle(data.ticket_Status, table)
  const log = logsOf(data, data.ticket_Status).at(-1)
  const time = formatDate(log?.created_At ?? data.updated_At ?? data.created_At, TIME_PATTERN)
  return (
    <Text>
      {'Trạng thái: '}
      <Text preset={bold} color={color} text={content} />
      {' lúc '}
      <Text preset={bold} text={time.replace(' ', '\u00a0')} />
      {data.ticket_Status < 0 && (
        <>
          {' bởi '}
          <Text color={colors.text.accent} text={log?.created_By?.name || '--'} />
          {`. Lý do: ${data.reason || '--'}`}
        </>
      )}
    </Text>
  )
}

/** Opens the statuses that a ticket has had, the newest first. */
export function HistoryLink({ text, ...history }: Props & { text: string }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.link}>
        <Text color={colors.text.accent} text={text} />
        <Icon name="chevron_right" size={16} color={colors.text.accent} />
      </Pressable>
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title="Lịch sử trạng thái" pull="top">
        <History {...history} />
      </Sheet>
    </>
  )
}

function History({ data, table }: Props) {
  const steps = (data.logs ?? [])
    .filter(({ value }) => /^-?\d+$/.test(value) && Number(value) !== Status.reopen)
    .map(({ value, created_By, created_At }) => {
      const { content, color } = checkStatusTextTitle(Number(value), table)
      return { title: content, color, text: created_By?.name, time: formatDate(created_At, TIME_PATTERN) }
    })
  return (
    <ScrollView contentContainerStyle={styles.history}>
      {steps.length ? <Timeline steps={steps.reverse()} /> : <StateView title="Chưa có lịch sử trạng thái" />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  link: { ...commonStyle.rowCenter, gap: 2, minHeight: 32 },
  history: { paddingHorizontal: 24, paddingTop: 8 },
})
