/*
 * Hands a loaded course and its lesson to Player, which then draws the whole screen. Until both
 * exist, a plain titled screen passes the load to LoadView, with a message for a course that has
 * no lesson to show.
 */
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import type { ScreenProps } from '@/navigation/routes'
import { Player } from './Player'
import { useCourse } from './useCourse'

export default function LessonScreen({ route: { params = {} } }: ScreenProps<'LessonScreen'>) {
  const { lesson, ...rest } = useCourse(params)
  const course = rest.load.value
  if (course && lesson) return <Player place={{ course, lesson }} params={params} {...rest} />
  return (
    <Screen title={params.my_exam_name ?? params.lesson?.name ?? 'Bài học'}>
      <LoadView load={rest.load}>{() => <StateView icon="book_open" title="Môn học chưa có nội dung" />}</LoadView>
    </Screen>
  )
}
