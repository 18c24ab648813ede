import type { Samples } from '../../../navigation/routes'

export const samples: Samples = { Discuss: { params: { type: 'TopicTab' } } }
