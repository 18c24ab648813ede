import { isSameId } from '@/core/isSameId'
import { keyStore, Storage } from '@/core/storage'
import type { Id } from '@/services/hr/employee'
import type { ForumThread } from '@/services/ic/thread'

/** What the user doesn't want to see in the feed. The device keeps it until they want it back. */
export type Hidden = { posts: Pick<ForumThread, 'id'>[]; people: Id[] }

const listOf = async <Row>(key: string) => {
  const list = await Storage.load<Row[]>(key)
  return Array.isArray(list) ? list : []
}

export const loadHidden = async (): Promise<Hidden> => {
  const [posts, people] = await Promise.all([
    listOf<Hidden['posts'][number]>(keyStore.listFakeNews),
    listOf<Id>(keyStore.listFakeUserId),
  ])
  return { posts, people }
}

export function saveHidden({ posts, people }: Hidden) {
  Storage.save(keyStore.listFakeNews, posts)
  Storage.save(keyStore.listFakeUserId, people)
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
