import type { Samples } from '../../../navigation/routes'
import { newBallot } from './form/ballots.ts'

const votes = [{ zeniId: '200000000103', name: 'Lê Thu Hà', userId: 'NV0103', userJobtitleName: 'Cửa hàng trưởng' }]

export const samples: Samples = {
  DetailDiscuss: { params: { dataItem: { id: 700 } } },
  DetailVoteResult: {
    params: { title: 'Ngắt cầu dao', subTitle: '50%・1 người trả lời', votes, hasResult: true, isCorrectResult: true },
  },
  CreateThread: { params: { data: { id: 1101 } } },
  CreateThreadSocial: {},
  ThreadBallot: { params: { ballot: newBallot('quest') } },
}
