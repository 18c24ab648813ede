import type { navigation } from '@/navigation/navigate'
import type { EFilterComment } from './core/filter'
import type { Notice } from './core/notices'

/** What every comment of a thread knows of it. */
export type ThreadSetting = {
  tokenID: string
  moduleName: string
  /** Its rows are replies to that comment. */
  parentId?: string
  /** The item's web link. */
  linkUrl: string
  /** Its `content` names the item. Without it nobody is told of reactions and replies. */
  fromNoti?: Notice
  noEditable?: boolean
  filter?: EFilterComment
  /** Brings the thread as it is by now. */
  update?: () => unknown
  /** Takes the links that are pressed on the reply screen. */
  tavroLink?: (link: string, navigator: typeof navigation) => void
}
