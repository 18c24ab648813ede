import { ToastShow } from '@/core/messages/toast'
import { Icon } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'

const meaning = 'Trường kiểm soát chi phí'

/** Beside the name of a control that feeds the budget check. A press says so. */
export const CostControlMark = () => (
  <Icon
    name="currency_dollar_circle"
    size={16}
    color={colors.labels.warning}
    reach={28}
    aria-label={meaning}
    onPress={() => ToastShow('info', meaning)}
  />
)
