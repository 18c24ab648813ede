import { useEffect, useState } from 'react'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import type { ControlOption } from '@/services/tavro/control'
import { chosenOf } from '../../values/controlData'
import { tick } from '../field'
import { holds, isSameOption } from '../options/choices'
import { isMultiple } from '../shownText'
import type { FieldSheetProps } from './useSheet'

/** Closes a sheet once its new mark has been seen. Until then a second tap must not undo the first. */
export function useLeaving(onClose: () => void, delay: number) {
  const [isLeaving, setIsLeaving] = useState(false)
  useEffect(() => {
    if (!isLeaving) return
    const timer = setTimeout(onClose, delay)
    return () => clearTimeout(timer)
  }, [isLeaving])
  return [isLeaving, () => setIsLeaving(true)] as const
}

/** The marks of a sheet, and their way into the form: with each tap, or with "Xong". */
export function usePick({ field, onClose }: FieldSheetProps) {
  const { control, data, variant } = field
  const several = isMultiple(control)
  const isConfirmed = variant.confirmed.includes(control.type)
  const stored = chosenOf(control, data)
  const [draft, setDraft, latest] = useAhead(stored)
  const [isLeaving, leave] = useLeaving(onClose, 500)
  const marked = isConfirmed ? draft : stored
  const write = (list: ControlOption[]) => field.onChangeValue(several ? list : (list[0] ?? null))
  const mark = isConfirmed ? setDraft : write

  function press(option: ControlOption) {
    if (several && isConfirmed) return setDraft(toggled(latest.current, option, isSameOption))
    if (several) return tick(field, option)
    if (isLeaving) return
    if (!holds(marked, option)) mark([option])
    else if (variant.unticks(control.type)) mark([])
    if (!isConfirmed) leave()
  }
  const isChanged = (list: ControlOption[]) =>
    list.length !== stored.length || !list.every(option => holds(stored, option))
  const isBegun = isConfirmed && isChanged(draft)
  function confirm() {
    // Written again, the same choice would empty those that follow it, and a value that can't be read would be lost.
    if (isChanged(latest.current)) write(latest.current)
    onClose()
  }
  return { marked, mark, press, isBegun, confirm: isConfirmed ? confirm : undefined }
}
