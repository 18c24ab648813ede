/*
 * Shows one date of a booking from the route's params and keeps it current through the
 * `updateEvent` signal. The outer component holds the event and draws an empty page while there is
 * none, so the inner one can rely on having it. The trash button opens one of two sheets: a
 * repeated booking asks whether one date or all of them go, any other just asks for confirmation.
 * Both end in the same action, which compares the booking with a fresh read before it cancels.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { sayFailure } from '@/core/load/sayFailure'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { formatDate, readUtc } from '@/core/time/formatTime'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { BookingEvent } from '@/services/ic/booking'
import { isRepeated } from '@/services/ic/bookingRepeat'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { hourText, timeOf } from './bookingTime'
import { GuestRow } from './GuestRow'
import { readAgain } from './readAgain'
import { repeatType, weekdayText } from './repeatTexts'
import { SeriesChoice } from './SeriesChoice'

/** One date of a booking. Whoever made it can change and cancel it. */
export default function DetailEvent({ route: { params } }: ScreenProps<'DetailEvent'>) {
  // The params only give the first value; later changes come through the signal below.
  const [event, setEvent] = useState(params.dataEvent)
  // The match is by `bookingId` alone, so a change that moves the booking to another day still
  // replaces what is shown.
  useSignal(actions.ic.updateEvent, changed => changed.bookingId === event?.bookingId && setEvent(changed))
  return event ? <Detail event={event} /> : <Screen title={title} backIcon="x_close" isWhite />
}

/**
 * The component above reads this only when it renders, by which time the module has been
 * evaluated.
 */
const title = 'Chi tiết lịch'

/**
 * Everything shown is derived from `event` on each render, so a changed event needs no further
 * state; only the open sheet is kept here.
 */
function Detail({ event }: { event: BookingEvent }) {
  const { bookingId, resourceId, resourceName, startTime, createdBy, repeat, note } = event
  const guests = event.listGuests ?? []
  const dataTime = timeOf(event)
  const [isDeleting, setIsDeleting] = useState(false)
  // `true` cancels just the date of `startTime`, `false` the whole series. A booking that isn't
  // repeated goes with `true`, as it has no other dates.
  const deleteEvent = useAction(
    async (onlySelectingDate: boolean) => {
      // Has to come before the cancellation: time, note and guests are compared with a fresh read,
      // and a rejection here keeps `cancelBooking` from being sent.
      await stillAs(event, readAgain(event), one => [timeOf(one), one.note, one.listGuests])
      return VelmoraIc.cancelBooking({
        id: bookingId,
        onlySelectingDate,
        selectingDate: formatDate(startTime, 'DD/MM/YYYY'),
      })
    },
    {
      success: 'Lịch đặt đã bị xóa',
      onFailed(caught) {
        sayFailure('Lỗi')(caught)
        // Somebody else may have cancelled it, or only the answer got lost.
        boundActions.ic.reloadCalenda(true)
      },
      onSaved: () => boundActions.ic.reloadCalenda(true),
      onDone: finish,
    },
  )
  // Shared by both sheets: only one of them is rendered, so one flag is enough.
  const deletion = { isOpen: isDeleting, onClose: () => setIsDeleting(false) }
  // Has no year, as in "Thứ 4, 12/03". The time row appends it to give "Thứ 4, 12/03/2031", while
  // the series sheet takes the text as it is.
  const day = weekdayText(dataTime.date)
  return (
    <Screen
      title={title}
      backIcon="x_close"
      isWhite
      scrolls
      right={
        event.canEditAndCancel && (
          <>
            <BarButton
              icon="trash"
              aria-label="Xóa lịch đặt"
              disabled={deleteEvent.isBusy}
              onPress={() => setIsDeleting(true)}
            />
            <BarButton
              icon="edit"
              aria-label="Sửa lịch đặt"
              disabled={deleteEvent.isBusy}
              onPress={() =>
                open('CreateNewEvent', {
                  dataTime,
                  itemSelect: { id: resourceId, name: resourceName },
                  dataEvent: event,
                })
              }
            />
          </>
        )
      }
    >
      <View style={styles.facts}>
        <Fact icon="cube_01" label="Tài nguyên" text={resourceName} />
        <Fact
          icon="clock"
          label={startTime ? `${day}/${readUtc(startTime).year()}` : 'Thời gian'}
          text={`${hourText(dataTime.startHour)} - ${hourText(dataTime.endHour)}`}
        />
        <Fact icon="repeat" label="Lặp lại" text={repeat && repeatType(repeat)} missing="Không lặp lại" />
        <Fact icon="user" label="Người đặt">
          {!!createdBy && <GuestRow zeniId={createdBy} />}
        </Fact>
        <Fact icon="users" label="Khách mời" missing="Chưa mời ai">
          {guests.length > 0 && (
            <View style={styles.guests}>
              {guests.map(zeniId => (
                <GuestRow key={zeniId} zeniId={zeniId} />
              ))}
            </View>
          )}
        </Fact>
        <Fact icon="note" label="Ghi chú" text={note} missing="Không có ghi chú" />
      </View>
      {isRepeated(repeat) ? (
        <SeriesChoice {...deletion} title="Xóa lịch đặt" day={day} isDestructive onChoose={deleteEvent} />
      ) : (
        <ConfirmSheet
          {...deletion}
          title="Xóa lịch đặt này?"
          text={`${resourceName} sẽ trống để người khác đặt.`}
          confirmText="Xóa"
          isDestructive
          onConfirm={() => deleteEvent(true)}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ facts: { paddingHorizontal: 16 }, guests: { gap: 4 } })
