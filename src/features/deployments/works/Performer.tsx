/*
 * Names who performs a deployment work, unfolds the people of a store's work and lets somebody
 * else take over. usePerformer turns the record and its rule into one line of text, and Performer
 * decides from the same two whether that line unfolds and whether the edit icon is there. The icon
 * opens UserModal, which searches staff, requests the record afresh before it posts the new
 * person, and calls the reset of the details after a save as well as after a refusal or a lost
 * reply.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { showAlert } from '@/core/messages/alert'
import { SerializeParam } from '@/core/text/query'
import { Pressable } from '@/kit/buttons/Pressable'
import { choosable } from '@/kit/fields/ChoiceRow'
import { Icon } from '@/kit/icons/Icon'
import { PersonRow } from '@/kit/people/PersonRow'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import { useColleague } from '@/services/hr/useColleague'
import { VelmoraTask } from '@/services/tasks'
import { type DeploymentTask, STORE, USER } from '@/services/tasks/deployments/records'
import { boundActions } from '@/store'
import type { ShownWork } from './loadWork'

/** "Trần Văn Bình...(+2)", or the number of stores for whoever stands outside them. */
function usePerformer({ assignTos }: Pick<DeploymentTask, 'assignTos'>, rule: ShownWork) {
  const [first, ...others] = assignTos ?? []
  // A lookup is needed only for a first person without a userName; otherwise the hook gets
  // undefined. It stands above the early returns because React needs the same hooks in the same
  // order on each render.
  const person = useColleague(first?.userName ? undefined : first?.userId)
  if (rule.isUserUnContainerStore) return `${rule.assignsStoreTotal} cửa hàng`
  if (!first) return 'Không có người thực hiện'
  const name = first.userName || person?.fullName || '--'
  // A person's work shows just the first name even if more are listed. For a store's work with
  // four people, others holds 3 and the name is followed by "...(+3)"; with one person nothing is
  // added.
  return rule.assignType === USER || !others.length ? name : `${name}...(+${others.length})`
}

type PerformerProps = { record: DeploymentTask; rule: ShownWork; isReviewer: boolean }

/** Who does the work. Those of a store unfold, and as long as nothing is reported somebody else can take over. */
export function Performer({ record, rule, isReviewer }: PerformerProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [isChoosing, setIsChoosing] = useState(false)
  const people = record.assignTos ?? []
  const hasList = rule.assignType === STORE && !rule.isUserUnContainerStore && people.length > 0
  // A completion date rules out a change even for a reviewer, and so does isUserUnContainerStore.
  // Otherwise isAllow or isReviewer alone is enough. The same flag guards both the icon and
  // UserModal, so the sheet goes when the change is no longer possible.
  const canChange = !record.completedDate && !rule.isUserUnContainerStore && (rule.isAllow || isReviewer)
  const performer = usePerformer(record, rule)
  const name = <Text color={colors.text.accent} style={styles.name} text={performer} />
  return (
    <>
      <View style={styles.line}>
        {hasList ? (
          <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.opener}>
            {name}
            <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={16} color={colors.text.accent} />
          </Pressable>
        ) : (
          name
        )}
        {canChange && (
          <Icon
            name="edit"
            size={20}
            color={colors.blue}
            aria-label="Đổi người thực hiện"
            onPress={() => setIsChoosing(true)}
          />
        )}
      </View>
      {isOpen && (
        <View style={styles.people}>
          {people.map(({ userId, userName }, index) => (
            <PersonRow key={userId} zeniId={userId} name={userName} isLast={index === people.length - 1} />
          ))}
        </View>
      )}
      {canChange && (
        <UserModal {...{ record, rule, isReviewer }} isShow={isChoosing} onClose={() => setIsChoosing(false)} />
      )}
    </>
  )
}

const working = 1

type UserModalProps = PerformerProps & { isShow: boolean; onClose: () => void }

const tellScreens = () => boundActions.task.resetDetailDeployment(true)

/** Choosing who takes over: for a store's work somebody of the store. */
function UserModal({ record, rule, isReviewer, isShow, onClose }: UserModalProps) {
  const [query, setQuery] = useState('')
  const departmentId = rule.assignType === USER ? undefined : rule.currentDepartmentId
  // The modal is mounted as long as a change is possible, so while hidden it answers with an empty
  // page and sends no request. isShow is a dependency because it alters what the loader returns,
  // just as the query and the department do.
  const people = usePagedList(
    async page =>
      isShow
        ? VelmoraHr.getListEmp(SerializeParam({ query, page, statusActive: working, departmentId }))
        : { data: { data: [], totalCount: 0 } },
    [isShow, query, departmentId],
  )
  const change = useAction(
    async (zeniId: number) => {
      const id = record.id!
      // The details are requested again and awaited before the post, so a rejection here keeps the
      // change from being sent. The selector takes just the completion date and the performers'
      // ids and leaves names and other fields out of account.
      await stillAs(record, VelmoraTask.get_detail_stage(id), ({ completedDate, assignTos }) => [
        completedDate,
        (assignTos ?? []).map(({ userId }) => userId),
      ])
      return VelmoraTask.post_deployment_employee({ id, userIds: String(zeniId) })
    },
    {
      success: 'Đã thay đổi người thực hiện thành công',
      failure: 'Đã thay đổi người thực hiện thất bại',
      onRefusedOrLost: tellScreens,
      onSaved: tellScreens,
    },
  )
  // Empty parts are filtered out before joining, so a person with a job title but no department
  // gets the title alone, without a dash.
  const items = choosable(
    people.rows.map(({ zeniId, fullName, jobtitleName, departmentName }) => ({
      id: zeniId,
      name: fullName,
      place: [jobtitleName, departmentName].filter(Boolean).join(' - '),
    })),
  )
  const handOver = ({ id, name }: (typeof items)[number]) => {
    // Whoever answers for the work can always give it to somebody else.
    if (isReviewer) return void change(id)
    showAlert(`Giao công việc này cho ${name}? Bạn sẽ không tự nhận lại được.`, [
      { text: 'Hủy' },
      { text: 'Đồng ý', onPress: () => change(id) },
    ])
  }
  // The sheet gets the mapped items in place of the paged list's own rows. They are derived from
  // people.rows on each render, which is why setRows does nothing.
  return (
    <ChoiceSheet
      isOpen={isShow}
      onClose={onClose}
      title="Đổi người thực hiện"
      items={items}
      load={{ ...people, rows: items, setRows: () => {} }}
      onSearch={setQuery}
      searchPlaceholder="Tìm tên nhân viên"
      emptyText="Không tìm thấy nhân viên"
      renderItem={({ name, place }) => (
        <View>
          <Text preset="App/Body/16 - Regular" text={name} />
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={place} />
        </View>
      )}
      confirmText="Giao việc"
      onChoose={handOver}
    />
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, flexShrink: 1, gap: 12 },
  opener: { ...commonStyle.rowCenter, flexShrink: 1, gap: 4 },
  name: { flexShrink: 1, fontWeight: '500' },
  people: { width: '100%' },
})
