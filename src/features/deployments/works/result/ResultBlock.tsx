/*
 * Shows the result of a work and, to those who may, the means to send, edit, remove or give it
 * back. ResultBlock picks OutsideView, PerformerView or ViewerView from the rule. It holds the
 * single useResult state that the options menu and the form in PerformerView both work on, so an
 * edit begun in either place is the same edit. The record holds the stored attachments while
 * result.files is the draft, and the form compares the two to see whether there is anything to
 * save.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { ProofFiles } from '@/kit/media/ProofFiles'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { ReasonSheet } from '@/record/page/ReasonSheet'
import {
  type DeploymentTask,
  EDeployDetailStoreStatus as EStatus,
  STORE,
  USER,
} from '@/services/tasks/deployments/records'
import { hasResult } from '@/services/tasks/deployments/resultStatus'
import { CompletionSentence, type ResultLogs } from '../../shared/CompletionSentence'
import { Files, SubTitle } from '../../shared/Files'
import { checkTimeStart, formatDateTime } from '../../shared/periods'
import type { ShownWork } from '../loadWork'
import { ConfirmResult } from './ConfirmResult'
import {
  getLogsByStatus,
  isChanged,
  isComplete,
  needsOf,
  performerText,
  renderValueSettingsUnStore,
} from './resultRules'
import { StatusBox } from './StatusBox'
import { type Result, useResult } from './useResult'

type ResultBlockProps = {
  record: DeploymentTask
  rule: ShownWork
  isReviewer: boolean
  /** Ends when the screen shows what a change has led to. */
  reloaded: () => Promise<unknown> | undefined
}

/** The result of the user's store or of a person: for whoever performs the work a form, for others what there is. */
export function ResultBlock({ record, rule, isReviewer, reloaded }: ResultBlockProps) {
  const result = useResult(record, rule, reloaded)
  // One value serves all three sheets, so no two are open at once, and undefined means none is.
  // Choosing removal in the options sets it to 'remove'.
  const [sheet, setSheet] = useState<'options' | 'remove' | 'giveBack'>()
  const logs = getLogsByStatus(record, rule)
  const { needsUpload } = needsOf(record)
  const { isAllow, isAssignToUser, isCurrentUserStore } = rule
  // All three conditions must hold: somebody without a store who is the assigned person, or who
  // has isAllow, doesn't count as outside.
  const isOutside = rule.isNonStoreUser && !isAssignToUser && !isAllow
  const isPerformer = isAssignToUser || isCurrentUserStore
  // A mere mark has nothing to edit, nor has what the child works decide.
  const hasOptions = !isOutside && isAllow && isPerformer && needsUpload && !!record.completedDate && !result.isEditing
  // Only a person's work that asks for files can be given back, and not twice in a row, since a
  // returned one has the status Reject. For a reviewer outside the stores the completion date
  // decides, for others hasResult.
  const canGiveBack =
    isReviewer &&
    rule.assignType === USER &&
    needsUpload &&
    record.status !== EStatus.Reject &&
    (isOutside ? !!record.completedDate : hasResult(record))
  // Each sheet depends on the same condition as the button that leads to it. The reset below runs
  // during render and comes to rest at once, because the next pass has no sheet set and the test
  // fails.
  const isOffered = { options: hasOptions, remove: hasOptions, giveBack: canGiveBack }
  // What a colleague has done meanwhile takes the question away with its button.
  if (sheet && !isOffered[sheet]) setSheet(undefined)
  const shown = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })
  const giveBack = canGiveBack && (
    <Button
      destructive
      hierarchy="secondary-gray"
      size="40"
      text="Từ chối kết quả"
      LeftAccessory={() => <Icon name="x_circle" size={20} color={colors.red} />}
      onPress={() => setSheet('giveBack')}
    />
  )
  const parts = { record, rule, logs }
  // The order of the choice matters: a reviewer who counts as outside gets OutsideView, not the
  // form view. giveBack stands after the choice, so its button can appear under whichever view was
  // picked.
  return (
    <Block
      title="Kết quả"
      right={
        hasOptions && (
          <Icon name="dots_horizontal" size={24} aria-label="Tuỳ chọn kết quả" onPress={() => setSheet('options')} />
        )
      }
    >
      {isOutside ? (
        <OutsideView {...parts} />
      ) : isPerformer || isReviewer ? (
        <PerformerView {...parts} result={result} />
      ) : (
        <ViewerView {...parts} />
      )}
      {giveBack}
      <OptionSheet
        {...shown('options')}
        cancelText="Hủy"
        options={[
          { title: 'Chỉnh sửa', icon: 'edit', onPress: result.beginEdit },
          { title: 'Xóa', icon: 'trash', color: colors.text.negative, onPress: () => setSheet('remove') },
        ]}
      />
      <ConfirmSheet
        {...shown('remove')}
        title="Xóa kết quả này?"
        text="Công việc trở lại trạng thái chưa thực hiện."
        confirmText="Xóa"
        isDestructive
        onConfirm={async () => {
          // The braces drop what remove resolves to, so the sheet receives no value, whereas
          // giveBack below is passed on directly with its result.
          await result.remove()
        }}
      />
      <ReasonSheet
        {...shown('giveBack')}
        title="Từ chối kết quả này?"
        question="Người thực hiện sẽ phải gửi lại kết quả."
        confirmText="Từ chối"
        label="Lý do từ chối"
        placeholder="Nhập lý do từ chối"
        rule={{ maxLength: 500 }}
        onConfirm={result.giveBack}
      />
    </Block>
  )
}

