import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  DetailWork_Deploy: {
    as: 'Bình',
    params: { data_props: { taskId: 50103211, itemCode: '501-3', deploymentId: 501 } },
  },
}
