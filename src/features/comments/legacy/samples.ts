/*
 * Supplies sample parameters for opening two comment screens. The gallery needs none; the reply
 * screen gets a whole comment with empty reaction lists and zero counts.
 */
import { serviceOrigin } from '../../../core/hosts.ts'
import type { Samples } from '../../../navigation/routes'

/**
 * Fifteen hours before this module loads, so the sample's age stays the same whenever it is
 * started.
 */
const at = new Date(Date.now() - 15 * 3_600_000).toISOString()
const author = { id: 200000000103, name: 'Lê Thu Hà', avartar: '' }

export const samples: Samples = {
  GalleryComments: {},
  ReplyComment: {
    params: {
      data: {
        tokenID: 'showcase',
        moduleName: 'task',
        linkUrl: `${serviceOrigin('tasks')}/showcase/comments`,
        id: 'showcase-19',
        content: '<p>Mỗi cửa hàng báo giúp chị tình hình chuẩn bị nhé.</p>',
        attachments: [],
        action_users: [],
        action_count: 0,
        like_users: [],
        like_count: 0,
        dislike_users: [],
        dislike_count: 0,
        praise_users: [],
        praise_count: 0,
        created_At: at,
        created_By: author,
        updated_At: at,
        updated_By: author,
        isDelete: false,
      },
    },
  },
}