type Parts = { record: DeploymentTask; rule: ShownWork; logs: ResultLogs }

/**
 * A work with empty settings has no first requirement, its text is then '', and no Text is drawn.
 */
const Requirement = ({ text }: { text: string }) => (text ? <Text color={colors.text.secondary} text={text} /> : null)

const StartReminder = ({ start }: { start: string }) =>
  checkTimeStart(start) ? (
    <Text color={colors.text.secondary} text={`Công việc bắt đầu vào ${formatDateTime(start, true, true)}.`} />
  ) : null

const StoreName = ({ name }: { name?: string }) =>
  name ? (
    <Text>
      Cửa hàng: <Text preset="App/Body/14 - Semi Bold" text={name} />
    </Text>
  ) : null

function PerformerView({ record, rule, logs, result }: Parts & { result: Result }) {
  const { isEditing, files } = result
  const needs = needsOf(record)
  const isThere = hasResult(record)
  const isReturned = record.status === EStatus.Reject
  // Without files there is nothing to edit, so a returned mark is simply set again.
  const isOpen = isEditing || !isThere || (isReturned && !needs.needsUpload)
  // Take a returned work that asks for a mere mark, and a user with isAllow: isOpen is true
  // without an edit, and isComplete passes with no files, so the button to mark it done is there
  // and enabled. What child works decide can't be reported by hand.
  const canReport = rule.isAllow && isOpen && !needs.isDoneByChilds
  // A first result counts as changed from one file on, while an edit is measured against the
  // stored attachments. With two stored, the same two in the draft give false, and taking one out
  // gives true. The save button and AskBeforeLeaving both follow this.
  const hasChanged = isEditing ? isChanged(files, record.attachments) : files.length > 0
  // Covers a returned result, or one waiting for approval whose record permits an edit. The button
  // is a child of StatusBox, so it appears only if the status has a box.
  const canEdit =
    rule.isAllow &&
    !isEditing &&
    needs.needsUpload &&
    (isReturned || (record.status === EStatus.WaitingApprove && !!record.isAllowEditResultJob))
  // On a person's work performerText gets true for onlookers, and for the performer once a result
  // stands unreturned; the text then speaks of the performer instead of giving instructions.
  // Stored files are hidden during an edit because ProofFiles works on the draft.
  return (
    <>
      {rule.isAssignUserStore && <StoreName name={rule.userDepartmentName} />}
      <StartReminder start={record.startDate} />
      {isThere && <CompletionSentence logs={logs} />}
      <Requirement
        text={
          rule.assignType === USER || (rule.isAllow && !isThere)
            ? performerText(needs.first, rule.assignType === USER && (!rule.isAssignToUser || (isThere && !isReturned)))
            : renderValueSettingsUnStore(needs.first)
        }
      />
      <Files title="Hình mẫu hướng dẫn" items={record.attachmentsSample} />
      {!isEditing && <Files title={needs.needsPhotos ? 'Kết quả thực tế' : undefined} items={record.attachments} />}
      {canReport && needs.needsUpload && (
        <>
          {needs.needsPhotos && <SubTitle text="Kết quả thực tế" />}
          <ProofFiles withFiles={needs.needsFiles} value={files} onChange={result.setFiles} />
        </>
      )}
      {canReport && !isEditing && (
        <Button text="Đánh dấu hoàn thành" disabled={!isComplete(needs, files)} onPress={result.confirm} />
      )}
      {isEditing && (
        <View style={styles.buttons}>
          <Button text="Hủy" hierarchy="secondary-gray" onPress={result.stop} />
          <Button
            text={record.status === EStatus.WaitingApprove ? 'Đánh dấu hoàn tất' : 'Cập nhật kết quả'}
            disabled={!hasChanged || !isComplete(needs, files)}
            isLoading={result.isChecking}
            onPress={result.confirmEdit}
            style={styles.wide}
          />
        </View>
      )}
      <StatusBox record={record} logs={logs}>
        {canEdit && (
          <Button text="Chỉnh sửa kết quả" size="40" isLoading={result.isChecking} onPress={result.beginEdit} />
        )}
      </StatusBox>
      <AskBeforeLeaving when={hasChanged} />
      <ConfirmResult isOpen={result.isConfirming} onClose={result.closeConfirm} onConfirm={result.post} />
    </>
  )
}

