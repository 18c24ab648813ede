import { Screen } from '@/kit/page/Screen'
import { VelmoraTask } from '@/services/tasks'
import { ProgrammeList, useProgrammes } from './ProgrammeList'

/** The programmes whose approver the user is, those that wait for them first. */
export default function ProgramMe() {
  const list = useProgrammes(VelmoraTask.getDeploymentsToApprove, [])
  return (
    <Screen title="Chương trình tôi duyệt" isWhite>
      <ProgrammeList
        isToApprove
        list={list}
        params={{ from_program_me: true, getDataLists: list.update }}
        emptyText="Chưa có chương trình nào"
        emptyHint="Chương trình gửi bạn duyệt sẽ hiện ở đây."
      />
    </Screen>
  )
}
