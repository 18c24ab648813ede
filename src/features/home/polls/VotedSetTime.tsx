import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { RadioCard } from '@/kit/fields/RadioCard'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import { boundActions } from '@/store'
import { windowFault } from './newPoll'
import { type PollDraft, usePollDraft } from './pollDraft'

const choices = [
  { id: 'None', name: 'Không giới hạn', description: 'Mọi người có thể bình chọn bất cứ lúc nào' },
  { id: 'Date', name: 'Chọn thời gian', description: 'Bình chọn tự mở và tự kết thúc' },
] as const

const weekdays = ['Chủ nhật', 'Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7']

/** When a new poll is open. */
export default function VotedSetTime() {
  const draft = usePollDraft()
  const [type, setType] = useState<NonNullable<PollDraft['typeOptionTime']>>(draft.typeOptionTime ?? 'None')
  const [fromDate, setFromDate] = useState(() => draft.fromDate || dayjs().startOf('minute').toISOString())
  const [toDate, setToDate] = useState(() => draft.toDate || dayjs(fromDate).add(1, 'day').toISOString())

  const chosen = [type, ...(type === 'Date' ? [fromDate, toDate] : [])].join()
  const [before] = useState(chosen)
  const save = () => {
    const fault = type === 'Date' && windowFault(fromDate, toDate)
    if (fault) return ToastShow('error', fault)
    boundActions.ic.addBodyVoted({ ...draft, fromDate, toDate, typeOptionTime: type })
    finish()
  }
  return (
    <Screen title="Thời gian" scrolls footer={<Button text="Lưu" onPress={save} style={{ flex: 1 }} />}>
      <RadioCard items={choices} chosen={type} onChoose={({ id }) => setType(id)} />
      {type === 'Date' && (
        <>
          <End name="Bắt đầu" value={fromDate} onChange={setFromDate} />
          <End name="Kết thúc" value={toDate} onChange={setToDate} />
        </>
      )}
      <AskBeforeLeaving when={chosen !== before} />
    </Screen>
  )
}

type EndProps = { name: string; value: string; onChange: (value: string) => void }

/** One end of the time: a new day keeps the hour, a new hour keeps the day. */
function End({ name, value, onChange }: EndProps) {
  const moment = dayjs(value)
  const [day, time] = [moment.format('YYYY-MM-DD'), moment.format('HH:mm')]
  const change = (nextDay: string, nextTime: string) => onChange(dayjs(`${nextDay}T${nextTime}`).toISOString())
  return (
    <View style={styles.end}>
      <Text preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} style={styles.name}>
        {name} · {weekdays[moment.day()]}
      </Text>
      <DateField
        position="first"
        label={`Ngày ${name.toLowerCase()}`}
        isRequired
        value={day}
        min={dayjs().format('YYYY-MM-DD')}
        onChange={next => next && change(next, time)}
      />
      <TimeField
        position="last"
        label={`Giờ ${name.toLowerCase()}`}
        isRequired
        value={time}
        onChange={next => change(day, next)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  end: { marginHorizontal: 16, marginTop: 24 },
  name: { marginBottom: 8 },
})
