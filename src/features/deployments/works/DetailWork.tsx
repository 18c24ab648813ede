/*
 * Shows one work of a programme, with its own result, its child works and, for work given to
 * stores, the count of those that finished. What appears is decided by the rule that loadWork
 * returns beside the record. Decisions made on other screens arrive as the resetDetailDeployment
 * signal, which loads the work again. Opened from a notice about one store's result, it leads
 * straight on to the list of stores.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { Block, FoldingBlock } from '@/record/page/Block'
import { DetailFrame } from '@/record/page/DetailFrame'
import { useListedState } from '@/record/page/useListedState'
import { STORE } from '@/services/tasks/deployments/records'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { Description } from '../shared/Description'
import { hasHistory, ResultHistory } from '../shared/ResultHistory'
import { StageList } from '../shared/StageList'
import { listedStatus } from '../shared/workParams'
import { isReviewerOf, isWholeVisible, loadWork, type OpenWork } from './loadWork'
import { ResultBlock } from './result/ResultBlock'
import { WorkFacts } from './WorkFacts'

export default function DetailWork({ route: { params } }: ScreenProps<'DetailWork_Deploy'>) {
  const colleague = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  // Loads again for another colleague, because the rule is worked out for whoever looks.
  const load = useLoad(() => loadWork(params, colleague), [colleague?.zeniId])
  // Holds the promise of the latest reload for ResultBlock to wait on. A ref is enough, since
  // nothing is drawn from it, and it stays undefined until the first signal.
  const reloading = useRef<Promise<unknown>>(undefined)
  useSignal(actions.task.resetDetailDeployment, () => {
    reloading.current = load.reload()
  })
  // Empty until the first load ends, so both names may be undefined up here. The content below
  // gets them from work, where they are present.
  const { record, rule } = load.value ?? {}
  // Only the parameters with data_props carry a status from a list. Opened in another way, there
  // is nothing to compare with.
  const listed = 'data_props' in params ? params.data_props.status : undefined
  useListedState(listed, record?.status, () => boundActions.task.resetDetailDeployment(true))

  // A notice about the result of one store leads on to it.
  const store = 'isFormNotify' in params ? params.departmentId : undefined
  // The dependency turns from true to false when the first value arrives. Later values leave it
  // false, so a reload does not push the list of stores a second time.
  useEffect(() => {
    if (store && load.value) openStores(load.value, store)
  }, [!load.value])

  const link = `${serviceOrigin('tasks')}/deploy/doing/detail/${rule?.deploymentId}/${record?.id}`
  // Without a token for those who may not see the whole work, and also until the rule has loaded.
  // By the time there is a token, the link above has its real ids.
  const thread = useComments({
    token: rule && isWholeVisible(rule) ? record?.commentTokenByDept : undefined,
    link,
    module: 19,
    moduleName: 'Task',
    replyModuleName: 'DeployNew',
    about: record?.name,
    mentionText: writerName => `${writerName} đã nhắc đến bạn trong 1 bình luận`,
  })

  return (
    <DetailFrame title={rule?.isChildJob ? 'Chi tiết công việc con' : 'Chi tiết công việc'} load={load} thread={thread}>
      {work => {
        const { record, rule } = work
        const isReviewer = isReviewerOf(rule, colleague?.zeniId, roles)
        // The key gives ResultBlock a fresh state when the record is another one. It gets a
        // function and not the promise itself, because a signal may replace the promise after this
        // render. A child work opens this same screen, with listedStatus as the status to compare
        // against.
        return (
          <>
            <WorkFacts {...work} isReviewer={isReviewer} />
            <Description
              title="Mô tả công việc"
              html={record.description}
              emptyText="Không có mô tả"
              files={record.attachmentsFile}
            />
            <ResultBlock key={record.id} {...work} isReviewer={isReviewer} reloaded={() => reloading.current} />
            {rule.assignType === STORE && <StoreResults work={work} />}
            {rule.childs.length > 0 && (
              <Block title="Công việc con">
                <StageList
                  items={rule.childs}
                  programme={rule.programme}
                  viewer={rule.viewer}
                  onOpen={(child, childRule) =>
                    open('DetailWork_Deploy', {
                      data_props: {
                        fromMyWork: true,
                        taskId: childRule.taskId!,
                        status: listedStatus(child, childRule),
                        deploymentId: rule.deploymentId,
                        taskParentId: record.id,
                        creatorId: rule.creatorId,
                        approverId: rule.approverId,
                      },
                    })
                  }
                />
              </Block>
            )}
            {isWholeVisible(rule) && hasHistory(record) && (
              <FoldingBlock startsFolded title="Xem lịch sử cập nhật kết quả">
                <ResultHistory {...record} />
              </FoldingBlock>
            )}
          </>
        )
      }}
    </DetailFrame>
  )
}

/**
 * With department 212 the list also gets isFormNotify and opens that store's result. Without one
 * the spread adds neither field, and the list just shows the stores.
 */
const openStores = ({ record }: OpenWork, departmentId?: string | number) =>
  open('ListDepart_Deploy', {
    data_params: {
      deploymentId: record.deploymentId,
      name: record.name,
      ...(departmentId && { departmentId, isFormNotify: true }),
    },
    itemCode: record.itemCode,
  })

/**
 * Both numbers come from the rule, so 1 of 3 reads "1/3" and changes only when the work is loaded
 * again. The link names no department and thus leads to the whole list.
 */
const StoreResults = ({ work }: { work: OpenWork }) => (
  <Block title="Kết quả triển khai của các cửa hàng">
    <Text
      text={`${work.rule.assignCompleteTotal}/${work.rule.assignsStoreTotal} cửa hàng đã hoàn thành công việc này.`}
    />
    <Pressable onPress={() => openStores(work)} style={styles.link}>
      <Text color={colors.text.accent} style={styles.linkText} text="Xem chi tiết" />
      <Icon name="chevron_right" size={20} color={colors.text.accent} />
    </Pressable>
  </Block>
)

const styles = StyleSheet.create({
  link: { ...commonStyle.rowCenter, alignSelf: 'flex-start', gap: 4 },
  linkText: { fontWeight: '500' },
})
