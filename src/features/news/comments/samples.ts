/*
 * Holds example parameters for the three routes of this feature.
 */
import type { Samples } from '@/navigation/routes'
import { serviceOrigin } from '../../../core/hosts.ts'
import { samples as older } from '../../../record/comments/samples.ts'

const host = { moduleName: 'IC', linkUrl: `${serviceOrigin('ic')}/showcase/thread`, module: 1 }

/**
 * In the reply sample `host` and `replies` come last, so they replace what the older data holds
 * under those names.
 */
export const samples: Samples = {
  CommentModal: { params: { ...host, idComment: 'showcase' } },
  ReplyCommentV3: {
    params: { data: { ...older.ReplyComment!.params.data, ...host, replies: { totalCount: 13, data: [] } } },
  },
  GalleryThread: {},
}
