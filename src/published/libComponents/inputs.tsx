/*
 * Wraps the kit's chips, check boxes, radios and toggles in fixed colours and in the prop names
 * used here. Each wrapper spreads the caller's props first and sets its own after them, so the
 * fixed ones win. The looks are built once, when the module loads, and shared by every chip.
 */
import type { ComponentProps } from 'react'
import { ChoiceControl, type ChoiceControlProps } from '@/kit/fields/ChoiceMark'
import { Toggles as KitToggles } from '@/kit/fields/Toggles'
import type { IconName } from '@/kit/icons/Icon'
import { Chip as KitChip } from '@/kit/labels/Chip'
import { colors } from '@/kit/people/card/theme'

export { TextArea } from '@/kit/fields/TextArea'
export { TextFields } from '@/kit/fields/TextFields'
export { SwipeableCustom } from '@/kit/lists/SwipeableCustom'

const { text } = colors

type ChipLook = NonNullable<ComponentProps<typeof KitChip>['look']>
type ChipState = 'default' | 'active' | 'disabled' | 'error'

/**
 * The icon takes the label's colour unless a fourth argument is given, as `error` does.
 */
const look = (box: ChipLook['box'], pressed: string | undefined, label: string, icon = label): ChipLook => ({
  box,
  pressed,
  label,
  icon,
})
const plain = { borderColor: colors.gray40 }
/**
 * Has no pressed colour. This look and `error` are the same for both usages.
 */
const disabled = look({ ...plain, backgroundColor: colors.gray10 }, undefined, text.disabled)
const error = look({ borderColor: colors.red40 }, colors.red10, text.negative, colors.red)

const filter: Record<ChipState, ChipLook> = {
  default: look(plain, colors.gray40, text.primary),
  active: look({ backgroundColor: colors.gray100 }, colors.gray70, text.white),
  disabled,
  error,
}
const input: Record<ChipState, ChipLook> = {
  default: look(plain, colors.gray40, text.primary),
  active: look({ backgroundColor: colors.baseWhite, borderColor: colors.blue50 }, colors.blue10, text.accent),
  disabled,
  error,
}

/**
 * Leaves out what `Chip` sets itself; `iconPrefix` takes the place of `iconName`.
 */
type ChipProps = Omit<ComponentProps<typeof KitChip>, 'state' | 'look' | 'longest' | 'showsZero' | 'iconName'> & {
  state?: ChipState
  /** Chips that filter a list turn dark when chosen; those that hold a value keep their white. */
  usage?: 'Filter' | 'Input'
  iconPrefix?: IconName
}

/**
 * The kit is told "default" for an error, so the error shows only through `look`. A count that is
 * negative or not a number is dropped: -1 and undefined both give no count, while 0 passes and is
 * shown because of `showsZero`.
 */
export const Chip = ({ state = 'default', usage = 'Filter', iconPrefix, count, ...rest }: ChipProps) => (
  <KitChip
    {...rest}
    iconName={iconPrefix}
    count={Number(count) >= 0 ? count : undefined}
    state={state === 'error' ? 'default' : state}
    look={(usage === 'Filter' ? filter : input)[state]}
    longest={21}
    showsZero
  />
)

type CheckBoxProps = Omit<ChoiceControlProps, 'type' | 'isOn' | 'icon' | 'look'> & {
  /** "Indeterminate": only some of what belongs together is chosen. */
  state?: 'Inactive' | 'Active' | 'Indeterminate'
}

const paleBox = { ring: text.quaternary, fill: colors.gray20, dot: text.quaternary, ticked: colors.blue40 }

/**
 * "Indeterminate" counts as on and differs from "Active" only in its icon, a minus in place of the
 * tick.
 */
export const CheckBox = ({ state = 'Inactive', ...rest }: CheckBoxProps) => (
  <ChoiceControl
    {...rest}
    type="checkbox"
    isOn={state !== 'Inactive'}
    icon={state === 'Indeterminate' ? 'minus' : 'check'}
    look={paleBox}
  />
)

const paleRadio = { ring: colors.blue40, fill: colors.baseWhite, dot: colors.blue40, ticked: colors.blue40 }

/**
 * `active` may be left out; `isOn` is then undefined, not false.
 */
export const Radio = ({
  active,
  ...rest
}: Omit<ChoiceControlProps, 'type' | 'isOn' | 'icon' | 'look'> & { active?: boolean }) => (
  <ChoiceControl {...rest} type="radio" isOn={active} look={paleRadio} />
)

/**
 * Makes `onChange` required, whatever the kit's own type says. `disabledStyle` stands after the
 * props, so a caller's own is overridden.
 */
export const Toggles = (
  props: ComponentProps<typeof KitToggles> & Required<Pick<ComponentProps<typeof KitToggles>, 'onChange'>>,
) => <KitToggles {...props} disabledStyle={{ backgroundColor: colors.blue40 }} />
