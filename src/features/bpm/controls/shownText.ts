/*
 * Turns a control's stored value into the plain text that a reader sees, with a branch for each
 * family of types. Numbers, dates and free text are formatted on the spot; whatever is left is
 * treated as a choice, whose option texts are joined and put through the designer's format.
 */
import { dayjs } from '@/core/time/day'
import type { FormControl } from '@/services/tavro/control'
import { EControlType } from '@/services/tavro/enums'
import { roundForDisplay } from '../engine/equation'
import { chosenOf } from '../values/controlData'
import { convertByAPIJsonData } from '../values/convertByAPIJsonData'
import { dayPattern } from '../values/dates'
import { numberWithCommas } from '../values/numbers'

type Data = string | null | undefined

export const isNumeric = ({ type }: FormControl) => type === EControlType.number || type === EControlType.currency
export const isMultiple = ({ type }: FormControl) =>
  type === EControlType.multiSelect || type === EControlType.multiCheck

/** An option's text in the way that the form's designer wants it shown. */
export function optionText({ type, controlConfig, apiConfig }: FormControl, text: string) {
  if (type !== EControlType.remoteData || !text) return text
  // The control's own format wins; the API's is taken when the first is null or undefined.
  return convertByAPIJsonData(text, controlConfig?.apiJsonDataFormat ?? apiConfig?.jsonDataPath?.format)
}

/** Any value as one plain text; empty when there is none. */
export function shownText(control: FormControl, data: Data): string {
  const { type, controlConfig } = control
  if (!data) return ''
  if (isNumeric(control)) {
    // Commas are dropped for the test, so "1,234" counts as a number while "12 kg" gives NaN and
    // is shown as it was stored.
    if (Number.isNaN(Number(String(data).replaceAll(',', '')))) return String(data)
    return numberWithCommas(controlConfig?.complexAutoInput?.isActive ? roundForDisplay(data) : data)
  }
  if (type === EControlType.date || type === EControlType.dateTime) {
    const instant = dayjs(data)
    // Without this the reader would see dayjs's "Invalid Date".
    if (!instant.isValid()) return String(data)
    return instant.format(dayPattern(control) + (type === EControlType.dateTime ? ' HH:mm' : ''))
  }
  if (type === EControlType.textBox || type === EControlType.textArea) return String(data)
  const texts = chosenOf(control, data).map(option => option.text)
  return optionText(control, texts.join(', '))
}
