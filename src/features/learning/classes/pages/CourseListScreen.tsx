/*
 * Lists a class's subjects, each with its code and lecturer, and opens the subject page on a
 * press. A missing code or lecturer drops out together with its separator.
 */
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'

export default function CourseListScreen({ route }: ScreenProps<'ClassCourseListScreen'>) {
  // The list must be given, though it may be empty. It travels on whole to the subject page, along
  // with the optional class id.
  const { course_list, class_id } = route.params
  return (
    <Screen title="Môn học của lớp" scrolls isWhite={!course_list.length}>
      {!course_list.length && <StateView title="Danh sách trống" icon="book_open" />}
      {course_list.map(({ id, subjectId, subject, lecturer }) => (
        <Row
          key={id}
          isCard
          left={<Icon name="book_open" size={24} color={colors.blue} />}
          title={subject?.name}
          text={[subject?.code, lecturer?.fullName].filter(Boolean).join(' · ')}
          onPress={() => open('SubjectDetailScreen', { subject_id: subjectId, class_id, course_list })}
        >
          <Icon name="chevron_right" color={colors.labels.tertiary} />
        </Row>
      ))}
    </Screen>
  )
}
