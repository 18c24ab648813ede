import { isSameId } from '../../../core/isSameId.ts'
import type { FormControl } from '../../../services/tavro/control.ts'
import { EActionStatus, EFlowPermissionCommonType, EProcessActionType } from '../../../services/tavro/enums.ts'
import type { BpmFlow } from '../../../services/tavro/flow.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { confirmersOf, type SectionPermissionItem } from '../../../services/tavro/process.ts'
import { followerChecked, getAllAction } from './actions.ts'
import { isDate } from './autoInput.ts'
import { copyOf, isComputed, isSubmitted, placesOf, type Scope, sectionsOf } from './controls.ts'

/** The rounds that the user can confirm or reject now. */
export const waitingActions = (form: Pick<BpmForm, 'currentActions'>, zeniId?: number) =>
  (form.currentActions ?? []).filter(
    action =>
      action.type === EProcessActionType.confirmation &&
      action.status === EActionStatus.valid &&
      confirmersOf(action).some(id => isSameId(id, zeniId)),
  )

const sectionIdsOf = (items: SectionPermissionItem[] | null | undefined, actionId: string) =>
  items?.find(item => item.actionId === actionId)?.sectionIds ?? []

type Viewer = {
  form: BpmForm
  flow?: Pick<BpmFlow, 'personInChargeIds'> | null
  selectedActionIds?: string[]
  colleague?: Scope['colleague']
  /** While a form is written. */
  create?: boolean
}

/** Sets `isView` and `isReadOnly` in place. A form without the creator's or the confirmer's rights is left as it is. */
export function setIsEditSections({ form, flow, selectedActionIds = [], colleague, create = false }: Viewer) {
  const {
    permissionCreator: creator,
    permissionConfirmer: confirmer,
    permissionFollower: follower,
  } = form.permission ?? {}
  if (!creator || !confirmer) return undefined
  const isMe = (id?: number) => isSameId(id, colleague?.zeniId)
  const all = sectionsOf(form).map(section => section.id)
  const viewed: string[] = []
  const filled: string[] = []
  const view = (type?: EFlowPermissionCommonType, ids?: string[] | null) =>
    viewed.push(...(type === EFlowPermissionCommonType.all ? all : (ids ?? [])))

  if (!isSubmitted(form) || isMe(form.personInCharge?.zeniId)) view(creator.viewSectionType, creator.viewSectionIds)
  if (form.followers?.some(isMe) || followerChecked(form, colleague)) {
    view(follower?.type, follower?.sectionIds)
  }
  for (const action of getAllAction(form.process)) {
    const isChosen = selectedActionIds.includes(action.id)
    const { confirmedBy, rejectedBy } = action.confirmationInfo ?? {}
    const isMine = isMe(confirmedBy) || isMe(rejectedBy) || (isChosen && confirmersOf(action).some(isMe))
    if (!create && !(action.type === EProcessActionType.confirmation && isMine)) continue
    view(confirmer.viewSectionType, sectionIdsOf(confirmer.viewSectionItems, action.id))
    if (isChosen) filled.push(...sectionIdsOf(confirmer.inputSectionItems, action.id))
  }

  const seesAll = !!form.hasFormPermission || !!flow?.personInChargeIds?.some(isMe)
  for (const section of sectionsOf(form)) section.isView = seesAll || viewed.includes(section.id)
  for (const { control, section } of placesOf(form).values())
    control.isReadOnly = !create && !filled.includes(section.id)
  return form
}

/** Whether the user may fill a section, or without one handle the form at all. */
export function hasEditRight(form: BpmForm, zeniId?: number, selectedActionIds: string[] = [], sectionId?: string) {
  const current = form.currentActions ?? []
  const isChoice = selectedActionIds.length > 0 && current.length > 1
  const mine = current.filter(
    action =>
      confirmersOf(action).some(id => isSameId(id, zeniId)) && (!isChoice || selectedActionIds.includes(action.id)),
  )
  if (sectionId) return mine.some(action => action.inputSectionIds?.includes(sectionId))
  return isChoice || !mine.some(action => action.isInput && !action.inputSectionIds?.length)
}

/** The form to send for these rounds: a copy in which only their sections are open. No value differs. */
export function setIsEditForSection(actionIds: string[], form: BpmForm) {
  const sent = copyOf(form)
  const open = (sent.currentActions ?? []).flatMap(
    action => (actionIds.includes(action.id) && action.inputSectionIds) || [],
  )
  for (const { control, section } of placesOf(sent).values()) control.isReadOnly = !open.includes(section.id)
  return sent
}

/** Open for input. Once a round has deducted the money, what the deduction rests on is locked. */
export const isOpen = (control: FormControl, form: BpmForm) =>
  !control.isReadOnly && !(isSubmitted(form) && control.preventEditAfterKeptMoneyType)

/** Open, and not worked out: neither by an equation nor, once the form is under way, as an automatic day. */
export const isTypable = (control: FormControl, form: BpmForm) =>
  isOpen(control, form) &&
  !isComputed(control) &&
  !(isSubmitted(form) && isDate(control) && control.controlConfig?.autoInput?.isActive)
