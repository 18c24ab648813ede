/*
 * Shows the comment thread of one class. A class that comes with a name is used as it is; one
 * without is fetched by its id, and the thread gets its token once that load has a value.
 */
import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { VelmoraIc } from '@/services/ic'
import { DiscussionPage } from '../../common/DiscussionPage'

export default function DiscussionScreen({ route }: ScreenProps<'ClassDiscussionScreen'>) {
  const given = route.params.class_detail
  // A notice knows only the id.
  const load = useLoad(async () => (given.name ? { data: given } : VelmoraIc.getClassDetail(given.id)), [given.id])
  // Until the load ends the route's object stands in, so the id is there from the first render and
  // the name may be empty.
  const { id, name = '', lecturerId, lecturer } = load.value ?? given
  const thread = useComments({
    // Before the class has come, its lecturer couldn't be told.
    token: load.value && `lnd-class-${id}`,
    link: `${serviceOrigin('ic')}/lnd/class/${id}?tab=discussion`,
    module: 24,
    moduleName: 'lnd',
    about: `lớp ${name}`,
    tell: { to: [Number(lecturerId ?? lecturer?.zeniId)], text: `đã bình luận trong lớp ${name}` },
  })
  return (
    <DiscussionPage
      title="Thảo luận"
      load={load}
      name={name}
      invitation="Trao đổi với giảng viên và các học viên của lớp tại đây."
      thread={thread}
    />
  )
}
