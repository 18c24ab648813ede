import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { merged } from '@/core/load/merged'
import { dataIfAny } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { timeOn } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { FormField } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { TextFields } from '@/kit/fields/TextFields'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { Toggles } from '@/kit/fields/Toggles'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish, open, replaceWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import type { Project } from '@/services/tasks/project'
import type { TaskPerson } from '@/services/tasks/task'
import { boundActions, useAppState } from '@/store'
import { ColorCells, IconCells } from '../common/PickerCells'
import { confirmSoon, useLeaveLater } from '../common/useLeaveLater'
import { isSamePerson, others } from './people'
import { dateRefusal, dayOf, draftOf, type ProjectDraft, projectFailure, projectPayload } from './projectDraft'

const editTitle = 'Chỉnh sửa dự án'

export default function CreateProjectScreen({ route: { params } }: ScreenProps<'CreateProjectScreen'>) {
  return params?.item ? <EditProject id={params.item.id} /> : <ProjectForm />
}

/** A list's record doesn't name the members, and saving it would take them all out. */
function EditProject({ id }: { id: string }) {
  const project = useLoad(() => VelmoraTask.getProject(id), [id])
  if (project.value) return <ProjectForm project={project.value} reload={project.reload} />
  return (
    <Screen title={editTitle} backIcon="x_close" isWhite>
      <LoadView load={project}>{() => null}</LoadView>
    </Screen>
  )
}

/** The user's own department stands in while the one above it isn't known. */
function useDepartments() {
  const position = useAppState(state => state.app.colleague?.mainPosition)
  const ownId = position?.departmentId
  const above = useLoad(
    async () => ({ data: (ownId && (await dataIfAny(VelmoraHr.getDepartmantParentId(ownId)))) || [] }),
    [ownId],
  )
  return { ownId, parent: above.value?.[0] ?? { id: ownId, name: position?.departmentName } }
}

