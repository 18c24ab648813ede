/*
 * Lets the person choose the new value from a list and reports it as a `NewValue`. `sources` ties
 * each item's `typeSetting` to its choices, which are fixed, loaded or searched page by page;
 * `ViewSearch` spreads the matching entry into `ChoiceField`. An item without an entry gets an
 * empty list.
 */
import { type ApiResult, dataOf } from '@/core/load/result'
import { ChoiceField, type Choices } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { VelmoraHr } from '@/services/hr'
import { enumViewSetting as keys, lstFromWorking, lstWorkingType } from '@/services/hr/profileItems'
import type { InputProps } from './inputs'

/** `shown`: what the profile shows of it, where that isn't its name. */
type Entry = Choice & { shown?: string }

/** A list of HR for a `ChoiceField`. */
export const listFrom = <Item,>(ask: () => Promise<ApiResult<{ data: Item[] }>>) => ({
  // `ask` is called on loading, not when the table is built, so importing this module sends no
  // request.
  load: async () => dataOf(await ask()),
})

const sources: Record<string, Choices<Entry>> = {
  [keys.Nation]: listFrom(VelmoraHr.getEthnicity),
  [keys.Religion]: listFrom(VelmoraHr.getReligion),
  [keys.Nationality]: listFrom(VelmoraHr.getCountryList),
  [keys.Department]: listFrom(VelmoraHr.getDepartments),
  [keys.Jobtitle]: listFrom(VelmoraHr.getJobtitleList),
  [keys.JobtitleLevel]: listFrom(VelmoraHr.getJobtitleLevels),
  [keys.JobtitlesPosition]: listFrom(VelmoraHr.getJobPositions),
  [keys.WorkingPlace]: listFrom(VelmoraHr.getWorkingPlaces),
  [keys.Wage]: listFrom(VelmoraHr.getSalaryRegions),
  [keys.FamilieContact]: listFrom(VelmoraHr.getRelationships),
  [keys.Status]: { items: lstWorkingType },
  [keys.WorkingFormType]: { items: lstFromWorking },
  [keys.MandatoryInsurancesCityId]: {
    // The list shows code and name, but the profile only the code. A city with code '01' and name
    // 'Hà Nội' is offered as '01 - Hà Nội' and reported with `shown` '01' and the full label as
    // `nameValue`.
    load: async () =>
      dataOf(await VelmoraHr.getCities()).map(({ id, name, code }) => ({ id, name: `${code} - ${name}`, shown: code })),
  },
  [keys.Management]: {
    // The service takes the page before the query, the reverse of this function's own order.
    search: async (query, page) =>
      dataOf(await VelmoraHr.getListEmployee(page, query)).data.map(({ zeniId, fullName, jobtitleName }) => ({
        id: zeniId,
        name: fullName,
        description: jobtitleName,
      })),
  },
}

/** A choice from one of HR's lists. */
export function ViewSearch({ change, label, value, onChange }: InputProps) {
  // The emergency contact's `childrenId` is the contact, not the relationship.
  const present = change.typeChild ? '' : (change.childrenId ?? '')
  // Until something is chosen `dataValue` is empty, so the present id and the shown text mark the
  // current choice. On choosing, `shown` falls back to the name where an entry has none of its
  // own, and the id is sent as a string.
  return (
    <ChoiceField<Entry>
      label={label}
      {...(sources[change.typeSetting] ?? { items: [] })}
      chosen={{ id: value.dataValue || present, name: value.nameValue ?? value.shown }}
      onChoose={({ id, name, shown = name }) => onChange({ shown, dataValue: String(id), nameValue: name })}
    />
  )
}
