/*
 * Offers the customer's details in a choice sheet. The sheet goes by `id`, so the option's key
 * doubles as one; the answer is cut back to `key` and `name`, which keeps the extra `id` out of
 * the filter.
 */
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { customerOptions } from './query'

type Option = (typeof customerOptions)[number]

type OptionsProps = {
  isShow: boolean
  chosen: Option
  handleClose: () => void
  handleConfirm: (option: Option) => void
}

const items = customerOptions.map(option => ({ ...option, id: option.key }))

/** By which of the customer's details a filter searches. */
export const MoreOptionCustomer = ({ isShow, chosen, handleClose, handleConfirm }: OptionsProps) => (
  <ChoiceSheet
    title="Thông tin khách hàng"
    isOpen={isShow}
    onClose={handleClose}
    items={items}
    chosen={{ id: chosen.key }}
    onChoose={({ key, name }) => handleConfirm({ key, name })}
  />
)
