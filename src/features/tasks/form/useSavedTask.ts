import { useRef, useState } from 'react'
import { answerOf, dataIfAny, dataOf, failureText, isLost, isRefused as wasRefused } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { useOnceDrawn } from '@/kit/fields/useOnceDrawn'
import { VelmoraTask } from '@/services/tasks'
import type { Project } from '@/services/tasks/project'
import type { Task } from '@/services/tasks/task'
import { boundActions } from '@/store'
import { formOf, type TaskFormState } from '../common/taskFormState'
import { type Change, changesOf, mergedLists, replacedBy, writeFailure } from './formRules'

const readProject = (id?: string | null) => (id ? dataIfAny(VelmoraTask.getProject(id)) : undefined)

/** Without its record a project is no more than its name, and not even its id is certain. */
const formIn = (task: Task, project?: Project | null) =>
  formOf(
    task,
    project ?? (task.projectId || task.projectName ? { id: task.projectId ?? '', name: task.projectName ?? '' } : null),
  )

/** A task is shown without its project's record and without its separate history too. */
async function readTask(id: string, projectId?: string) {
  const [task, logs, known] = await Promise.all([
    VelmoraTask.getTaskInfo(id).then(dataOf),
    dataIfAny(VelmoraTask.getTaskLog(id)),
    readProject(projectId),
  ])
  const project = projectId ? known : await readProject(task.projectId)
  return { data: { task, logs: logs ?? task.logs ?? [], form: formIn(task, project) } }
}

/** A change that is shown over what was read: while it is sent, and then until the task has been read again. */
type Edit = { change: Change; savedOver?: object }

/** An existing task, of which every change is sent at once. A refused one goes back. */
export function useSavedTask(id: string, projectId: string | undefined, isChild: boolean) {
  const load = useLoad(() => readTask(id, projectId), [id])
  const read = useRef(load.value)
  read.current = load.value
  const [edits, setEdits] = useState<Edit[]>([])
  const counts = ({ savedOver }: Edit) => !savedOver || savedOver === read.current

  // In turn, so that of two changes of one field the later one stays.
  const sending = useRef<Promise<unknown>>(undefined)
  function onHotUpdate(change: Change, shown = held!) {
    const edit = { change }
    setEdits(all => [...all.filter(counts), edit])
    const send = async () => {
      try {
        const asked = VelmoraTask.getTaskInfo(id).then(answer => ({ data: formIn(dataOf(answer)) }))
        const now = await stillAs(shown, asked, replacedBy(change))
        answerOf(await VelmoraTask.updateTaskInfo(id, changesOf(mergedLists(change, shown, now))))
      } catch (caught) {
        setEdits(all => all.filter(one => one !== edit))
        ToastShow('error', failureText(caught, writeFailure))
        if (wasRefused(caught) || isLost(caught)) load.reload()
        return false
      }
      const savedOver = read.current
      setEdits(all => all.map(one => (one === edit ? { change, savedOver } : one)))
      load.reload()
      boundActions.task.setReload(true, 'taskList')
      if (isChild) boundActions.task.setReload(true, 'taskInfo')
      return true
    }
    const sent = sending.current?.then(send) ?? send()
    sending.current = sent
    return sent
  }

  const held: TaskFormState | undefined =
    load.value && Object.assign({}, load.value.form, ...edits.filter(counts).map(({ change }) => change))

  const [typed, setTyped] = useState<Pick<Change, 'name' | 'content'>>({})
  /** The task as it was when the typing began: what has come since, the field has hidden. */
  const begunOver = useRef<TaskFormState>(undefined)
  const name = typed.name?.trim()
  const isNamed = !!name && name !== held?.name
  const isDescribed = typed.content !== undefined && typed.content !== held?.content
  /**
   * A description is too much work to throw away: it stays in its field, to be sent again. This is the one that it was
   * to replace.
   */
  const [refusedOver, setRefusedOver] = useState<string>()
  // The service has it after all: only its answer got lost.
  if (refusedOver !== undefined && !isDescribed) {
    setRefusedOver(undefined)
    setTyped(({ content: _, ...others }) => others)
  }
  async function sendTexts() {
    const { content } = typed
    const shown = begunOver.current ?? held
    begunOver.current = undefined
    const over = refusedOver ?? shown?.content
    setTyped({})
    setRefusedOver(undefined)
    if (isNamed) onHotUpdate({ name }, shown)
    if (!isDescribed || (await onHotUpdate({ content }, shown))) return
    setTyped(now => ({ content, ...now }))
    setRefusedOver(over)
  }
  const isUnderway = (...fields: (keyof Change)[]) =>
    edits.some(({ change, savedOver }) => !savedOver && fields.some(field => field in change))

  return {
    load,
    form: held && { ...held, ...typed },
    onHotUpdate,
    onType(change: Change) {
      if (!Object.keys(typed).length) begunOver.current = held
      setTyped(now => ({ ...now, ...change }))
    },
    sendTexts,
    onLeaveText: useOnceDrawn(sendTexts),
    isRefused: refusedOver !== undefined,
    /** A colleague's description, which the refused one hides. */
    hiddenText: refusedOver === undefined || refusedOver === held?.content ? undefined : held?.content,
    hasUnsavedTexts: isNamed || isDescribed || isUnderway('name', 'content'),
    /** Tells whether they have arrived. */
    async saveTexts() {
      sendTexts()
      return (await sending.current) !== false
    },
    /** Who works on it and who approves decides what else may be chosen. */
    isChangingPeople: isUnderway('assignTo', 'approver'),
  }
}
