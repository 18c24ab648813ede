import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { ToastShow } from '@/core/messages/toast'
import { DateField } from '@/kit/dates/DateField'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { FormField } from '@/kit/fields/FormField'
import { Text } from '@/kit/text/Text'
import { type OvertimeConfig, type OvertimeTicket, SCHEDULE_ARRAY } from '@/services/hr/overtime'
import { type ApprovedValues, compensationsOf, type Edits, editsOnDay, isInOrder } from '../shared/approval'
import { ItemDate, Totals } from '../shared/ItemDate'
import { dayOf, endDayFor, hoursText, startDayFor, wrongOrder } from '../shared/period'

type ApproveEditProps = {
  ticket: OvertimeTicket
  values: ApprovedValues
  config: OvertimeConfig | undefined
  onEdit: (edits: Edits) => void
}

/** A manager corrects what is approved. */
export function ApproveEdit({ ticket, values, config, onEdit }: ApproveEditProps) {
  const { approvedFrom, approvedTo } = values
  const isThroughNight = dayOf(approvedFrom) < dayOf(approvedTo)
  const dayFor = {
    approvedFrom: (time?: string) => (isThroughNight ? startDayFor(approvedTo, time) : dayOf(approvedFrom)),
    approvedTo: (time?: string) => endDayFor(approvedFrom, time),
  }
  const time = (label: string, key: 'approvedFrom' | 'approvedTo') => (
    <ItemDate
      position="middle"
      label={label}
      value={values[key]}
      dayFor={dayFor[key]}
      onChange={picked =>
        isInOrder({ ...values, [key]: picked }) ? onEdit({ [key]: picked }) : ToastShow('error', wrongOrder)
      }
    />
  )
  const choice = (
    label: string,
    key: 'scheduleId' | 'typeApproveOT' | 'typeOT',
    items: Choice[],
    otherwise?: Choice,
  ) => (
    <ChoiceField
      position={key === 'scheduleId' ? 'first' : 'middle'}
      label={label}
      placeholder="-"
      items={items}
      chosen={items.find(({ id }) => isSameId(id, values[key])) ?? otherwise}
      onChoose={({ id }) => onEdit({ [key]: id })}
    />
  )
  return (
    <View style={styles.editor}>
      <Text role="heading" aria-level={2} preset="App/Heading/H3" style={styles.title} text="Duyệt làm thêm" />
      <View>
        <DateField
          position="first"
          label="Ngày đăng ký"
          isRequired
          value={dayOf(values.signDate)}
          onChange={day => day && onEdit(editsOnDay(values, day))}
        />
        {time('Làm thêm từ', 'approvedFrom')}
        {time('Làm thêm đến', 'approvedTo')}
        <Totals relaxTime={hoursText(values.relaxTime)} total={hoursText(values.approvedTotal)} />
      </View>
      <View>
        {choice('Lịch làm thêm', 'scheduleId', SCHEDULE_ARRAY, SCHEDULE_ARRAY[0])}
        {choice('Loại làm thêm', 'typeApproveOT', compensationsOf(ticket))}
        {choice('Loại OT', 'typeOT', config?.configSalaryOTs ?? [])}
        <FormField position="last" label="Tỉ lệ quy đổi" disabled>
          <Text preset="App/Body/16 - Regular" text={String((config && values.salaryRate) ?? '-')} />
        </FormField>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  editor: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  title: { paddingTop: 4, paddingLeft: 16 },
})
