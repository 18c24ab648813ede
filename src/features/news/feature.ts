import { feature } from '@/navigation/routes'
import { announcements } from './announcements/feature'
import { comments } from './comments/feature'
import { forum } from './forum/feature'
import { groups } from './groups/feature'
import { threads } from './threads/feature'

/** Company announcements, the magazine and the forum. */
export const news = feature({
  parts: [comments, announcements, forum, threads, groups],
  menu: [
    {
      group: 'ic',
      key: 'announcements',
      title: 'Thông báo công ty',
      icon: 'Icons.announcement',
      route: 'NotificationList',
    },
    { group: 'ic', key: 'magazine', title: 'Tạp chí', icon: 'Icons.book_open', route: 'MagazineWebview', params: {} },
    // The keys are the names of the forum's tabs.
    {
      group: 'forum',
      key: 'TopicTab',
      title: 'Chủ đề',
      icon: 'Icons.message_text_square',
      route: 'Discuss',
      params: { type: 'TopicTab' },
    },
    {
      group: 'forum',
      key: 'GroupTab',
      title: 'Nhóm',
      icon: 'Icons.users',
      route: 'Discuss',
      params: { type: 'GroupTab' },
    },
    {
      group: 'forum',
      key: 'Rating',
      title: 'Xếp hạng',
      icon: 'Icons.trophy',
      route: 'Discuss',
      params: { type: 'Rating' },
    },
  ],
  links: {
    12: ({ path, ids: [id] }) => {
      const isGroup = path.startsWith('group')
      if (!id) return { route: 'Discuss', params: { type: isGroup ? 'GroupTab' : 'TopicTab' } }
      return isGroup
        ? { route: 'DetailGroups', params: { data: { id } } }
        : { route: 'DetailDiscuss', params: { dataItem: { id } } }
    },
    14: ({ path, ids: [id] }) => {
      if (!id) return { route: 'NotificationList' }
      const isManagerView = /^announcements\/(approve|manage)\//.test(path)
      return { route: 'DetailNotification', params: { data: { id }, ...(isManagerView && { isManagerView }) } }
    },
    31: () => ({ route: 'MagazineWebview' }),
  },
})
