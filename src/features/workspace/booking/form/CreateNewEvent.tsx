import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { Input } from '@/kit/fields/Input'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { shorten } from '@/kit/text/shorten'
import { commonStyle } from '@/kit/tokens'
import { goBack, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ResourceType } from '@/services/ic/booking'
import { isRepeated } from '@/services/ic/bookingRepeat'
import { hourText, timeOf } from '../bookingTime'
import { GuestRow } from '../GuestRow'
import { noResources, typeOf } from '../home/resources'
import { repeatType, weekdayText } from '../repeatTexts'
import { SeriesChoice } from '../SeriesChoice'
import { FormLine } from './FormLine'
import { Repeat } from './Repeat'
import { useBookingForm } from './useBookingForm'

/** Books a resource, or changes a booking. */
export default function CreateNewEvent({ route: { params } }: ScreenProps<'CreateNewEvent'>) {
  const { dataEvent } = params
  const { dataTime, itemSelect, repeat, guests, note, save, isBusy, ...form } = useBookingForm(params)
  const types = useLoad(async () => VelmoraIc.get_resourcetypes_booking(), [])
  /** Whose resources are listed. What is chosen stays until one of them is. */
  const [type, setType] = useState<ResourceType>()
  const typeBooking = typeOf(types.value?.data ?? [], itemSelect?.id) ?? type
  const showResources = (of: ResourceType) => {
    setType(of)
    setOpened('resource')
  }
  const [opened, setOpened] = useState<'type' | 'resource' | 'repeat' | 'series'>()
  const sheet = (name: typeof opened) => ({
    isOpen: opened === name,
    // One choice may lead on to the next.
    onClose: () => setOpened(now => (now === name ? undefined : now)),
  })

  const timeLine = (which: 'startHour' | 'endHour', title: string) => (
    <View style={styles.half}>
      <TimeField
        label={title}
        value={hourText(dataTime[which]).padStart(5, '0')}
        minuteStep={30}
        onChange={time => form.setTimePiker(which, time)}
        renderRow={openPicker => (
          <FormLine icon="clock" title={title} value={hourText(dataTime[which])} onPress={openPicker} />
        )}
      />
    </View>
  )

  return (
    <Screen
      title="Đặt tài nguyên"
      isWhite
      scrolls
      left={<BarText text="Hủy" onPress={goBack} />}
      right={<View style={styles.counterweight} />}
      footer={
        <Button
          text="Lưu"
          isLoading={isBusy}
          onPress={() => form.isReady() && (isRepeated(dataEvent?.repeat) ? setOpened('series') : save())}
        />
      }
    >
      <FormLine
        icon="layers_three"
        title="Loại tài nguyên"
        value={typeBooking?.name}
        missing="Chọn loại"
        onPress={() => setOpened('type')}
      />
      <FormLine
        icon="cube_01"
        title="Tài nguyên"
        value={itemSelect?.name}
        missing="Chọn tài nguyên"
        isWanted={form.isIncomplete}
        onPress={() => (typeBooking ? showResources(typeBooking) : setOpened('type'))}
      />
      <DateField
        label="Ngày"
        isRequired
        value={dataTime.date}
        min={dayjs().format('YYYY-MM-DD')}
        onChange={day => day && form.changeDate(day)}
        renderRow={openPicker => (
          <FormLine icon="calendar" title="Ngày" value={weekdayText(dataTime.date)} onPress={openPicker} />
        )}
      />
      <View style={styles.row}>
        {timeLine('startHour', 'Bắt đầu')}
        {timeLine('endHour', 'Kết thúc')}
      </View>
      <FormLine icon="repeat" title="Lặp lại" value={repeatType(repeat)} onPress={() => setOpened('repeat')} />
      <FormLine
        icon="users"
        title="Khách mời"
        value={guests.length ? `${guests.length} người` : ''}
        missing="Thêm khách mời"
        isLast={guests.length > 0}
        onPress={() => open('AddUser', { guests, onChoose: form.setGuests })}
      />
      {guests.length > 0 && (
        <View style={styles.guests}>
          {guests.map(zeniId => (
            <GuestRow key={zeniId} zeniId={zeniId} />
          ))}
        </View>
      )}
      <FormLine icon="note" title="Ghi chú" isLast>
        <Input
          aria-label="Ghi chú"
          placeholder="Mục đích, đồ cần chuẩn bị…"
          value={note}
          onChangeText={form.setNote}
          multiline
          style={commonStyle.body_16_Regular}
        />
      </FormLine>

      <AskBeforeLeaving when={form.isChanged} />
      <ChoiceSheet
        {...sheet('type')}
        title="Loại tài nguyên"
        items={types.value?.data}
        load={{ ...types, value: types.value?.data }}
        chosen={typeBooking}
        onChoose={showResources}
        onChooseAgain={showResources}
      />
      <ChoiceSheet
        {...sheet('resource')}
        title={type?.name ?? 'Tài nguyên'}
        items={type?.resources ?? undefined}
        emptyText={noResources}
        chosen={itemSelect}
        onChoose={form.setItemSelect}
      />
      <Repeat {...sheet('repeat')} date={dataTime.date} repeat={repeat} onChange={form.setRepeat} />
      {dataEvent && (
        <SeriesChoice
          {...sheet('series')}
          title="Cập nhật lịch đặt"
          day={weekdayText(timeOf(dataEvent).date)}
          isForAll={form.isRuleChanged}
          strayedFrom={form.strayedFrom}
          forAll={[
            repeatType(repeat),
            `${hourText(dataTime.startHour)} - ${hourText(dataTime.endHour)}`,
            itemSelect?.name,
            guests.length ? `${guests.length} khách mời` : 'không có khách mời',
            note.trim() ? `“${shorten(note.trim(), 60)}”` : 'không có ghi chú',
          ].join(', ')}
          onChoose={save}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  /** As wide as the word at the left, so that the title stands in the middle. */
  counterweight: { width: 72 },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  guests: { marginLeft: 56, marginRight: 16, paddingBottom: 8, gap: 4 },
})
