/*
 * Shows a class's general facts from the object in the route, without loading anything. Labels and
 * icons come from a shared table, while texts are derived from the class by helpers. Subjects and
 * attachments lead on to their own pages, which receive what they need from the same object. The
 * one piece of state is whether the description is unfolded.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { checkClassStatus } from '../../common/classRules'
import { Fold } from '../../common/Fold'
import { onFormatDateHour } from '../../common/rules'
import { StatusChip } from '../../common/StatusChip'
import { classGeneralInfoArray as rows } from '../../common/tables'
import { LecturerRow } from '../parts/LecturerRow'
import { openSubjects } from '../parts/subjects'
import { period, seatsOf, subjectNames } from '../parts/texts'

const grey = colors.labels.tertiary

export default function GeneralInfoScreen({ route }: ScreenProps<'ClassGeneralInfoScreen'>) {
  // This is the class as it was when the page was opened; later changes on the server do not show
  // here.
  const classroom = route.params.class_detail
  const { id, name, rejectionContent, description, attachments, setting } = classroom
  // The arrow, the accessibility state and the fold all read this one flag, so they cannot
  // disagree. The description starts open.
  const [isUnfolded, setIsUnfolded] = useState(true)
  // An empty description keeps its row and shows '-', whereas attachments, seats and the
  // registration deadline vanish when empty, as does a maxStudent of 0. The double negation
  // matters there: a bare 0 from a length or a count would be rendered as text outside a Text,
  // which React Native refuses.
  return (
    <Screen title="Thông tin chung" scrolls isWhite>
      <View style={styles.page}>
        <Fact {...rows.class} text={name} />
        <Fact {...rows.status}>
          <StatusChip status={checkClassStatus(classroom)} />
          {!!rejectionContent && <Text text={`Lý do: ${rejectionContent}`} />}
        </Fact>
        <LecturerRow classroom={classroom} />
        <Fact
          {...rows.course}
          text={subjectNames(classroom)}
          color={colors.labels.accent}
          onPress={() => openSubjects(classroom, { class_id: id })}
        />
        <Fact {...rows.time} text={period(classroom.scheduleStartDate, classroom.scheduleEndDate)} />
        <Pressable aria-expanded={isUnfolded} onPress={() => setIsUnfolded(!isUnfolded)} style={styles.line}>
          <Icon name={rows.description.icon} size={20} color={grey} />
          <Text style={styles.label} text={rows.description.label} />
          <Icon name={isUnfolded ? 'chevron_up' : 'chevron_down'} color={grey} />
        </Pressable>
        <Fold isOpen={isUnfolded}>
          <View style={styles.description}>{description ? <SafeHtml html={description} /> : <Text text="-" />}</View>
        </Fold>
        {!!attachments?.length && (
          <Pressable onPress={() => open('ClassAttachmentScreen', { data: attachments })} style={styles.line}>
            <Icon name="file_attachment" size={20} color={grey} />
            <Text style={styles.label} text={`File đính kèm (${attachments.length})`} />
            <Icon name="chevron_right" color={grey} />
          </Pressable>
        )}
        {!!setting?.maxStudent && <Fact {...rows.count} text={seatsOf(classroom)} />}
        {!!setting?.endRegisterTime && <Fact {...rows.expired} text={onFormatDateHour(setting.endRegisterTime)} />}
      </View>
    </Screen>
  )
}

/**
 * The description lines up with the label above it: 2 of padding, 20 of icon and 14 of gap make
 * its 36. Change one of these and the other has to follow.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  line: { ...commonStyle.rowCenter, gap: 14, minHeight: 48, paddingLeft: 2 },
  label: { flex: 1, fontWeight: '500' },
  description: { paddingLeft: 36 },
})
