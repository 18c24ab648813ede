import { useEffect } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { DetailFrame } from '@/record/page/DetailFrame'
import { useListedState } from '@/record/page/useListedState'
import { DeployProgramStatus } from '@/services/tasks/deployments/records'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { Description } from '../../shared/Description'
import { Channels } from './Channels'
import { Decision } from './Decision'
import { loadProgramme } from './loadProgramme'
import { ProgrammeHead } from './ProgrammeHead'
import { ProgrammeWorks } from './ProgrammeWorks'

export default function Programme({ route: { params } }: ScreenProps<'Detail_Deploy_New'>) {
  const { dataId, listed, updateRead, from_program_me = false, getDataLists } = params
  const colleague = useAppState(state => state.app.colleague)
  const load = useLoad(() => loadProgramme(dataId, colleague), [dataId, colleague?.zeniId])
  useSignal(actions.task.resetDetailDeployment, load.reload)
  useEffect(() => {
    if (load.value) updateRead?.()
  }, [load.value])

  const programme = load.value?.programme
  const tellScreens = () => {
    boundActions.task.resetDetailDeployment(true)
    getDataLists?.()
  }
  useListedState(listed, programme?.status, tellScreens)
  const isApprover = from_program_me || isSameId(programme?.approver?.zeniId, colleague?.zeniId)
  const isCreator = isSameId(programme?.creator?.zeniId, colleague?.zeniId)
  const canDecide = isApprover && programme?.status === DeployProgramStatus.waiting
  const thread = useComments({
    token: from_program_me ? undefined : programme?.commentToken,
    link: `${serviceOrigin('tasks')}/deploy/doing/detail/${dataId}`,
    module: 19,
    moduleName: 'IC',
    replyModuleName: 'deployment_new',
    about: programme?.name,
    mentionText: writerName => `${writerName} đã nhắc đến bạn trong 1 bình luận`,
    isFolded: canDecide,
  })

  return (
    <DetailFrame
      title="Chi tiết chương trình"
      load={load}
      thread={thread}
      actions={canDecide && <Decision shown={programme} tellScreens={tellScreens} />}
    >
      {shown => {
        const { description, attachments } = shown.programme
        return (
          <>
            <ProgrammeHead programme={shown.programme} />
            <Channels {...shown} />
            <Description title="Nội dung" html={description} emptyText="Không có nội dung" files={attachments} />
            <ProgrammeWorks {...shown} isReader={!isApprover && !isCreator} />
          </>
        )
      }}
    </DetailFrame>
  )
}
