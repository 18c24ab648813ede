import { useState } from 'react'
import { settingApp } from '@/kit/settingApp'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import type { ForumThread } from '@/services/ic/thread'
import { type Hidden, hidePost } from './hidden'

type PostOptionsProps = {
  /** The one whose options are open. */
  post?: ForumThread
  close: () => void
  hidden: Hidden
  onChange: (hidden: Hidden) => void
}

const color = settingApp.blueSky

/** What a reader can do with a post: not see it any more, nor its author. Everything can come back. */
export function PostOptions({ post, close, hidden, onChange }: PostOptionsProps) {
  const [isAsking, setIsAsking] = useState(false)
  const { posts, people } = hidden
  const what = `${posts.length} bài viết${people.length ? ` và mọi bài của ${people.length} người` : ''}`
  const hide = (withAuthor: boolean) => post && onChange(hidePost(hidden, post, withAuthor))
  return (
    <>
      <OptionSheet
        isOpen={!!post}
        onClose={close}
        options={[
          { title: 'Ẩn bài viết này', color, onPress: () => hide(false) },
          { title: 'Ẩn mọi bài của người này', color, onPress: () => hide(true) },
          posts.length > 0 && { title: 'Hiện lại những gì đã ẩn', color, onPress: () => setIsAsking(true) },
        ]}
        cancelText="Đóng"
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
