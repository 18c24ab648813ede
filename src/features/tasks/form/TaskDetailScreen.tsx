/*
 * Shows a stored task, lets its fields be edited in place, and deletes it. `useSavedTask` loads
 * the task and holds the form, and each edit goes back through its callbacks; comments and the
 * right to delete hang on the same loaded task. The route name decides whether this is a child
 * opened from its parent, which changes the comments, the messages and the screen that is told to
 * reload. Leaving is guarded in two stages: unsaved texts are saved first, and whoever leaves
 * during that save, or after a refusal, is asked.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { useComments } from '@/record/comments/useComments'
import { VelmoraTask } from '@/services/tasks'
import type { Project } from '@/services/tasks/project'
import type { Task } from '@/services/tasks/task'
import { EListType, mayDeleteTask } from '@/services/tasks/taskRules'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { taskLink, taskModule } from '../common/links'
import { confirmSoon, useLeaveLater } from '../common/useLeaveLater'
import { useViewer } from '../common/useViewer'
import { onUpdatePosition } from '../lists/taskList'
import { ChildTasks } from './ChildTasks'
import { CreateTaskContent, useUpload } from './CreateTaskContent'
import { writeFailure } from './formRules'
import { LogListContent } from './LogListContent'
import { useSavedTask } from './useSavedTask'

/** Who made the task above is asked only where nothing else gives the right. */
function useMayDelete(task?: Task, project?: Project | null) {
  // A list of arguments that is spread into `mayDeleteTask` after the task, so its order must
  // match that function's parameters.
  const viewer = useViewer()
  const may = !!task && mayDeleteTask({ task, project }, ...viewer)
  // Holds the parent's id only once the task is loaded, the viewer has no right of their own and
  // there is a parent. Otherwise it is falsy and the loader below sends no request.
  const above = !may && task?.parentId
  const parent = useLoad(
    async () => ({ data: above ? await dataIfAny(VelmoraTask.getTaskInfo(above)) : undefined }),
    [above],
  )
  // Until the parent has arrived the answer is no, so the bin may appear a little after the task
  // itself. Testing `above` again keeps a parent read earlier from counting once it no longer
  // applies.
  return may || (!!above && !!parent.value && mayDeleteTask({ parent: parent.value }, ...viewer))
}

