import type { navigation } from '@/navigation/navigate'
import type { NotificationRequest } from '@/services/ic/notification'
import type { EFilterComment } from '../core/filter'

/** What every comment of a thread knows of it. */
export type ThreadSetting = {
  tokenID: string
  moduleName: string
  /** The item's web link. */
  linkUrl: string
  /** Its `content` names the item. Without it nobody is told of reactions and replies. */
  fromNoti?: NotificationRequest
  noEditable?: boolean
  filter?: EFilterComment
  /** Takes the links that are pressed on the reply screen. */
  tavroLink?: (link: string, navigator: typeof navigation) => void
}