function ViewerView({ record, rule, logs }: Parts) {
  const { first, needsPhotos } = needsOf(record)
  const isDone = !!record.completedDate
  // Whoever stands outside sees the result of another store.
  const otherStore = rule.isUserUnContainerStore
    ? rule.viewer.stores.find(({ department_Id }) => isSameId(department_Id, record.departmentId))
    : undefined
  const ownTitle = needsPhotos ? undefined : 'Kết quả thực tế'
  // Before the start the store's name is held back, and after completion the sentence replaces
  // both reminder and requirement. The files are headed with another store's name only if the user
  // stands outside and record.departmentId is found among viewer.stores.
  return (
    <>
      {rule.assignType !== USER && !checkTimeStart(record.startDate) && <StoreName name={rule.userDepartmentName} />}
      {rule.isUserUnContainerStore && (
        <Text text="Cửa hàng của bạn không nằm trong danh sách cửa hàng thực hiện công việc này." />
      )}
      {isDone ? (
        <CompletionSentence logs={logs} />
      ) : (
        <>
          <StartReminder start={record.startDate} />
          <Requirement text={renderValueSettingsUnStore(first)} />
        </>
      )}
      <Files title="Hình mẫu hướng dẫn" items={record.attachmentsSample} />
      <Files
        title={otherStore ? `Kết quả thực tế của ${otherStore.department_Name}` : ownTitle}
        items={record.attachments}
      />
      {!isDone && needsPhotos && (
        <>
          <SubTitle text="Kết quả thực tế" />
          <Text text="Công việc chưa được đánh dấu hoàn thành." />
        </>
      )}
    </>
  )
}

/** For those who work in no store. */
function OutsideView({ record, rule, logs }: Parts) {
  const { first } = needsOf(record)
  // The sentence hangs on hasResult and the requirement on the completion date, two separate
  // tests. For a person's work, passing true makes performerText say "yêu cầu người thực hiện"
  // where the store's text has "yêu cầu cửa hàng".
  return (
    <>
      {hasResult(record) && (
        <>
          {rule.assignType === STORE && <StoreName name={rule.userDepartmentName} />}
          <CompletionSentence logs={logs} />
        </>
      )}
      {!record.completedDate && (
        <Requirement text={rule.assignType === USER ? performerText(first, true) : renderValueSettingsUnStore(first)} />
      )}
      <Files title="Hình mẫu hướng dẫn" items={record.attachmentsSample} />
      <Files title={record.isRequireFileSample ? 'Kết quả thực tế' : undefined} items={record.attachments} />
    </>
  )
}

/**
 * With flex 1 the save button takes the width that the cancel button leaves.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
})
