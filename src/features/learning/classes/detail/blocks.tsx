/*
 * Draws the cards of the class page from the Classroom it is given, without any state of its own.
 * What shows depends on that data: the role narrows the menu, and a set status turns the sessions
 * into cancelled ones. Presses lead to other screens, which receive either the whole class or just
 * its id.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Classroom } from '@/services/ic/learning/classroom'
import { ERoleString } from '@/services/ic/learning/codes'
import { checkClassStatus } from '../../common/classRules'
import { ItemSchedule } from '../../common/ItemSchedule'
import { onFormatDateHour } from '../../common/rules'
import { StatusChip } from '../../common/StatusChip'
import { classGeneralInfoArray, classMoreInfoArray, type MenuRow } from '../../common/tables'
import { LecturerRow } from '../parts/LecturerRow'
import { hasRole } from '../parts/roles'
import { openSubjects } from '../parts/subjects'
import { period, seatsOf, subjectNames } from '../parts/texts'

/**
 * The reason for a rejection appears only when it has text. The double negation matters for an
 * empty string, which would otherwise be left as a bare string inside a View, where React Native
 * wants text to be wrapped in Text.
 */
export const Summary = ({ data }: { data: Classroom }) => (
  <Card>
    <View style={styles.head}>
      <StatusChip status={checkClassStatus(data)} />
      <Text role="heading" aria-level={2} preset="App/Heading/H2" text={data.name} />
      {!!data.rejectionContent && <Text color={colors.labels.negative} text={`Lý do: ${data.rejectionContent}`} />}
    </View>
    <Fact {...classGeneralInfoArray.time} text={period(data.scheduleStartDate, data.scheduleEndDate)} />
    <LecturerRow classroom={data} />
  </Card>
)

export const InfoSubject = ({ data }: { data: Classroom }) => (
  <Card>
    <Fact {...classGeneralInfoArray.course} text={subjectNames(data)} color={colors.labels.accent} />
    <Button
      text="Xem nội dung môn học"
      hierarchy="secondary-gray"
      onPress={() => openSubjects(data)}
      style={styles.button}
    />
  </Card>
)

/** The menu of the class. */
export function Section({ classDetail }: { classDetail: Classroom }) {
  // A visitor keeps only the row with the key 'info'; the filter below drops the others.
  const isVisitor = hasRole(classDetail, ERoleString.visitor)
  // A row without a route does nothing when pressed. The others hand over the whole class, and the
  // 'student' row adds its sessions as schedule; for other keys the spread of false adds no
  // property.
  const go = ({ key, route }: MenuRow) =>
    route &&
    open(route, { class_detail: classDetail, ...(key === 'student' && { schedule: classDetail.classroomSchedules }) })
  // The 'student' row carries the head count in its label, so 12 students give "(12)" and a
  // missing total gives "(0)".
  return (
    <Card>
      {classMoreInfoArray
        .filter(({ key }) => !isVisitor || key === 'info')
        .map(row => (
          <Pressable key={row.key} onPress={() => go(row)} style={styles.line}>
            <Icon name={row.icon} size={22} color={colors.labels.tertiary} />
            <Text
              style={styles.label}
              text={row.key === 'student' ? `${row.label} (${classDetail.totalStudent ?? 0})` : row.label}
            />
            <Icon name="chevron_right" color={colors.labels.tertiary} />
          </Pressable>
        ))}
    </Card>
  )
}

/**
 * Any truthy status counts as cancelled here: the attendance records are then withheld from the
 * items and isCancelled is set on each. A missing list and an empty one both show the line saying
 * there is no schedule. A press passes on ids only, not the session itself.
 */
export function Schedule({ classDetail: { id, status, attendances, classroomSchedules } }: { classDetail: Classroom }) {
  return (
    <View style={styles.sessions}>
      <Text role="heading" aria-level={2} preset="App/Heading/H3" text="Lịch học" />
      {!classroomSchedules?.length && <Text color={colors.labels.secondary} text="Lớp chưa có lịch học." />}
      {classroomSchedules?.map(session => (
        <ItemSchedule
          key={session.scheduleId}
          item={session}
          attendances={status ? undefined : attendances}
          isCancelled={!!status}
          onItemPress={({ scheduleId }) => open('ClassScheduleDetailScreen', { class_id: id, scheduleId })}
        />
      ))}
    </View>
  )
}

/**
 * A dash stands in when there is no deadline to format. The class page shows this card only to
 * permitted people who have a role in the class other than lecturer.
 */
export const Registration = ({ data }: { data: Classroom }) => (
  <Card title="Thông tin đăng ký">
    <View style={styles.line}>
      <Icon name="alarm_clock" size={22} color={colors.red} />
      <Text style={styles.label} text={`Hạn đăng ký: ${onFormatDateHour(data.setting?.endRegisterTime) || '-'}`} />
    </View>
    <View style={styles.line}>
      <Icon name="check_circle" size={22} color={colors.green60} />
      <Text style={styles.label} text={`Đã đăng ký: ${seatsOf(data)}`} />
    </View>
  </Card>
)

/**
 * The line and label styles serve both the menu rows and the registration card, so a change
 * reaches both. The flex of label takes up the free width and thereby pushes the chevron to the
 * right edge.
 */
const styles = StyleSheet.create({
  head: { gap: 8, paddingTop: 8, paddingBottom: 4 },
  button: { marginBottom: 8 },
  line: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
  label: { flex: 1, fontWeight: '500' },
  sessions: { gap: 12, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
})