/** An existing task. Opened from its parent, a child is shown without comments; from a list or a notice, with them. */
export default function TaskDetailScreen({ route }: ScreenProps<'TaskDetailScreen' | 'TaskChildDetailScreen'>) {
  const { task_id, project_id } = route.params
  // Not the same as being a child: a child opened from a list has a `parentId` but comes by the
  // other route, and so keeps its comments. `isChild` covers both ways.
  const isUnderParent = route.name === 'TaskChildDetailScreen'
  const saved = useSavedTask(task_id, project_id, isUnderParent)
  const { load, form, onHotUpdate, onType, onLeaveText, sendTexts, isRefused, hiddenText } = saved
  const task = load.value?.task
  const isChild = isUnderParent || !!task?.parentId
  const mayDelete = useMayDelete(task, form?.project)
  const upload = useUpload(onHotUpdate, 'first')
  // Only a screen that isn't under a parent answers this signal. The child's screen raises it for
  // the parent beneath, and would otherwise reload itself as well.
  useSignal(actions.task.setReload, isDue => isDue && !isUnderParent && load.reload(), 'taskInfo')

  // Without a token there is no thread to show, which is how a child under its parent goes without
  // comments. The assignee is read from the form, so somebody named just now is told, while the
  // maker comes from the loaded task. Either may be undefined or NaN until loading is done.
  const thread = useComments({
    token: isUnderParent ? undefined : task?.commentToken,
    link: taskLink(task_id),
    module: taskModule,
    moduleName: 'task',
    about: `công việc [${task?.taskId}]`,
    tell: {
      to: [form?.assignTo?.zeniId, Number(task?.createdBy)],
      text: `đã bình luận trong công việc [${task?.taskId}]`,
    },
  })

  const [isAsking, setIsAsking] = useState(false)
  const leave = useLeaveLater()
  // A refused or lost deletion reloads the task, since a lost answer doesn't tell whether the task
  // still exists.
  const onDelete = useAction(() => VelmoraTask.deleteTask(task_id), {
    success: isUnderParent ? 'Xóa thành công' : undefined,
    failure: writeFailure,
    onRefusedOrLost: load.reload,
    // Under a parent, the parent's screen must read its children again and the message comes from
    // `success`. Otherwise the message is left to `confirmSoon`. The lists are told in both cases,
    // because a child can stand in them too.
    onSaved() {
      if (isUnderParent) boundActions.task.setReload(true, 'taskInfo')
      else confirmSoon('Xóa thành công')
      boundActions.task.setReload(true, 'taskList')
    },
    // From here on `leave.isDue` switches off both guards and the reload on leaving, so that a
    // deleted task can't hold its screen open.
    onDone: () => leave(isUnderParent ? 500 : 0, finish),
  })

  // A phone's back button leaves the screen without leaving the field. Whoever won't wait for the texts is asked.
  const [isWaiting, setIsWaiting] = useState(false)
  useBeforeLeaving(saved.hasUnsavedTexts && !isRefused && !isWaiting && !leave.isDue, async goOn => {
    setIsWaiting(true)
    // Going on needs both: the texts are stored and no comment is left unsent. If either fails,
    // the screen stays with what was written.
    if ((await saved.saveTexts()) && !thread.hasUnsent) goOn()
    setIsWaiting(false)
  })
  const navigation = useNavigation()
  // An effect event sees the current `leave.isDue`, although the listener is attached once. A
  // plain closure would keep the value of the first render.
  const onLeave = useEffectEvent(() => {
    // The screen beneath reads anew after any ordinary leaving, also when nothing was changed.
    // After a deletion `onSaved` has already told it.
    if (!leave.isDue) boundActions.task.setReload(true, isUnderParent ? 'taskInfo' : 'taskList')
  })
  // `addListener` returns its own unsubscribe function, which the effect hands on as its cleanup.
  useEffect(() => navigation.addListener('beforeRemove', () => onLeave()), [])

  const kind = isChild ? 'Công việc con' : 'Công việc'
  // The form is tested apart from the loaded task, as it can still be absent when `LoadView` has
  // its data. Pulling down reloads task and comments together. Once a project is set it is fixed
  // here, and a child's is fixed in any case. The bin only opens the question; `onDelete` runs
  // from its confirmation.
  return (
    <View style={styles.page}>
      <Screen
        title={task?.taskId ? `${kind} [${task.taskId}]` : kind}
        right={mayDelete && <BarButton icon="trash" aria-label="Xoá công việc" onPress={() => setIsAsking(true)} />}
        isWhite={!task}
        scrolls
        scrollRef={thread.scrollRef}
        onRefresh={() => Promise.all([load.reload(), thread.reload()])}
        footer={thread.hasBar && <CommentBar thread={thread} />}
      >
        <LoadView load={load}>
          {({ task: { statusUpdatedAt, taskChilds }, logs }) =>
            form && (
              <>
                <CreateTaskContent
                  form={form}
                  onChange={onHotUpdate}
                  upload={upload}
                  projectChoice={isChild || form.project ? 'fixed' : 'changeable'}
                  scrollRef={thread.scrollRef}
                  saved={{
                    statusUpdatedAt,
                    onType,
                    onLeaveText,
                    notice: isRefused && (
                      <>
                        {!!hiddenText && <Fact label="Người khác vừa viết" text={hiddenText} />}
                        <Button text="Lưu lại mô tả" hierarchy="secondary-color" onPress={sendTexts} />
                      </>
                    ),
                  }}
                />
                {!isChild && (
                  <ChildTasks
                    rows={taskChilds ?? []}
                    onOpen={({ id }) => open('TaskChildDetailScreen', { task_id: id, project_id: form.project?.id })}
                    onMove={onUpdatePosition(EListType.project)}
                    onAdd={() => open('CreateChildTaskScreen', { project: form.project, taskParentId: task_id })}
                  />
                )}
                <LogListContent logList={logs} />
                {!isUnderParent && <Comments thread={thread} />}
              </>
            )
          }
        </LoadView>
      </Screen>
      <ConfirmSheet
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        title="Xoá công việc"
        text={
          isChild
            ? 'Bạn có chắc muốn xoá công việc con này?'
            : 'Bạn có chắc muốn xoá công việc này? Các công việc con cũng sẽ bị xoá.'
        }
        confirmText="Xác nhận"
        cancelText="Huỷ"
        isDestructive
        onConfirm={onDelete}
      />
      <AskBeforeLeaving when={(isRefused || isWaiting) && !leave.isDue} cancelText="Huỷ" />
      {(saved.isChangingPeople || leave.isDue) && <Loading />}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
