import { toggled } from '@/core/toggled'
import type { ControlOption } from '@/services/tavro/control'
import type { Cell, FormSession } from '../engine/session'
import { chosenOf } from '../values/controlData'
import { isSameOption } from './options/choices'
import type { variants } from './variants'

/** What every editor and its sheet get: one value of the form, and the way to change it. */
export type Field = Cell & {
  session: FormSession
  lineId?: string
  /** A compact cell of a grid. */
  inTable: boolean
  variant: (typeof variants)[keyof typeof variants]
  /** The control's name, for titles and screen readers. */
  name: string
  onChangeValue: (value: Parameters<FormSession['setValue']>[1]) => void
  onType: (text: string) => void
  setIsFocus: (isFocused: boolean) => void
}

export type FieldProps = { field: Field }

/** Ticks one of several options, or unticks it, in what the form holds by now: the last tap may not be drawn yet. */
export const tick = ({ session, control, lineId, onChangeValue }: Field, option: ControlOption) =>
  onChangeValue(toggled(chosenOf(control, session.cell(control.id, lineId).data), option, isSameOption))

export const presetOf = ({ inTable }: { inTable?: boolean }) =>
  inTable ? 'App/Body/14 - Regular' : 'App/Body/16 - Regular'