function ProjectForm({ project, reload }: { project?: Project; reload?: () => unknown }) {
  const [empty] = useState(() => draftOf())
  const [changes, setChanges] = useState<Partial<ProjectDraft>>({})
  const before = project ? draftOf(project) : empty
  const [first] = useState(before)
  /** The members out of whom the changed ones were made. */
  const [membersBefore, setMembersBefore] = useState<TaskPerson[]>([])
  const membersIn = (now: ProjectDraft) =>
    changes.members ? merged(changes.members, membersBefore, now.members, ({ zeniId }) => zeniId) : now.members
  const draft: ProjectDraft = { ...before, ...changes, members: membersIn(before) }
  const isChanged = JSON.stringify(draft) !== JSON.stringify(before)
  const change = (part: Partial<ProjectDraft>) => setChanges(now => ({ ...now, ...part }))
  const { ownId, parent } = useDepartments()
  const searchIn = draft.departmentId ? parent.id : undefined

  const leave = useLeaveLater()
  const create = useAction(() => VelmoraTask.createProject(projectPayload(draft)), {
    failure: projectFailure,
    onSaved() {
      Keyboard.dismiss()
      confirmSoon('Tạo dự án thành công')
      boundActions.task.setReload(true, 'projectList')
    },
    onLost: () => boundActions.task.setReload(true, 'projectList'),
    onDone: ({ data }) => leave(1500, () => replaceWith('TaskListScreen', { project_id: data.id })),
  })
  const update = useAction(
    async (shown: Project) => {
      const { members: _, ...plain } = changes
      const part = (one: Project) =>
        Object.keys(plain).map(name =>
          name === 'manager' ? one.manager?.zeniId : draftOf(one)[name as keyof ProjectDraft],
        )
      const now = draftOf(await stillAs(shown, VelmoraTask.getProject(shown.id), part))
      return VelmoraTask.updateProject(shown.id, projectPayload({ ...now, ...plain, members: membersIn(now) }))
    },
    {
      success: 'Cập nhật thông tin thành công',
      failure: projectFailure,
      onRefusedOrLost: reload,
      onSaved() {
        boundActions.task.setReload(true, 'projectList')
        boundActions.task.setReload(true, 'memberList')
      },
      onDone: () => leave(1000, finish),
    },
  )

  const days = { start_date: dayOf(draft.start_date), end_date: dayOf(draft.end_date) }
  const pickDay = (key: keyof typeof days) => (day?: string) => {
    const wanted = { ...days, [key]: day }
    const refusal = dateRefusal(wanted.start_date, wanted.end_date, key)
    if (refusal) ToastShow('error', refusal)
    else change({ [key]: day ? timeOn(day) : null })
  }
  const pickManager = () =>
    open('SearchEmployee', {
      title: 'Quản lý dự án',
      departmentId: searchIn,
      from: 'task_project',
      subKey: 'manager',
      onPick(manager) {
        const former = project && before.manager
        if (!former) return change({ manager })
        // Whoever hands a project over stays in it, as in "Quản lý thành viên".
        const rest = others(draft.members, former)
        setMembersBefore(before.members)
        change({ manager, members: isSamePerson(manager, former) ? rest : [...rest, former] })
      },
    })
  const pickMembers = () =>
    open('MemberListScreen', {
      received: { title: 'Thành viên', active_item: draft.members, department_id: searchIn },
      getMemberList(members) {
        setMembersBefore(before.members)
        change({ members })
      },
    })

  const note = (key: 'target' | 'description', label: string, placeholder: string) => (
    <FormField label={label} position={key === 'target' ? 'middle' : 'last'}>
      <TextInputGrowing
        aria-label={label}
        placeholder={placeholder}
        value={draft[key]}
        onChangeText={text => change({ [key]: text })}
        style={commonStyle.body_16_Regular}
      />
      {before[key] !== first[key] && before[key] !== draft[key] && (
        <Fact label="Người khác vừa viết" text={before[key]} />
      )}
    </FormField>
  )

  return (
    <Screen
      title={project ? editTitle : 'Tạo dự án'}
      backIcon="x_close"
      scrolls
      footer={
        <Button
          text={project ? 'Lưu thay đổi' : 'Tạo dự án'}
          disabled={!draft.name.trim() || !draft.manager?.zeniId}
          isLoading={create.isBusy || update.isBusy || leave.isDue}
          onPress={() => (project ? update(project) : create())}
        />
      }
    >
      <View style={styles.group}>
        <TextFields
          placeholder="Tên dự án"
          position="first"
          isRequired
          debounceTime={0}
          value={draft.name}
          onChangeText={name => change({ name })}
        />
        {note('target', 'Mục tiêu', 'Dự án cần đạt được điều gì?')}
        {note('description', 'Mô tả', 'Thêm mô tả dự án')}
      </View>
      <View style={styles.group}>
        <PickField
          label="Quản lý dự án"
          position="first"
          isRequired
          text={draft.manager?.fullName}
          onPress={pickManager}
        />
        <PickField
          label="Thành viên"
          position="middle"
          text={draft.members.map(({ fullName }) => fullName).join(', ')}
          onPress={pickMembers}
        />
        <FormField position="last" contentStyle={styles.option}>
          <View style={styles.optionTexts}>
            <Text preset="App/Body/16 - Regular" text="Dự án của phòng ban" />
            {!!parent.name && (
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.text.tertiary}
                text={`Khi bật, chỉ tìm nhân viên thuộc ${parent.name}`}
              />
            )}
          </View>
          <Toggles
            aria-label="Dự án của phòng ban"
            active={!!draft.departmentId}
            // One of another department stays there, whoever edits it.
            onChange={isOn => change({ departmentId: (isOn && (before.departmentId ?? ownId)) || null })}
          />
        </FormField>
      </View>
      <View style={styles.group}>
        <DateField
          label="Ngày bắt đầu"
          position="first"
          isRequired
          value={days.start_date}
          onChange={pickDay('start_date')}
        />
        <DateField label="Ngày hoàn thành" position="last" value={days.end_date} onChange={pickDay('end_date')} />
      </View>
      <View style={styles.group}>
        <FormField label="Màu sắc" position="first">
          <ColorCells value={draft.color} onChange={color => change({ color })} />
        </FormField>
        <FormField label="Biểu tượng" position="last">
          <IconCells value={draft.icon} color={draft.color} onChange={icon => change({ icon })} />
        </FormField>
      </View>
      <AskBeforeLeaving when={isChanged && !leave.isDue} cancelText="Huỷ" />
    </Screen>
  )
}

const styles = StyleSheet.create({
  group: { marginHorizontal: 16, marginBottom: 12 },
  option: { ...commonStyle.rowCenter, gap: 12 },
  optionTexts: { flex: 1, gap: 2 },
})
