import { useLoad } from '@/core/load/useLoad'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { useReload } from '../common/reload'
import { LecturerLine } from './LecturerLine'
import { RatingsPage } from './RatingsPage'
import { hasFinished } from './ratingRules'

export default function LecturerInfoScreen({ route: { params } }: ScreenProps<'LecturerInfoScreen'>) {
  const { title = 'Giảng viên', data, version: subject, course_list, class_id: classroomId } = params
  const { id: lecturerBySubjectId, lecturerId } = data
  const load = useLoad(() => VelmoraIc.getSubjectRating({ lecturerBySubjectId }), [lecturerBySubjectId])
  const check = useLoad(() => VelmoraIc.checkRating(subject.id, { lecturerId, classroomId }), [lecturerBySubjectId])
  useReload('subjectDetail', check.reload)
  const mayRate = !check.value?.result && hasFinished(check.value?.learningResult)
  const { name } = course_list?.find(one => one.subject?.id === subject.id)?.subject ?? subject
  return (
    <RatingsPage
      title={title}
      kind="lecturer"
      name={data.lecturerName ?? ''}
      about={{ subjectId: subject.id, lecturerBySubjectId }}
      load={load}
      question={
        mayRate && (
          <>
            Bạn có hài lòng về giảng viên này ở môn học <Text preset="App/Body/14 - Semi Bold" text={name} /> không?
          </>
        )
      }
    >
      <LecturerLine teaching={data} />
    </RatingsPage>
  )
}
