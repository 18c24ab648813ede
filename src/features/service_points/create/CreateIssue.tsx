import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { PickField } from '@/kit/fields/PickField'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { finish, open } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { LongText } from '@/record/page/AnswerFields'
import { uploadOrFail } from '@/services/files/upload'
import { VelmoraTask } from '@/services/tasks'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, isCriterion } from '@/services/tasks/servicePoints/criterionRules'
import { loadGrading } from '@/services/tasks/servicePoints/loading'
import { boundActions, useAppState } from '@/store'
import { DeadlineField } from '../evidence/DeadlineField'
import { NothingToHandle } from '../evidence/Notices'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import { EvidenceField } from '../shared/EvidenceField'
import { IssueClassField } from '../shared/IssueClassField'
import { RadioRows } from '../shared/RadioRows'
import { ViolatorField } from '../shared/ViolatorField'
import {
  asksViolator,
  canCreate,
  changeIssue,
  emptyIssue,
  type IssueDraft,
  isDeadlinePast,
  issueOf,
  needsContent,
} from './newIssue'

/** Reports a failed check that no scoring has found. */
export default function CreateIssue({ route: { params } }: ScreenProps<'CreateIssue'>) {
  const navigation = useNavigation<NavigationProp<Pick<Routes, 'CreateIssue'>, 'CreateIssue'>>()
  const employee = params?.employee
  const me = useAppState(({ app }) => app.colleague)
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  const myTemplates = `?status=1&&allowCreatorId=${me?.zeniId}&jobtitleId=${me?.mainPosition?.jobtitleId ?? ''}`
  const templates = useLoad(() => VelmoraTask.getTemplateBy(myTemplates), [myTemplates])
  /** Whoever comes from the issues of employees most likely has another of these. */
  const [typeAtFirst] = useApplyTo()
  const empty = { ...emptyIssue, ...(typeAtFirst && { typeApplyTo: typeAtFirst }) }
  const [entered, setEntered] = useState<IssueDraft>()
  const change = (part: Partial<IssueDraft>) => setEntered(now => changeIssue(now ?? empty, part))
  const draft = entered ?? empty
  const { typeApplyTo, template, store, criterion, files } = draft
  const isOfStore = typeApplyTo === ETypeApplyTo.Department

  const tellLists = () => boundActions.task.setRmReloadTab(true)
  const create = useAction(
    async () => {
      const issue = issueOf(draft, await uploadOrFail(files))
      return isOfStore
        ? VelmoraTask.putListIssue(store?.id ?? 0, [issue])
        : VelmoraTask.putListIssue(0, [issue], employee?.zeniId)
    },
    {
      success: 'Tạo phiếu không đạt thành công.',
      failure: 'Có lỗi xảy ra.',
      onLost: tellLists,
      onSaved: tellLists,
      onDone: finish,
    },
  )

  const send = () => {
    if (isDeadlinePast(draft)) return ToastShow('error', 'Thời gian xử lý đã chọn đã qua. Vui lòng chọn lại.')
    create()
  }

  const loadStores = async () => {
    const { data } = await loadGrading('checkLists', me, role)
    return data.scope.stores.map(({ department_Id = 0, department_Name = '--' }) => ({
      id: department_Id,
      name: department_Name,
    }))
  }
  const loadCriteria = async () => {
    const items = template ? dataOf(await VelmoraTask.getTemplateItems(template.id)) : []
    return items.filter(isCriterion).map(item => ({ id: item.code, name: item.name || '--', item }))
  }
  return (
    <View style={styles.page}>
      <Screen
        title="Tạo phiếu không đạt"
        backIcon="x_close"
        scrolls
        tools={<ApplyToSwitch isForAll value={typeApplyTo} onChange={type => change({ typeApplyTo: type })} />}
        isWhite={!templates.value}
        footer={
          templates.value && (
            <Button text="Tạo phiếu" disabled={create.isBusy || !canCreate(draft, employee)} onPress={send} />
          )
        }
      >
        <LoadView load={templates}>
          {all => (
            <View style={styles.fields}>
              {isOfStore && (
                <ChoiceField
                  label="Cửa hàng"
                  placeholder="Chọn cửa hàng"
                  isRequired
                  load={loadStores}
                  chosen={store}
                  onChoose={chosen => change({ store: chosen })}
                />
              )}
              <RadioRows
                label="Mẫu chấm điểm"
                isRequired
                items={all.filter(one => one.typeApplyTo === typeApplyTo)}
                emptyText="Bạn chưa được giao mẫu chấm điểm nào."
                chosen={template?.id}
                onChoose={chosen => {
                  change({ template: chosen })
                  // Each template has its own employees.
                  if (chosen.id !== template?.id) navigation.setParams({ employee: undefined })
                }}
              />
              {!isOfStore && (
                <PickField
                  label="Chấm điểm cho nhân viên"
                  placeholder="Chọn"
                  isRequired
                  disabled={!template}
                  text={employee?.fullName}
                  onPress={() => open('SelectPersonByTemplate', { routerName: 'CreateIssue', template })}
                />
              )}
              <ChoiceField
                key={template?.id}
                label="Tiếu chí không đạt"
                placeholder="Chọn tiêu chí"
                isRequired
                disabled={!template}
                load={loadCriteria}
                chosen={criterion && { id: criterion.code, name: criterion.name || '--', item: criterion }}
                onChoose={({ item }) => change({ criterion: item })}
              />
              {!!criterion?.issues?.length && (
                <IssueClassField
                  issues={criterion.issues}
                  value={draft.errorClassifications}
                  onChange={errorClassifications => change({ errorClassifications })}
                />
              )}
              <EvidenceField of="không đạt" isRequired value={files} onChange={chosen => change({ files: chosen })} />
              <LongText
                label="Nội dung (Tối đa 2000 ký tự)"
                aria-label="Nội dung"
                placeholder="Nhập nội dung"
                isRequired={needsContent(draft)}
                maxLength={2000}
                value={draft.content}
                onChangeText={content => change({ content })}
                style={styles.content}
              />
              {criterion && criterionFlags(criterion).isWithoutHandling ? (
                <NothingToHandle />
              ) : (
                <DeadlineField
                  label="Chọn thời gian xử lý"
                  value={draft.deadline}
                  onChange={deadline => change({ deadline })}
                />
              )}
              {asksViolator(draft) && (
                <ViolatorField
                  hasSwitch
                  departmentId={store?.id}
                  value={draft.violation}
                  onChange={violation => change({ violation })}
                />
              )}
            </View>
          )}
        </LoadView>
      </Screen>
      {create.isBusy && <Loading style={styles.cover} />}
      <AskBeforeLeaving when={JSON.stringify(draft) !== JSON.stringify({ ...empty, typeApplyTo })} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 12, paddingHorizontal: 16 },
  content: { minHeight: 120 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
