/*
 * Shows one session of a class, reached in two ways. With `data` the session is there at once and
 * the class loads behind it; with ids alone the session is looked up in the loaded class. The way
 * in also decides which facts appear and in what order. The footer button waits for the class,
 * since it depends on the person's role there. The rooms load on their own and serve just to name
 * the place.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { webAddress } from '@/core/text/webAddress'
import { formatDate, formatWeekDay } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { Classroom, ClassroomSchedule, ClassroomSetting } from '@/services/ic/learning/classroom'
import { ETypeRoom } from '@/services/ic/learning/codes'
import { useAppState } from '@/store'
import { checkClassStatus } from '../../common/classRules'
import { StatusChip } from '../../common/StatusChip'
import { classType } from '../../common/statuses'
import { currentSession } from '../detail/rules'
import { isLearner, isStaff } from '../parts/roles'
import { useClass } from '../parts/useClass'

/**
 * A failed room list costs a toast and not the page, which goes on without room names.
 */
const getListsBooking = () =>
  VelmoraIc.getListClassroomSetting().catch(caught => {
    ToastShow('error', 'Có lỗi của hệ thống, bạn thử lại sau nhé!')
    // Thrown again so that `useLoad` sees a failure; otherwise the catch would turn it into a
    // successful load of undefined.
    throw caught
  })

/** The dashboard hands over the session itself; the class names it by its id. */
export default function ScheduleDetailScreen({ route }: { route: { params: Routes['ScheduleDetailScreen'] } }) {
  // The later defaults read `data`, so it has to come first in the pattern. They apply to
  // undefined alone: an id that was passed wins over the one inside `data`.
  const { data, class_id = data?.classroomId ?? '', scheduleId = data?.scheduleId } = route.params
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const load = useClass(class_id)
  const rooms = useLoad(getListsBooking, []).value?.data
  const classroom = load.value
  // A session handed over wins over the class's copy, even after the class has loaded.
  const session = data ?? classroom?.classroomSchedules?.find(one => one.scheduleId === scheduleId)

  // Picks the footer button by role. Staff come first, so someone who is both staff and learner
  // gets the attendance management.
  function action(classroom: Classroom) {
    if (isStaff(classroom)) {
      const params = { class_detail: classroom, scheduleId }
      return <Button text="Quản lý điểm danh" onPress={() => open('ClassAttendedManagementScreen', params)} />
    }
    // Opened by ids, the page offers people other than staff no button.
    if (!data) return undefined
    // Checking in is offered to a learner while this very session is the class's current one;
    // otherwise the button just leads to the class.
    return isLearner(classroom, zeniId) && currentSession(classroom)?.scheduleId === scheduleId ? (
      <Button text="Điểm danh" onPress={() => open('ClassDetailScreen', { class_id, quick_action: 'attendance' })} />
    ) : (
      <Button text="Xem lớp học" hierarchy="secondary-gray" onPress={() => open('ClassDetailScreen', { class_id })} />
    )
  }

  // `LoadView` is given `data` in place of the load's value, so a session handed over counts as
  // content before the class arrives. If the class has come without this session, the page says
  // that it no longer exists.
  return (
    <Screen
      title={session?.ordering ? `Chi tiết tiết ${session.ordering}` : 'Chi tiết tiết học'}
      scrolls
      isWhite
      footer={classroom && session && action(classroom)}
    >
      <LoadView load={{ ...load, value: data ?? classroom }}>
        {() =>
          session ? (
            <Facts session={session} rooms={rooms} classroom={data ? undefined : classroom} />
          ) : (
            <StateView title="Tiết học không còn tồn tại" />
          )
        }
      </LoadView>
    </Screen>
  )
}

/**
 * A session outside the listed rooms carries its own address; for the rest the room is looked up
 * by its id.
 */
