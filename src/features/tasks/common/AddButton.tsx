import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'

const Plus = () => <Icon name="plus" size={20} color={colors.blue} />

/** A link with a plus. */
export const AddButton = (props: { text: string; onPress: () => void }) => (
  <Button {...props} hierarchy="tertiary-color" LeftAccessory={Plus} />
)
