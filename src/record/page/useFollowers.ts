import { useEffect, useRef, useState } from 'react'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'

export type Follower = { zeniId: number; fullName: string }
type Texts = { done: string; failed: string }

export const followerTexts = {
  add: { done: 'Thêm người theo dõi thành công', failed: 'Thêm người theo dõi thất bại, vui lòng thử lại' },
  remove: { done: 'Xóa người theo dõi thành công', failed: 'Xóa người theo dõi thất bại, vui lòng thử lại' },
  follow: { done: 'Theo dõi phiếu thành công', failed: 'Theo dõi phiếu thất bại, vui lòng thử lại' },
  leave: { done: 'Bỏ theo dõi phiếu thành công', failed: 'Bỏ theo dõi phiếu thất bại, vui lòng thử lại' },
}

export type FollowerChanges = {
  /** User ids. */
  followers: number[]
  /** Each resolves to whether the service did it. What they throw is a failure too. */
  add: (person: Follower) => Promise<boolean | undefined>
  remove: (person: Follower) => Promise<boolean | undefined>
  /** After each change that went through, also when the sheet has been closed meanwhile. */
  onChanged: (followers: number[]) => void
}

/** Changes for different people may overlap: each is applied to the list as it is when its answer comes. */
export function useFollowers({ followers, add, remove, onChanged }: FollowerChanges) {
  const [ids, setIds] = useState(followers)
  const [waiting, setWaiting] = useState<number[]>([])
  const now = useRef({ ids, waiting: new Set<number>() }).current
  const show = (next: number[]) => {
    now.ids = next
    setIds(next)
  }
  useEffect(() => show(followers), [followers.join()])

  /** Removes somebody who follows, and adds anybody else. */
  async function toggle(person: Follower, ownTexts?: Texts) {
    const id = person.zeniId
    if (now.waiting.has(id)) return
    const follows = now.ids.includes(id)
    const texts = ownTexts ?? (follows ? followerTexts.remove : followerTexts.add)
    setWaiting([...now.waiting.add(id)])
    const failure = await (follows ? remove : add)(person).then(
      isDone => (isDone ? undefined : texts.failed),
      caught => failureText(caught, texts.failed),
    )
    now.waiting.delete(id)
    setWaiting([...now.waiting])
    if (failure) return ToastShow('error', failure)
    ToastShow('success', texts.done)
    const others = now.ids.filter(other => other !== id)
    show(follows ? others : [id, ...others])
    onChanged(now.ids)
  }
  return { ids, waiting, toggle }
}
