import type { Samples } from '@/navigation/routes'
import { serviceOrigin } from '../../core/hosts.ts'
import { freshComment } from '../../services/comment.ts'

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
        ...freshComment(author, at),
      },
    },
  },
}
