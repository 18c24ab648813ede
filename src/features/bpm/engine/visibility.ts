import type { FormControl, FormSection } from '../../../services/tavro/control.ts'
import { EControlVisibilityStatus, ESectionVisibilityStatus, EUsedByType } from '../../../services/tavro/enums.ts'
import { checkConditionGroup } from './conditions.ts'
import {
  cellsOf,
  entryOf,
  getControlFromSection,
  hasHiddenStatus,
  isSectionHidden,
  linesOf,
  type Scope,
} from './controls.ts'
import { dependenciesOf } from './dependencies.ts'

/** `hide` is called for whatever is found hidden, `show` only for what was hidden before. */
type Outcome = Record<'show' | 'hide', (control: FormControl, lineId?: string) => void>

const { visible, hide, hideColumn } = EControlVisibilityStatus

export function usedByVisibilitySettingForSection(section: FormSection, { form, colleague }: Scope, outcome: Outcome) {
  const condition = section.sectionConfig?.visibilitySetting?.conditionValue
  if (!condition || !dependenciesOf(form).sourcesOf(section.id, EUsedByType.visibilityConditionSection).length) return
  const wasHidden = isSectionHidden(section)
  const isShown = checkConditionGroup(condition, undefined, form, colleague)
  section.visibilityStatus = isShown ? ESectionVisibilityStatus.visible : ESectionVisibilityStatus.hide
  if (isShown && !wasHidden) return
  for (const control of cellsOf(section)) outcome[isShown ? 'show' : 'hide'](control)
}

/** A column whose condition reads its own table is decided cell by cell, in the given lines; all else as a whole. */
export function usedByVisibilitySetting(
  control: FormControl,
  lines: (string | undefined)[],
  scope: Scope,
  outcome: Outcome,
) {
  const { form, colleague } = scope
  const condition = control.controlConfig?.visibilitySetting?.conditionValue
  const sourceIds = dependenciesOf(form).sourcesOf(control.id, EUsedByType.visibilityCondition)
  if (!condition || !sourceIds.length) return
  const columns = sourceIds.flatMap(id => getControlFromSection(id, form) ?? []).filter(source => source.tableId)
  const holds = (lineId?: string) => checkConditionGroup(condition, lineId, form, colleague)
  const decide = (lineId: string | undefined, isShown: boolean) => {
    const holder = entryOf(control, lineId) ?? control
    const wasHidden = hasHiddenStatus(holder)
    holder.visibilityStatus = isShown ? visible : hide
    if (!isShown) outcome.hide(control, lineId)
    else if (wasHidden) outcome.show(control, lineId)
  }

  if (columns.some(column => column.tableId === control.tableId)) {
    for (const lineId of lines) if (entryOf(control, lineId)) decide(lineId, holds(lineId))
    return
  }
  // One line that meets the condition is enough: otherwise editing the next line would empty the field again.
  const sourceLines = [...new Set(columns.flatMap(linesOf))]
  const isShown = sourceLines.length ? sourceLines.some(holds) : holds()
  if (control.tableId) control.visibilityStatus = isShown ? visible : hideColumn
  for (const lineId of linesOf(control)) decide(lineId, isShown)
}
