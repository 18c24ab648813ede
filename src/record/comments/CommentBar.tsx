import { useState } from 'react'
import { BoxComment } from './BoxComment'
import type { Thread } from './useComments'

/** The input of a thread, as the `footer` of its screen. What is typed outlasts folding it away. */
export function CommentBar({ thread: { setting, drafts, fold, pushComment } }: { thread: Thread }) {
  const [isFocus, setIsFocus] = useState(!!fold)
  return (
    <BoxComment
      key={setting.tokenID}
      thread={setting.tokenID}
      pushComment={pushComment}
      isFocus={isFocus}
      resetIsFocus={() => setIsFocus(false)}
      drafts={drafts}
      // It stands where the screen has its own buttons.
      onSent={() => fold?.setIsOpen(false)}
    />
  )
}