function placeOf({ typeRoom, configRoomId, addressName }: ClassroomSchedule, rooms?: ClassroomSetting[]) {
  if (typeRoom !== ETypeRoom.classRoomExists) return addressName
  // A room with a falsy status is passed over, as if it were not in the list.
  const room = rooms?.find(({ id, status }) => status && id === configRoomId)
  // Name 'A' with address 'B' gives 'A, B', and a name alone gives 'A'. While the rooms are
  // loading, or when none matches, the result is an empty string.
  return [room?.name, room?.address].filter(Boolean).join(', ')
}

/** Other people wrote the address, so only web pages open. */
function linkTo(written?: string) {
  const address = webAddress(written)
  // Without a usable address the falsy value goes back and the row stays plain text that cannot be
  // pressed.
  return address && { color: colors.labels.accent, onPress: () => OpenLinkBrowser.openLinkInBrowser(address) }
}

/**
 * The order of the rows when the session came by itself. It names the class, but leaves out status
 * and attendance, which draw on the class.
 */
const alone = ['time', 'class', 'course', 'type', 'location', 'link', 'passwords', 'note'] as const
const inClass = ['time', 'type', 'course', 'status', 'attendance', 'note', 'location', 'link', 'passwords'] as const

type FactsProps = { session: ClassroomSchedule; rooms?: ClassroomSetting[]; classroom?: Classroom }

/**
 * A given `classroom` means that the page was opened from the class, and picks the second order of
 * rows.
 */
function Facts({ session, rooms, classroom }: FactsProps) {
  const { fromDate, toDate, typeStudyForm, linkOnline } = session
  const place = placeOf(session, rooms)
  // An empty place stays empty, so no search for nothing is linked. Encoding keeps signs in the
  // address from splitting the query: 'A & B' becomes 'A%20%26%20B'.
  const map = place && `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(place)}`
  // The day is written once, from the start, and the end adds its hour alone, as in '08:00 -
  // 10:00'. The row uses this text just when `fromDate` is set.
  const time = `${formatWeekDay(fromDate)}, ${formatDate(fromDate, 'DD/MM/YYYY · HH:mm')} - ${formatDate(toDate, 'HH:mm')}`
  const plain = { color: colors.labels.primary, backgroundColor: colors.gray20 }
  // Every row is created here, but those whose key is missing from the chosen order are never
  // mounted. The status row puts the class's status over the session's own before the check.
  const rows = {
    time: <Fact icon="clock" label="Thời gian" text={fromDate && time} />,
    class: <Fact icon="presentation_chart" label="Lớp học" text={session.classroomName} />,
    course: <Fact icon="book_open" label="Môn học" text={session.subject?.name} />,
    type: (
      <Fact icon="tag" label="Hình thức">
        {typeStudyForm?.length ? (
          <View style={styles.chips}>
            {typeStudyForm.map(key => (
              <StatusChip key={key} status={classType[key] ?? { label: key, ...plain }} />
            ))}
          </View>
        ) : undefined}
      </Fact>
    ),
    status: (
      <Fact icon="check_circle" label="Trạng thái">
        <StatusChip status={checkClassStatus({ ...session, status: classroom?.status })} />
      </Fact>
    ),
    location: <Fact icon="marker_pin" label="Vị trí" text={place} {...(linkTo(map) || {})} />,
    attendance: (
      <Fact
        icon="users_check"
        label="Điểm danh"
        text={`${session.totalAttendance ?? 0}/${classroom?.totalStudent ?? 0}`}
      />
    ),
    link: <Fact icon="link_01" label="Link học" text={linkOnline} {...(linkTo(linkOnline) || {})} />,
    passwords: <Fact icon="key" label="Mật khẩu truy cập" text={session.password} />,
    note: <Fact icon="align_left" label="Ghi chú" text={session.note} />,
  }
  return (
    <View style={styles.facts}>
      {(classroom ? inClass : alone).map(key => (
        <Fragment key={key}>{rows[key]}</Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  facts: { paddingHorizontal: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
})
