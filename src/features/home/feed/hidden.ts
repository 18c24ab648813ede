import { isSameId } from '@/core/isSameId'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { Id } from '@/services/hr/employee'
import type { ForumThread } from '@/services/ic/thread'

/** What the user doesn't want to see in the feed. The device keeps it until they want it back. */
export type Hidden = { posts: Pick<ForumThread, 'id'>[]; people: Id[] }

const own = <Part extends keyof Hidden>(key: string) => ownRecord<Pick<Hidden, Part>>(key, { isForEveryCompany: true })
const records = () => Promise.all([own<'posts'>(keyStore.listFakeNews), own<'people'>(keyStore.listFakeUserId)])

export const loadHidden = async (): Promise<Hidden> => {
  const [{ kept: news }, { kept: users }] = await records()
  return { posts: news?.posts ?? [], people: users?.people ?? [] }
}

export async function saveHidden({ posts, people }: Hidden) {
  const [news, users] = await records()
  await Promise.all([news.keep({ posts }), users.keep({ people })])
}

export const hidePost = ({ posts, people }: Hidden, { id, createdBy }: ForumThread, withAuthor: boolean): Hidden => ({
  posts: [...posts, { id }],
  people: withAuthor && createdBy && !people.some(one => isSameId(one, createdBy)) ? [...people, createdBy] : people,
})

/** The posts to show: each once, none without an author, none that the user has hidden. */
export function convertFilterFakeNews<Post extends ForumThread>(posts: Post[], { posts: hidden, people }: Hidden) {
  const seen = new Set(hidden.map(({ id }) => String(id)))
  return posts.filter(({ id, createdBy }) => {
    if (!createdBy || people.some(one => isSameId(one, createdBy)) || seen.has(String(id))) return false
    seen.add(String(id))
    return true
  })
}
