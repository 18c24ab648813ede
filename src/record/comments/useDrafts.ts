import { useEffect, useState } from 'react'
import { listeners } from '@/core/listeners'
import type { MediaItem } from '@/kit/media/mediaItem'
import { type Draft, emptyDraft } from './core/mentions'

/** `sent` counts how often somebody has pressed the button that sends. */
export type Unsent = { draft: Draft; image?: MediaItem; sent?: number }

const nothing: Unsent = { draft: emptyDraft }

/** A mention alone may be the one that "Trả lời" has put there. */
export const isBegun = ({ draft, image }: Unsent) =>
  !!(draft.tags.reduce((text, { key }) => text.replace(key, ''), draft.value).trim() || image)

/** What is being written on a page, by thread. It outlasts the input, which may go and come back while it is sent. */
export function useDrafts() {
  const [hasUnsent, setHasUnsent] = useState(false)
  const [drafts] = useState(() => {
    const held = new Map<string, Unsent>()
    const changed = listeners()
    const of = (thread: string) => held.get(thread) ?? nothing
    return {
      /** Whether its page still shows them. */
      isShown: true,
      of,
      onChange: changed.add,
      change(thread: string, part: Partial<Unsent>) {
        held.set(thread, { ...of(thread), ...part })
        changed.tell()
        setHasUnsent([...held.values()].some(isBegun))
      },
    }
  })
  useEffect(() => {
    drafts.isShown = true
    return () => {
      drafts.isShown = false
    }
  }, [])
  return { drafts, hasUnsent }
}

export type Drafts = ReturnType<typeof useDrafts>['drafts']
