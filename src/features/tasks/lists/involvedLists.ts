import { EListType } from '@/services/tasks/taskRules'

/** The four lists of the tasks that involve the user, by route. */
export const involvedLists = {
  TaskAssignToMe: {
    type: EListType.toMe,
    title: 'Giao cho tôi',
    emptyHint: 'Công việc được giao cho bạn sẽ hiện ở đây.',
  },
  TaskAssignByMe: {
    type: EListType.byMe,
    title: 'Giao bởi tôi',
    emptyHint: 'Công việc bạn giao sẽ hiện ở đây.',
  },
  TaskFollowed: {
    type: EListType.followed,
    title: 'Tôi theo dõi',
    emptyHint: 'Công việc đang làm mà bạn theo dõi sẽ hiện ở đây.',
  },
  TaskApproved: {
    type: EListType.approved,
    title: 'Tôi duyệt',
    emptyHint: 'Công việc chờ bạn duyệt sẽ hiện ở đây.',
  },
}

export type InvolvedRoute = keyof typeof involvedLists
