/*
 * Puts the list and the input of one thread on a page, both fed by a single useComment so that
 * they act on the same state.
 */
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { BoxComment } from './components/BoxComment'
import { ListComment } from './components/ListComment'
import { useComment } from './useComment'

/** The thread of any item, on a page of its own. */
export default function CommentModal({ route }: ScreenProps<'CommentModal'>) {
  // Without an idComment the page opens with its title alone. With isComment false the input is
  // hidden, except while a comment is being edited.
  const { idComment = '', isComment = true, headerTitle, filter, ...host } = route.params ?? {}
  const { linkUrl: ref_Url = '', moduleName = '', module } = host
  const { listCommentProps, boxCommentProps } = useComment(false, { token: idComment, ref_Url, moduleName, module })
  return (
    <Screen isWhite backIcon="x_close" title={headerTitle || 'Bình luận'}>
      {!!idComment && (
        <ListComment {...listCommentProps} {...host} filter={filter ?? listCommentProps.filter} idCommemt={idComment} />
      )}
      {!!idComment && (isComment || listCommentProps.isEdit) && <BoxComment {...boxCommentProps} />}
    </Screen>
  )
}
