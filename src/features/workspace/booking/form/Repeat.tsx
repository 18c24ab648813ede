import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { open } from '@/navigation/navigate'
import type { BookingRepeat } from '@/services/ic/booking'
import { once } from '@/services/ic/bookingRepeat'
import { isSameRule, repeatType, usualRules } from '../repeatTexts'

type RepeatProps = {
  isOpen: boolean
  onClose: () => void
  /** The day of the booking, "YYYY-MM-DD". */
  date: string
  repeat: BookingRepeat
  onChange: (repeat: BookingRepeat) => void
}

/** The usual rules for that day, and the way to one of the user's own. */
export function Repeat({ date, repeat, onChange, ...sheet }: RepeatProps) {
  const rules = [once, ...usualRules.map(rule => rule(date))].map(rule => ({
    id: repeatType(rule),
    name: repeatType(rule),
    rule,
  }))
  const chosen = rules.find(({ rule }) => isSameRule(rule, repeat))
  const custom = { id: 'custom', name: 'Tùy chỉnh', description: chosen ? undefined : repeatType(repeat), rule: null }
  const choose = ({ rule }: { rule: BookingRepeat | null }) =>
    rule ? onChange(rule) : open('CustomRepeat', { date, repeat, onAccept: onChange })
  return (
    <ChoiceSheet
      {...sheet}
      title="Lặp lại"
      items={[...rules, custom]}
      chosen={chosen ?? custom}
      onChoose={choose}
      onChooseAgain={choose}
    />
  )
}
