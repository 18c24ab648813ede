import type { Id } from '@/services/hr/employee'
import type { ForumGroup } from '@/services/ic/group'
import type { ForumThread } from '@/services/ic/thread'

/** A record of which a link knows only the id. */
type Known<Whole> = Partial<Whole> & { id: Id }

/** How an open thread tells its list that it was read, with "edit" that it was changed, with "delete" that it has gone. */
export type ChangeData = (thread: ForumThread, action?: string) => void

// The routes through which the forum's lists, groups and threads open each other.
declare module '@/navigation/routes' {
  interface Routes {
    DetailGroups: { data: Known<ForumGroup>; status?: 'create' }
    DetailDiscuss: { dataItem: Known<ForumThread>; changeData?: ChangeData }
    /** `data`: the group to write in or, with `isUpdate`, the thread to edit. */
    CreateThread: {
      data: Partial<ForumThread & { thread: { id: Id }; group: { id: Id }; poll: unknown }>
      isUpdate?: boolean
      /** An edit has been saved. */
      onSaved?: () => void
    }
  }
}
