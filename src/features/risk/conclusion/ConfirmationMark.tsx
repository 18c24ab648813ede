import type { ReactNode } from 'react'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { EConfirmation } from '@/services/tasks/risk/codes'
import type { Confirmation } from './conclusions'

const { responsibilityInformation, responConfirm, responConfirmDealine, deprtResponConfirm } = EConfirmation

const marks: Record<Exclude<Confirmation, 0>, [icon: ReactNode, meaning: string]> = {
  [responsibilityInformation]: [<SvgCP.iconAlignJustifyCheck />, 'Đã bổ sung thông tin'],
  [responConfirm]: [<SvgCP.iconWaringRm />, 'Cần bổ sung thông tin'],
  [responConfirmDealine]: [<SvgCP.iconErrorRm size={16} />, 'Đã trễ hạn bổ sung'],
  [deprtResponConfirm]: [<SvgCP.iconAlignJustify />, 'Đang chờ bổ sung'],
}

/** What the form needs, should the department still be able to answer. */
export type LiabilityForm = Routes['RMFormAdditionalLiability']

type ConfirmationMarkProps = { state: Confirmation; form: LiabilityForm }

/** Whether more is to be known of the responsibility. A press opens what is known, or the form while it is awaited. */
export function ConfirmationMark({ state, form }: ConfirmationMarkProps) {
  if (!state) return null
  const [icon, meaning] = marks[state]
  const press = () =>
    state === responConfirm
      ? open('RMFormAdditionalLiability', form)
      : open('RMDetailResponsibility', { typeConfirmation: state, conclusion: form.conclusion })
  return (
    <Pressable aria-label={`${meaning}: ${form.conclusion.orderCode ?? form.departmentName}`} onPress={press}>
      {icon}
    </Pressable>
  )
}

export const AddNowButton = ({ state, form }: ConfirmationMarkProps) =>
  state === responConfirm ? (
    <Button
      text="Bổ sung ngay"
      size="32"
      hierarchy="secondary-color"
      onPress={() => open('RMFormAdditionalLiability', form)}
      style={{ alignSelf: 'flex-start' }}
    />
  ) : null
