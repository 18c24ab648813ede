import { isSameId } from '../../../core/isSameId.ts'
import type { Colleague } from '../../../services/hr/employee.ts'
import { supportedControls } from '../../../services/tavro/constants.ts'
import { type FormControl, type FormSection, isControl } from '../../../services/tavro/control.ts'
import {
  EControlVisibilityStatus,
  EFlowPermissionCommonType,
  EProcessActionType,
  ESearchEntityType,
} from '../../../services/tavro/enums.ts'
import type { BpmFlow } from '../../../services/tavro/flow.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import type { ProcessAction, ProcessStep, SectionPermissionItem } from '../../../services/tavro/process.ts'
import { sectionsOf } from './controls.ts'

export const getAllAction = (process: ProcessStep[] | null | undefined, withoutStart = false) =>
  (process ?? [])
    .flatMap(step => step.actions ?? [])
    .filter(action => !withoutStart || action.type !== EProcessActionType.start)

/** Each flow as a header that can't be chosen, with its rounds under it. */
export const onFilterFlowsAndActions = (flows?: { id: string; title: string; process?: ProcessStep[] | null }[]) =>
  (flows ?? []).flatMap((flow): { id: string; title: string; isDisabled?: boolean }[] => [
    { id: flow.id, title: flow.title, isDisabled: true },
    ...getAllAction(flow.process, true).map(({ id, name }) => ({ id, title: name })),
  ])

/** Its type is one that this application can't show. */
export const getInvalidControl = ({ type }: Pick<FormControl, 'type'>) => !!type && !supportedControls.includes(type)

const isUnfit = (section: FormSection) =>
  (section.lines ?? [])
    .flat()
    .filter(isControl)
    .some(cell => cell.name && cell.visibilityStatus !== EControlVisibilityStatus.hide && getInvalidControl(cell))

/**
 * Sorts the chosen ones of parallel rounds by whether their sections can be filled on a phone. With a single round,
 * or with nothing to fill, both lists are empty: that is no refusal.
 */
export function getHandleActions(form: BpmForm | null | undefined, selectedActionIds?: string[]) {
  const current = form?.currentActions ?? []
  const isChoice = current.length > 1 && !!selectedActionIds
  const actions = isChoice ? current.filter(action => selectedActionIds.includes(action.id)) : current
  const asked = actions.flatMap(action => action.inputSectionIds ?? [])
  const sectionIds = asked.length ? asked : (current[0]?.inputSectionIds ?? [])
  const tested =
    form && isChoice && selectedActionIds.length ? sectionsOf(form).filter(({ id }) => sectionIds.includes(id)) : []
  const invalidSections = tested.filter(isUnfit)
  const isInvalid = (action: ProcessAction) => invalidSections.some(({ id }) => action.inputSectionIds?.includes(id))
  return {
    actions,
    validActions: tested.length ? actions.filter(action => !isInvalid(action)) : [],
    invalidActions: actions.filter(isInvalid),
    invalidSections,
  }
}

/** Those that whoever writes the form fills. A flow that names none leaves all to them. */
export function creatorSectionIds(form: Pick<BpmForm, 'sections' | 'permission'>) {
  const { inputSectionType, inputSectionIds } = form.permission?.permissionCreator ?? {}
  const all = sectionsOf(form).map(({ id }) => id)
  const named = all.filter(id => inputSectionIds?.includes(id))
  return inputSectionType !== EFlowPermissionCommonType.all && named.length ? named : all
}

/** Who fills each section, by its id. */
export function getInputSectionInfo(flows: BpmFlow[] | undefined, form?: BpmForm | null, flow?: BpmFlow | null) {
  if (!form?.permission) return undefined
  const fillers: Record<string, { value: string; actionName: string }[]> = {}
  const add = (sectionIds: string[] | null | undefined, value: string, actionName = '') => {
    for (const id of sectionIds ?? []) if (id) fillers[id] = [...(fillers[id] ?? []), { value, actionName }]
  }
  add(creatorSectionIds(form), 'Người đề xuất')
  const own = flow ?? flows?.find(({ id }) => id === form.flowId)
  const actions = own?.allActions?.length ? own.allActions : getAllAction((own ?? form).process)
  for (const { actionId, sectionIds } of form.permission.permissionConfirmer?.inputSectionItems ?? []) {
    add(sectionIds, 'Người xác nhận', actions.find(({ id }) => id === actionId)?.name)
  }
  return fillers
}

/** The chosen rounds that ask for input, each with its name and the names of its sections. */
export const getInputNeededActions = (
  actions: ProcessAction[] | undefined,
  sections: FormSection[] | null | undefined,
  selectedActionIds: string[] | undefined,
  inputSectionItems: SectionPermissionItem[] | null | undefined,
) =>
  (inputSectionItems ?? [])
    .filter(item => selectedActionIds?.includes(item.actionId))
    .flatMap(item => {
      const sectionNames = (sections ?? []).filter(({ id }) => item.sectionIds?.includes(id)).map(({ name }) => name)
      return (actions ?? [])
        .filter(({ id }) => id === item.actionId)
        .map(({ name }) => ({ ...item, name, sectionNames }))
    })

/** In person, through a unit or title (acting ones too), or because the whole company follows. */
export function followerChecked(
  form: Pick<BpmForm, 'followerSearchEntities'> | null | undefined,
  colleague?: Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'> | null,
) {
  if (!colleague) return false
  const positions = [colleague.mainPosition ?? [], colleague.actingPositions ?? []].flat()
  return (form?.followerSearchEntities ?? []).some(
    ({ type, zeniId, departmentId, jobtitleId }) =>
      type === ESearchEntityType.company ||
      (type === ESearchEntityType.user && isSameId(zeniId, colleague.zeniId)) ||
      (type === ESearchEntityType.department && positions.some(own => isSameId(own.departmentId, departmentId))) ||
      (type === ESearchEntityType.jobtitle && positions.some(own => isSameId(own.jobtitleId, jobtitleId))),
  )
}
