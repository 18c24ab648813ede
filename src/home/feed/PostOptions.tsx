/*
 * Two sheets work in turn here: the options for one post, and a question before everything hidden
 * comes back. Both hand a whole new Hidden value to onChange, and post alone decides whether the
 * options are open.
 */
import { useState } from 'react'
import { ConfirmSheet } from '../../kit/ConfirmSheet'
import type { ForumThread } from '../../services/ic/thread'
import { ModalOption } from '../../widgets/ModalOption'
import { type Hidden, hidePost } from './hidden'

type PostOptionsProps = {
  /** The one whose options are open. */
  post?: ForumThread
  close: () => void
  hidden: Hidden
  onChange: (hidden: Hidden) => void
}

/** What a reader can do with a post: not see it any more, nor its author. Everything can come back. */
export function PostOptions({ post, close, hidden, onChange }: PostOptionsProps) {
  const [isAsking, setIsAsking] = useState(false)
  const { posts, people } = hidden
  // Without hidden people the second half is left out: 3 posts and 0 people give "3 bài viết".
  const what = `${posts.length} bài viết${people.length ? ` và mọi bài của ${people.length} người` : ''}`
  // The options close first whatever is chosen; post is still the one from this render. Types 1
  // and 2 hide at once, and type 3 changes nothing until the question is confirmed.
  const handleChooseHidePost = ({ type }: { type: number }) => {
    close()
    if (type === 3) setIsAsking(true)
    else if (post) onChange(hidePost(hidden, post, type === 2))
  }
  return (
    <>
      <ModalOption
        visible={!!post}
        close={close}
        listOptions={[
          { type: 1, title: 'Ẩn bài viết này' },
          { type: 2, title: 'Ẩn mọi bài của người này' },
          ...(posts.length ? [{ type: 3, title: 'Hiện lại những gì đã ẩn' }] : []),
        ]}
        returnActions={handleChooseHidePost}
        cancle
        dataCancle={{ title: 'Đóng' }}
      />
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Hiện lại những gì đã ẩn?"
        text={`${what} sẽ trở lại bảng tin.`}
        confirmText="Hiện lại"
        onConfirm={() => onChange({ posts: [], people: [] })}
      />
    </>
  )
}
