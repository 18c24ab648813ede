import { useLoad } from '@/core/load/useLoad'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { RatingsPage } from './RatingsPage'

export default function RatingScreen({ route: { params } }: ScreenProps<'SubjectRating'>) {
  const { subject_id: subjectId, subject_name: name = '', hasNoTurn } = params
  const load = useLoad(() => VelmoraIc.getSubjectRating({ subjectId }), [subjectId])
  return (
    <RatingsPage
      title="Đánh giá môn học"
      kind="subject"
      name={name}
      about={{ subjectId }}
      load={load}
      question={!hasNoTurn && 'Bạn có hài lòng về môn học này không?'}
    >
      <Text preset="App/Heading/H2" style={{ marginHorizontal: 16, marginTop: 12 }} text={name} />
    </RatingsPage>
  )
}
